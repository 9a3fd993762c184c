/*
 * Start announces the perk if showMsg is set, then adds it to the perks observed in the player's
 * prototype stats.
 */
namespace Zelk;

/// <summary>Gives the player a perk, and tells so.</summary>
public sealed class PlayerAddPerkNode : PlayerPerkNode
{
    bool showMsg = true;

    public override void Start()
    {
        if (showMsg)
            Game.World.Msg(true, "notification.you.perk", NameOf(perk));
        if (TryGetPlayer(out var player))
            player.Character.GetProtoStats()?.PerksObservable.Add(perk);
    }

    protected override void Keys(NodeKeys keys)
    {
        // The base reads perk; without this call it would stay None.
        base.Keys(keys);
        keys.Flag("showMsg", ref showMsg);
    }
}
