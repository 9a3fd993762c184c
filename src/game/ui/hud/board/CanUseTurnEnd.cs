namespace Zelk;

/// <summary>Only players who can act can end their turn.</summary>
public sealed class CanUseTurnEnd : CanUseButtonScript
{
    public override bool CanUse()
    {
        var (hud, player) = (Game.World.HUD, Game.World.PlayerCharacter);
        // While the tutorial explains the button it looks as it will afterwards.
        return (!hud.HasModal || hud.TutorialOverlay.IsShown) && player != null && Game.World.battle.IsOwnTurn(player);
    }
}
