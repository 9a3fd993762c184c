/*
 * Keeps a button unpressable until the player's character exists and is inited, looking again each
 * frame and stopping at the first success.
 */
namespace Zelk.Utils;

/// <summary>A button that can be pressed only once the player's character is there.</summary>
public sealed class ButtonOnPlayerInitedDisablerEnabler : Component
{
    Button? _button = null;

    public static bool IsPlayerReady() =>
        Game.World != null && Game.World.PlayerCharacter.Exists(out var player) && player.IsInited;

    protected override void OnCreate()
    {
        // When the character is already there no routine starts, so the button isn't switched off
        // in between.
        if (IsPlayerReady())
            SetUsable(true);
        else
            StartRoutine(PlayerCheck());
    }

    IEnumerator<Wait> PlayerCheck()
    {
        SetUsable(false);
        while (!IsPlayerReady())
            yield return Wait.NextFrame;
        SetUsable(true);
    }

    void SetUsable(bool value)
    {
        if (_button != null)
            _button.Interactable = value;
    }
}
