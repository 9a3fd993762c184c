/*
 * Reads sticks and triggers by way of the layout that LoadGamepadLayout picks for the input type.
 * GetAxis maps the engine's value through the layout's ranges, while InputAxisDown compares the
 * unmapped value with a threshold. GetAxisDown and GetAxisUp turn that into single events by
 * remembering the last answer for each axis and direction.
 */
namespace Zelk;

public static partial class InputManager
{
    /// <summary>
    /// The threshold itself does not count: 0.5 is a push ahead, -0.5 a push back, 0.4 neither.
    /// </summary>
    const float Pushed = 0.4f;

    /// <summary>For each axis, whether it was pushed back or ahead when somebody last asked.</summary>
    static readonly bool[,] lastAxisDown = new bool[(int)GamepadAxis.MAX, 2];

    /// <summary>
    /// Apart from lastAxisDown because asking overwrites the memory; with one array, GetAxisDown
    /// would use up the release that GetAxisUp waits for.
    /// </summary>
    static readonly bool[,] lastAxisUp = new bool[(int)GamepadAxis.MAX, 2];

    static GamepadLayout? _gamepadLayout;

    public static GamepadLayout? GetGamepadLayout => _gamepadLayout;

    static bool HasPad => _inputType != InputType.KeyMouse && _gamepadLayout != null;

    public static float GetAxis(GamepadAxis axis) => HasPad ? _gamepadLayout!.Map(axis, Engine.Input.Axis(_gamepadLayout.axisName[(int)axis])) : 0;

    /// <summary>
    /// The sum is not clamped, so two axes at 1 give 2.
    /// </summary>
    public static float GetAxis(GamepadAxis a, GamepadAxis b) => GetAxis(a) + GetAxis(b);

    public static bool InputAxisDown(GamepadAxis axis, bool positive)
    {
        if (_gamepadLayout == null)
            return false;
        var name = _gamepadLayout.axisName[(int)axis];
        var value = Engine.Input.Axis(name);
        return positive ? value > Pushed : value < -Pushed;
    }

    /// <summary>Once for each push in that direction.</summary>
    public static bool GetAxisDown(GamepadAxis axis, bool positive) => HasPad && Turned(lastAxisDown, axis, positive, to: true);

    /// <summary>Once when the axis leaves that direction.</summary>
    public static bool GetAxisUp(GamepadAxis axis, bool positive) => HasPad && Turned(lastAxisUp, axis, positive, to: false);

    public static bool HasMoveStick(GamepadAxis x, GamepadAxis y) => GetAxis(x) != 0 || GetAxis(y) != 0;

    static bool Turned(bool[,] last, GamepadAxis axis, bool positive, bool to)
    {
        ref var known = ref last[(int)axis, positive ? 1 : 0];
        var before = known;
        known = InputAxisDown(axis, positive);
        // With to true, readings of 0, 0.5 and 0.6 give false, true and false. A second caller
        // asking about the same push gets false.
        return known == to && before != to;
    }

    /// <summary>
    /// The switch binds tighter than the plus, so PS4 gives "UI/Console/Proto/PS4". KeyMouse falls
    /// to XBOX, and HasPad then keeps GetAxis at 0.
    /// </summary>
    static void LoadGamepadLayout() => _gamepadLayout = ResourceManager.Load<GamepadLayout>("UI/Console/Proto/" + _inputType switch
    {
        InputType.PS4 => "PS4",
        InputType.Steam => "STEAM",
        InputType.PS4_BT => "PS4_Wireless",
        _ => "XBOX",
    }, ResourceManager.EXT_ASSET);
}
