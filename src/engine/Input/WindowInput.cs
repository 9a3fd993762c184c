/*
 * Polls Raylib once a frame and writes what it finds into the InputState that InputSource hands to
 * Read. Tables pair each KeyCode with Raylib's own code, and each group of devices has its own
 * method. Presses too short for polling are recovered from Raylib's key queue and from
 * QuickClicks. The state still holds the last frame's keys when Read begins, and ReadButtons
 * relies on that to tell a new press from a held one.
 */
using System.Numerics;
using Raylib_cs;

namespace Zelk.Engine;

/// <summary>Reads the devices of the window.</summary>
sealed class WindowInput : IInputDevice
{
    /// <summary>
    /// Stick values nearer to zero than this count as rest; larger ones pass unchanged, so 0.11
    /// gives 0 and 0.12 stays 0.12.
    /// </summary>
    const float DeadZone = 0.12f;

    /// <summary>
    /// Each KeyCode may stand here only once: Read assigns its state, so a second pair would
    /// overwrite the first.
    /// </summary>
    static readonly (KeyCode Key, KeyboardKey Code)[] Keys = [.. MapKeys()];

    static readonly (KeyCode Key, MouseButton Code)[] Buttons =
    [
        (KeyCode.MouseLeft, MouseButton.Left), (KeyCode.MouseRight, MouseButton.Right), (KeyCode.MouseMiddle, MouseButton.Middle),
        (KeyCode.MouseBack, MouseButton.Back), (KeyCode.MouseForward, MouseButton.Forward),
    ];

    static readonly (KeyCode Key, GamepadButton Code)[] Pad =
    [
        (KeyCode.GamepadA, GamepadButton.RightFaceDown), (KeyCode.GamepadB, GamepadButton.RightFaceRight),
        (KeyCode.GamepadX, GamepadButton.RightFaceLeft), (KeyCode.GamepadY, GamepadButton.RightFaceUp),
        (KeyCode.GamepadBack, GamepadButton.MiddleLeft), (KeyCode.GamepadMenu, GamepadButton.MiddleRight),
        (KeyCode.GamepadLeftStick, GamepadButton.LeftThumb), (KeyCode.GamepadRightStick, GamepadButton.RightThumb),
        (KeyCode.GamepadLeftBumper, GamepadButton.LeftTrigger1), (KeyCode.GamepadRightBumper, GamepadButton.RightTrigger1),
        (KeyCode.GamepadUp, GamepadButton.LeftFaceUp), (KeyCode.GamepadRight, GamepadButton.LeftFaceRight),
        (KeyCode.GamepadDown, GamepadButton.LeftFaceDown), (KeyCode.GamepadLeft, GamepadButton.LeftFaceLeft),
    ];

    // One for the whole run: the gallery opens many applications in the same window.
    static readonly QuickClicks? Clicks = QuickClicks.Open();

    /// <summary>
    /// Kept between frames only to reuse its memory.
    /// </summary>
    readonly List<int> struck = [];

    public void Read(InputState state)
    {
        // A key that came and went between two frames was pressed all the same.
        struck.Clear();
        // Raylib hands out one queued key for each call and 0 when the queue is empty.
        for (var code = Raylib.GetKeyPressed(); code > 0; code = Raylib.GetKeyPressed())
            struck.Add(code);
        foreach (var (key, code) in Keys)
        {
            var hit = struck.Contains((int)code);
            // A key that was struck but is up again counts as held for this one frame, so Down
            // answers now and Up in the next.
            state[key] = hit || Raylib.IsKeyDown(code);
            if (hit || Raylib.IsKeyPressedRepeat(code))
                state.Strokes.Add(key);
        }
        ReadButtons(state);
        // A code point beyond 16 bits becomes two chars, hence the conversion to a string.
        for (var letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            state.Typed.Append(char.ConvertFromUtf32(letter));
        ReadPointer(state);
        ReadPad(state);
    }

    static void ReadButtons(InputState state)
    {
        // Runs even when the pointer is outside, so that old presses do not pile up and count
        // later.
        Clicks?.Read();
        foreach (var (key, code) in Buttons)
        {
            // The X server tells of clicks anywhere on the screen, so only those over the window
            // count. A button that was held in the last frame needs no help, and leaving it out
            // lets its release show.
            var quick = Raylib.IsCursorOnScreen() && !state[key] && (Clicks?.Pressed(NumberOf(key)) ?? false);
            state[key] = quick || Raylib.IsMouseButtonDown(code);
        }
    }

    /// <summary>
    /// The side buttons get 0, a slot within the array that no X button sets, so they rely on
    /// polling alone.
    /// </summary>
    static int NumberOf(KeyCode button) => button switch { KeyCode.MouseLeft => 1, KeyCode.MouseMiddle => 2, KeyCode.MouseRight => 3, _ => 0 };

    static void ReadPointer(InputState state)
    {
        // The window counts in logical points from the top, the game in pixels from the bottom.
        var scale = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / Vector2.Max(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        // With 800 by 600 points shown as 1600 by 1200 pixels the scale is 2: the mouse at (100,
        // 50) becomes (200, 100) from the top, then (200, 1100) from the bottom.
        state.Pointer = Flip(Raylib.GetMousePosition() * scale);
        state.Wheel = Raylib.GetMouseWheelMoveV();
        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
            state.Fingers.Add(new TouchPoint(Raylib.GetTouchPointId(i), Flip(Raylib.GetTouchPosition(i) * scale)));
    }

    static void ReadPad(InputState state)
    {
        // Sticks and buttons keep their values from frame to frame, so without a gamepad each is
        // set to rest here instead of being left alone.
        var there = state.HasGamepad = Raylib.IsGamepadAvailable(0);
        foreach (var (key, code) in Pad)
            state[key] = there && Raylib.IsGamepadButtonDown(0, code);
        state.SetStick(InputAxis.LeftStickX, Stick(there, GamepadAxis.LeftX));
        // Raylib counts down as positive, the game up.
        state.SetStick(InputAxis.LeftStickY, -Stick(there, GamepadAxis.LeftY));
        state.SetStick(InputAxis.RightStickX, Stick(there, GamepadAxis.RightX));
        state.SetStick(InputAxis.RightStickY, -Stick(there, GamepadAxis.RightY));
        // Raylib gives triggers from -1 at rest to 1 when fully pressed; this makes it 0 to 1,
        // with -1 giving 0 and 0 giving 0.5.
        state.SetStick(InputAxis.LeftTrigger, there ? (Raylib.GetGamepadAxisMovement(0, GamepadAxis.LeftTrigger) + 1) / 2 : 0);
        state.SetStick(InputAxis.RightTrigger, there ? (Raylib.GetGamepadAxisMovement(0, GamepadAxis.RightTrigger) + 1) / 2 : 0);
        // Built from the buttons read above, so it must follow that loop. Opposite directions held
        // together cancel out to 0.
        state.SetStick(InputAxis.PadX, (state[KeyCode.GamepadRight] ? 1 : 0) - (state[KeyCode.GamepadLeft] ? 1 : 0));
        state.SetStick(InputAxis.PadY, (state[KeyCode.GamepadUp] ? 1 : 0) - (state[KeyCode.GamepadDown] ? 1 : 0));
    }

    static float Stick(bool there, GamepadAxis axis)
    {
        var value = there ? Raylib.GetGamepadAxisMovement(0, axis) : 0;
        return MathF.Abs(value) < DeadZone ? 0 : value;
    }

    static Vector2 Flip(Vector2 fromTop) => new(fromTop.X, Raylib.GetRenderHeight() - fromTop.Y);

    static IEnumerable<(KeyCode, KeyboardKey)> MapKeys()
    {
        (KeyCode, KeyboardKey)[] renamed =
        [
            (KeyCode.Return, KeyboardKey.Enter), (KeyCode.UpArrow, KeyboardKey.Up), (KeyCode.DownArrow, KeyboardKey.Down),
            (KeyCode.LeftArrow, KeyboardKey.Left), (KeyCode.RightArrow, KeyboardKey.Right), (KeyCode.Equals, KeyboardKey.Equal),
            (KeyCode.Backquote, KeyboardKey.Grave), (KeyCode.Menu, KeyboardKey.KeyboardMenu), (KeyCode.KeypadPeriod, KeyboardKey.KpDecimal),
            (KeyCode.KeypadDivide, KeyboardKey.KpDivide), (KeyCode.KeypadMultiply, KeyboardKey.KpMultiply), (KeyCode.KeypadMinus, KeyboardKey.KpSubtract),
            (KeyCode.KeypadPlus, KeyboardKey.KpAdd), (KeyCode.KeypadEnter, KeyboardKey.KpEnter), (KeyCode.KeypadEquals, KeyboardKey.KpEqual),
        ];
        // Keys whose names differ between the two enums.
        foreach (var pair in renamed)
            yield return pair;
        for (var i = 0; i < 10; i++)
        {
            // Adding i works because the digits are consecutive in both enums.
            yield return (KeyCode.Digit0 + i, KeyboardKey.Zero + i);
            yield return (KeyCode.Keypad0 + i, KeyboardKey.Kp0 + i);
        }
        // The rest pair up by equal names, and a name that Raylib lacks is passed over. Menu is
        // left out because it was paired with KeyboardMenu above.
        foreach (var key in Enum.GetValues<KeyCode>())
            if (key is > KeyCode.None and < KeyCode.MouseLeft and not KeyCode.Menu && Enum.TryParse<KeyboardKey>(key.ToString(), out var code))
                yield return (key, code);
    }
}
