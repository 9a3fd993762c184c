/*
 * Lists the player's total kills and then a line for each kind, rebuilt on every enable; kinds
 * with equal counts keep the order in which Kills yields them.
 */
namespace Zelk;

/// <summary>Who fell to the player, the most frequent first.</summary>
public sealed class StatisticKillsHUD : StatisticBaseHUD
{
    protected override void OnEnable()
    {
        Clear();
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        var kills = player.Character.results.Kills;
        AddElement("statistics.kills.count", kills.Values.Sum());
        foreach (var (kind, count) in kills.OrderByDescending(x => x.Value))
            AddElement("statistics.kills.type_" + kind, count);
    }
}
