namespace Zelk;

/// <summary>Changes one of the player's seven statistics, and tells so.</summary>
public sealed class PlayerAddStatNode : PlayerStatNode
{
    public override void Start()
    {
        if (!TryGetPlayer(out var player) || player.Character.GetProtoStats() is not { } stats)
            return;
        Game.World.Msg(true, "notification.you.stat", Localization.Localize("stats." + stat), value);
        stats.SetPrimaryValue(stat, stats.GetPrimaryValue(stat) + value);
    }
}
