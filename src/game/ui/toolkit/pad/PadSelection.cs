using static Zelk.InputManager;

namespace Zelk;

/// <summary>What the parts of screens ask of a gamepad.</summary>
static class PadSelection
{
    public static bool IsUsed => InputManager.InputType != InputType.KeyMouse;

    /// <summary>The player moves the selection; code that selects something makes no sound.</summary>
    public static bool IsMoving => IsUsed && HasMoveStick(GamepadAxis.LeftStickX, GamepadAxis.LeftStickY);
}
