/*
 * Tells whether an action or a gamepad button is held, has gone down or has gone up. An action's
 * bind is looked up in binds, and one match among its two keys, virtual code and button is enough.
 * Buttons pass through KeyOf, which turns them into a key of the loaded layout.
 */
namespace Zelk;

public static partial class InputManager
{
    public static bool GetKey(Action action)
    {
        // The action is the index, so MAX would be out of range.
        ref readonly var bind = ref binds[(int)action];
        return Engine.Input.Held(bind.keyCode1) || Engine.Input.Held(bind.keyCode2) || Engine.Input.Held(bind.virtualCode ?? "") || GetKey(bind.ga);
    }

    public static bool GetKeyDown(Action action)
    {
        ref readonly var bind = ref binds[(int)action];
        return Engine.Input.Down(bind.keyCode1) || Engine.Input.Down(bind.keyCode2) || Engine.Input.Down(bind.virtualCode ?? "") || GetKeyDown(bind.ga);
    }

    public static bool GetKeyUp(Action action)
    {
        ref readonly var bind = ref binds[(int)action];
        return Engine.Input.Up(bind.keyCode1) || Engine.Input.Up(bind.keyCode2) || Engine.Input.Up(bind.virtualCode ?? "") || GetKeyUp(bind.ga);
    }

    public static bool GetKey(GamepadAction button) => Engine.Input.Held(KeyOf(button));

    public static bool GetKeyDown(GamepadAction button) => Engine.Input.Down(KeyOf(button));

    public static bool GetKeyUp(GamepadAction button) => Engine.Input.Up(KeyOf(button));

    /// <summary>
    /// None must be caught here, because the layout subtracts 1 from the button and would read
    /// index -1.
    /// </summary>
    static KeyCode KeyOf(GamepadAction button) =>
        button == GamepadAction.None || _gamepadLayout == null ? KeyCode.None : _gamepadLayout.KeyOf(button);
}
