/*
 * Follows experience from the moment it is earned to the level it buys. Outside battle AddExp
 * credits the player at once; during battle the amount is held in experienceDataHolder until
 * OnBattleEnd shares it out. NextXPLevel then turns collected experience into levels, one for each
 * call. The cases read the player's own statistics, and sent collects the analytics events as
 * text.
 */
using Xunit;
using static Zelk.CharacterStats;
using Difficulty = Zelk.Game.GameDifficult;

namespace Zelk.Tests;

public sealed class ExperienceTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterProtoStats stats;
    readonly List<string> sent = [];

    public ExperienceTests()
    {
        stats = world.Player.Character.GetProtoStats()!;
        Game.World.analytics.Sent += (name, values) => sent.Add($"{name} {string.Join(",", values.Values)}");
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// AddExp returns the amount with the perk but without the difficulty: 100 becomes 120 with the
    /// perk, and Casual then credits 120 * 1.15 = 138. A negative amount is returned as it is but
    /// credits nothing.
    /// </summary>
    [Theory]
    [InlineData(Difficulty.Normal, false, 100, 100, 100)]
    [InlineData(Difficulty.Casual, true, 100, 120, 138)]
    [InlineData(Difficulty.Expert, false, 15, 15, 14)]
    [InlineData(Difficulty.Survive, false, 7, 7, 7)]
    [InlineData(Difficulty.Normal, false, -20, -20, 0)]
    public void Experience_depends_on_perk_and_difficulty(Difficulty difficulty, bool perk, int exp, int told, int gained)
    {
        Game.World.SetGameDifficult(difficulty);
        if (perk)
            stats.PerksObservable.Add(Perk.SP_AddExp);
        Assert.Equal((told, gained), (Game.World.AddExp(exp, false), stats.ExperiencePointsObservable.Value));
        // Must come before GainExp below, so that only the event from AddExp is counted. Nothing
        // is sent when nothing was gained.
        Assert.Equal(gained > 0 ? [$"Progress {gained}"] : [], sent);
        Assert.Equal(gained, Game.World.GainExp(exp));
    }

    /// <summary>
    /// The player and each mate receive the same share. Alone on Casual, 50 * 1.15 = 57.5 is cut to
    /// 57.
    /// </summary>
    [Theory]
    [InlineData(240, 2, Difficulty.Normal, "notification.battle.endwithexp_team", 184)]
    [InlineData(50, 0, Difficulty.Casual, "notification.battle.endwithexp", 57)]
    [InlineData(0, 1, Difficulty.Normal, "notification.battle.end", 0)]
    public void What_a_battle_earned_is_shared_at_its_end(int exp, int mates, Difficulty difficulty, string message, int share)
    {
        Game.World.SetGameDifficult(difficulty);
        // ToArray matters: the query is lazy, so each later pass over it would create new mates
        // instead of returning those that fought.
        var party = Enumerable.Range(0, mates).Select(x => TestWorld.Character("Mate" + x)).ToArray();
        foreach (var mate in party)
            mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // One frame passes with the mates marked before the battle begins.
        world.Test.App.RunFrames(1);
        Game.World.battle.InBattle = true;
        Assert.Equal(exp, Game.World.AddExp(exp, true));
        // While the battle lasts, the amount is only held and the player's experience stays at 0.
        Assert.Equal((0, exp), (stats.ExperiencePointsObservable.Value, Game.World.experienceDataHolder.GetBattleExp));
        Game.World.battle.InBattle = false;
        Game.World.experienceDataHolder.OnBattleEnd();
        Assert.Equal(message, Game.World.HUD.Log.Lines[^1]);
        Assert.All(party, x => Assert.Equal(share, x.Character.GetProtoStats()!.ExperiencePointsObservable.Value));
        Assert.Equal((share, 0), (stats.ExperiencePointsObservable.Value, Game.World.experienceDataHolder.GetBattleExp));
    }

    /// <summary>
    /// The costs fit 250 * n * (n + 1). For level 2930 that is 2146957500, just within an int; for
    /// 2931 it would be 2148423000, so the cost stays at int.MaxValue. Experience of that very
    /// amount must not count as enough there, although reaching a cost exactly is enough at lower
    /// levels.
    /// </summary>
    [Fact]
    public void Nobody_rises_for_ever()
    {
        stats.GetBaseObservable(Stat.Level).Set(2930);
        stats.ExperiencePointsObservable.Set(int.MaxValue);
        Game.World.NextXPLevel();
        Assert.Equal((2931, false, int.MaxValue), (stats.GetBaseObservable(Stat.Level).Value, Game.World.HasLevelUp, Game.CalcUpLevelXP(2931, false)));
    }

    [Fact]
    public void Each_level_is_taken_by_itself()
    {
        stats.GetBaseObservable(Stat.Level).Set(1);
        // Enough for two levels, as level 1 asks for 500 and level 2 for 1500, yet one call may
        // take only one of them.
        stats.ExperiencePointsObservable.Set(1500);
        Game.World.NextXPLevel();
        Assert.Equal((2, 15, 2, true), (stats.GetBaseObservable(Stat.Level).Value, stats.FreeSkillPointsObservable.Value, stats.FreeSpecPointsObservable.Value, Game.World.HasLevelUp));
        Game.World.NextXPLevel();
        // The level is 3 by now and 1500 is too little for the next, so this call must change
        // nothing.
        Game.World.NextXPLevel();
        Assert.Equal((3, false), (stats.GetBaseObservable(Stat.Level).Value, Game.World.HasLevelUp));
        Assert.Equal((500, 1500, 4500), (Game.CalcUpLevelXP(1, false), Game.CalcUpLevelXP(2, false), Game.CalcUpLevelXP(3, true)));
    }
}
