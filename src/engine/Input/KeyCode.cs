/*
 * Gives keyboard, mouse and gamepad one common set of keys, whose values index the array in
 * InputState and so must run from zero without gaps. The order counts too: WindowInput takes what
 * lies between None and MouseLeft for keyboard keys.
 */
namespace Zelk.Engine;

/// <summary>Keys, mouse and gamepad buttons. Players' bindings store these names, so none may ever change.</summary>
public enum KeyCode
{
    /// <summary>
    /// Never reads as held, since InputState refuses to set it.
    /// </summary>
    None,
    Backspace, Tab, Return, Escape, Space, Delete, Insert, Home, End, PageUp, PageDown, Pause, PrintScreen,
    UpArrow, DownArrow, LeftArrow, RightArrow,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    /// <summary>
    /// WindowInput counts up from Digit0 and Keypad0, so both runs must stay unbroken.
    /// </summary>
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt, LeftSuper, RightSuper, Menu,
    CapsLock, ScrollLock, NumLock,
    Apostrophe, Comma, Minus, Period, Slash, Semicolon, Equals, LeftBracket, Backslash, RightBracket, Backquote,
    Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
    KeypadPeriod, KeypadDivide, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter, KeypadEquals,
    MouseLeft, MouseRight, MouseMiddle, MouseBack, MouseForward,
    GamepadA, GamepadB, GamepadX, GamepadY, GamepadBack, GamepadMenu, GamepadLeftStick, GamepadRightStick,
    GamepadLeftBumper, GamepadRightBumper, GamepadUp, GamepadRight, GamepadDown, GamepadLeft,
}
