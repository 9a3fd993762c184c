namespace Zelk;

public sealed class HasPlayerPerkNode : PlayerPerkNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.HasPerk(perk));
}
