using static Zelk.InputManager;

namespace Zelk;

/// <summary>The button of a gamepad that shows and hides the hints at a tap. Held down it opens the messages, and folds them.</summary>
sealed class HelpButton
{
    const double HoldSeconds = 0.5;

    /// <summary>None once the press has had its effect.</summary>
    double? pressedSince;

    public bool ShowsHints { get; private set; } = true;

    public void Check()
    {
        if (!PadSelection.IsUsed)
            return;
        if (GetKeyDown(GamepadAction.Back))
            pressedSince = Time.RealNow;
        if (pressedSince is not { } since)
            return;
        if (GetKeyUp(GamepadAction.Back))
            ShowsHints = !ShowsHints;
        else if (Time.RealNow - since < HoldSeconds)
            return;
        else if (Game.World.PlayerCharacter != null && !Game.World.HUD.HasModal)
            Game.World.HUD.Log.SwitchDropdownState();
        pressedSince = null;
    }
}
