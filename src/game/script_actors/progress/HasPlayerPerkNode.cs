namespace Zelk;

/// <summary>Asks whether the player has a perk.</summary>
public sealed class HasPlayerPerkNode : PlayerPerkNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.HasPerk(perk));
}
