/*
 * Start takes the perk out of the perks observed in the player's prototype stats, after a message
 * that showMsg can turn off.
 */
namespace Zelk;

/// <summary>Takes a perk from the player, and tells so.</summary>
public sealed class PlayerRemovePerkNode : PlayerPerkNode
{
    bool showMsg = true;

    public override void Start()
    {
        if (showMsg)
            Game.World.Msg(true, "notification.you.perkout", NameOf(perk));
        if (TryGetPlayer(out var player))
            player.Character.GetProtoStats()?.PerksObservable.Remove(perk);
    }

    protected override void Keys(NodeKeys keys)
    {
        // Without the base call perk would stay None whatever the script says.
        base.Keys(keys);
        keys.Flag("showMsg", ref showMsg);
    }
}
