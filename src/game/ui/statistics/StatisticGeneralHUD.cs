/*
 * Lists the player's figures as lines of text, in the order in which OnEnable adds them. Each
 * counter goes through Add, which makes a localization key from its name with KeyOf and passes the
 * raw number on. So a counter at 0 is listed as 0, without the dashes that PdaStatisticView uses.
 */
using static Zelk.CharacterResults;

namespace Zelk;

/// <summary>Time, weapons, fights, vices and progress.</summary>
public sealed class StatisticGeneralHUD : StatisticBaseHUD
{
    protected override void OnEnable()
    {
        // Done before the check for a player, so that without one the list is empty rather than
        // out of date.
        Clear();
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        var results = player.Character.results;
        var weapon = StatisticFigures.FindWeapon(results);
        AddElement("statistics.timeingame", StatisticFigures.TimeInGame(results));
        AddElement("statistics.weapon", weapon == null ? StatisticFigures.Empty : weapon.Caption);
        Add(results, Data.AmmoCount, Data.TargetAttack, Data.TargetHit);
        // Passed on as an unrounded number from the 0 to 1 share times 100, so 2 of 3 arrives as
        // about 66.67.
        AddElement("statistics.attackaccuracy", StatisticFigures.Accuracy(results) * 100);
        Add(results, Data.DamageTaken, Data.DamageReceived, Data.DamageMax, Data.Crits);
        // The overload with one argument writes its text as it is, which makes a blank line
        // between groups.
        AddElement(" ");
        Add(results, Data.Stun, Data.Alcohol, Data.Drugs, Data.Ciggy, Data.Ganja, Data.Svekla);
        AddElement(" ");
        Add(results, Data.Battles);
        AddElement("statistics.joball", Game.World.quest.Quests.Count);
        AddElement("statistics.jobisdone", Game.World.quest.GetDoneCount());
        Add(results, Data.CollectMoney, Data.Items, Data.CollectAmmo, Data.Unlock, Data.Recipes, Data.Craft, Data.Locations, Data.CatchFish, Data.Sex);
    }

    void Add(CharacterResults results, params ReadOnlySpan<Data> counters)
    {
        foreach (var counter in counters)
            AddElement("statistics." + KeyOf(counter), results.GetData(counter));
    }

    /// <summary>
    /// These four have keys unlike their names; the others are just lower-cased, so CatchFish looks
    /// up "statistics.catchfish". Renaming a member of Data therefore changes its key.
    /// </summary>
    static string KeyOf(Data counter) => counter switch
    {
        Data.TargetAttack => "attacktarget",
        Data.TargetHit => "hittarget",
        Data.CollectMoney => "money",
        Data.CollectAmmo => "ammo",
        _ => counter.ToString().ToLowerInvariant(),
    };
}
