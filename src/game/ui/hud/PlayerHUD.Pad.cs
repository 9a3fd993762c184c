using static Zelk.InputManager;

namespace Zelk;

/// <summary>What the buttons of a gamepad mean to the world while none of the windows takes them.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>A button that was pressed in a window says nothing to the world when it is let go.</summary>
    [NonSerialized]
    bool _pressedInWindow;

    bool IsReleased(GamepadAction button) => GetKeyUp(button) && !_pressedInWindow;

    void WatchPad()
    {
        if (m_Canvas.Enabled || HasModal)
            _pressedInWindow = true;
        else if (_pressedInWindow)
            _pressedInWindow = IsTouched(GamepadAction.B) || IsTouched(GamepadAction.X) || IsTouched(GamepadAction.Y);
    }

    static bool IsTouched(GamepadAction button) => GetKey(button) || GetKeyUp(button);
}
