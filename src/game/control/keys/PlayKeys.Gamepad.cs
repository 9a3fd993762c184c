using static Zelk.InputManager;

namespace Zelk;

// What the buttons of a gamepad mean to the world while none of the windows takes them.
sealed partial class PlayKeys
{
    /// <summary>A button that was pressed in a window says nothing to the world when it is let go.</summary>
    bool _pressedInWindow;

    /// <summary>The stick walks, and A does what the button on the screen says.</summary>
    public bool TakesPad => PadSelection.IsUsed && !TakesPadItself && Game.World.Player is { LockInput: false };

    // The ring of actions reads the gamepad by itself.
    bool TakesPadItself => hud.m_Canvas.Enabled || hud.HasWindowModal || hud.ContextMenu.IsShown || hud.TopWindows.IsAsked || hud.TutorialOverlay.IsShown;

    /// <summary>Let go over the world, where it was pressed too.</summary>
    public bool IsReleased(GamepadAction button) => GetKeyUp(button) && !_pressedInWindow;

    /// <summary>Something took the buttons before the game could.</summary>
    public void LosePad() => _pressedInWindow = true;

    void WatchPad()
    {
        if (TakesPadItself)
            _pressedInWindow = true;
        else if (_pressedInWindow)
            _pressedInWindow = IsTouched(GamepadAction.A) || IsTouched(GamepadAction.B) || IsTouched(GamepadAction.X) || IsTouched(GamepadAction.Y);
        if (!PadSelection.IsUsed)
            return;
        if (GetKeyDown(GamepadAction.A) && TakesPad && !_pressedInWindow)
            hud.InteractButton.Press();
        else if (GetKeyUp(GamepadAction.A) && hud.InteractButton.IsDown)
            hud.InteractButton.Release();
    }

    static bool IsTouched(GamepadAction button) => GetKey(button) || GetKeyUp(button);
}
