namespace Zelk;

/// <summary>Only players who can act can end their turn.</summary>
public sealed class CanUseTurnEnd : CanUseButtonScript
{
    public override bool CanUse() =>
        !Game.World.HUD.HasModal && Game.World.PlayerCharacter is var player && player != null && Game.World.battle.IsOwnTurn(player);
}
