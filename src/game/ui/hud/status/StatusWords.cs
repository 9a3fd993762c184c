/*
 * Each method checks whether its condition holds, then asks IsDue whether its own clock has run
 * out, and only then speaks through Say. The clocks run on world time and belong to the instance,
 * so two instances keep separate ones. Poisoned has no clock: it speaks once for each Got flag it
 * finds set, and clears it.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>What the player's character mutters now and then about how it feels. The first time only sets the clock.</summary>
sealed class StatusWords
{
    const int Spread = 60_000;

    /// <summary>
    /// These fields hold the time from which the next remark is due, not that of the last one; -1
    /// means the clock is not set yet.
    /// </summary>
    long _lastCoughTime = -1;
    long _lastWithdrawalTime = -1;
    long _lastHangoverTime = -1;
    long _lastPossessedTime = -1;
    long _lastHeroTime = -1;
    long _lastHallucinatingTime = -1;

    public static bool InWorldView => CameraControl.InWorldView;

    public void Poisoned(CharacterComponent cc)
    {
        if (cc.Character.Toxic is { Got: true, Level: not ConditionLevel.Normal } toxic)
        {
            toxic.Got = false;
            Say(cc, "condition.toxic_whoop1");
        }
        if (cc.Character.Radiation is { Got: true, Level: not ConditionLevel.Normal } radiation)
        {
            radiation.Got = false;
            Say(cc, "condition.radiation_whoop1");
        }
    }

    public void Cough(CharacterComponent cc)
    {
        // IsDue comes last because it moves the clock: a cough held back by the world map is not
        // used up.
        if ((!Is(cc.Character.Toxic) && !Is(cc.Character.Radiation)) || InWorldView || !IsDue(ref _lastCoughTime, 120_000))
            return;
        Say(cc, "condition.cough_whoop1");
        if (!Game.World.battle.InBattle && cc.InIdleState)
            cc.PlayAnim("Idle_Cough");
    }

    /// <summary>Visions travel along; all else keeps quiet on the world map.</summary>
    public void Hallucinate(CharacterComponent cc)
    {
        if (Is(cc.Character.Hallucinating) && IsDue(ref _lastHallucinatingTime, 240_000))
            Say(cc, "whoop.hallucinating." + Rand.ForShow.Range(0, 13));
    }

    public void Withdrawal(CharacterComponent cc) => Remark(cc, Is(cc.Character.DrugAddiction), ref _lastWithdrawalTime, 360_000, "condition.withdrawal_msg", 3);

    public void Hangover(CharacterComponent cc) => Remark(cc, Is(cc.Character.AlcoholAddiction), ref _lastHangoverTime, 300_000, "condition.hangover_msg", 3);

    public void Possessed(CharacterComponent cc) => Remark(cc, cc.HasPerk(Perk.Possessed), ref _lastPossessedTime, 300_000, "condition.possessed_msg", 7);

    public void Hero(CharacterComponent cc) =>
        Remark(cc, Game.World.battle.InBattle && cc.HasPerk(Perk.Hero), ref _lastHeroTime, 60_000, "condition.hero_msg", 7);

    static void Remark(CharacterComponent cc, bool holds, ref long next, int interval, string key, int variants)
    {
        if (holds && !InWorldView && IsDue(ref next, interval))
            Say(cc, key + Rand.ForShow.Range(1, variants + 1));
    }

    /// <summary>
    /// A missing condition counts as not suffered.
    /// </summary>
    static bool Is(Condition? condition) => condition is { Level: not ConditionLevel.Normal };

    static bool IsDue(ref long next, int interval)
    {
        var now = Game.World.worldTime.Time;
        if (now < next)
            return false;
        var first = next == -1;
        // At time 1,000,000 an interval of 60,000 puts the next remark between 1,060,000 and about
        // 1,120,000. The clock moves only when asked, so a condition that returns after that time
        // is remarked on at once.
        next = now + interval + Rand.ForShow.Range(0, Spread);
        return !first;
    }

    static void Say(CharacterComponent cc, string key) =>
        Game.World.HUD.WhoopPlayer(Localization.Localize(key), cc.GetWhoopPosition, PlayerHUD.DefaultWhoopColor);
}
