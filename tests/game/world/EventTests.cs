/*
 * Checks how game events reach their listeners: how answers are combined, which listeners a level
 * change removes, and how a listener may leave during a call. The first two tests use the events
 * of the current Game, the last the static GlobalEvents, which outlives a test and so has to be
 * cleaned up by it.
 */
using Xunit;

namespace Zelk.Tests;

public sealed class EventTests : IDisposable
{
    readonly TestWorld world = new();
    /// <summary>
    /// Reads Game.World, so it must stay below the field that creates the world.
    /// </summary>
    readonly GameEvents events = Game.World.gameEvents;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Everybody_is_asked_and_one_yes_is_enough()
    {
        var asked = 0;
        Assert.False(events.OnTrySteal(world.Player, new Item()));
        // A delegate with several targets returns only the last answer, here false. The yes in the
        // middle must still win, and the third listener is asked after it.
        foreach (var answer in new[] { false, true, false })
            events.onTryStealEvent += (_, _) => { asked++; return answer; };
        Assert.True(events.OnTrySteal(world.Player, new Item()));
        Assert.Equal(3, asked);
    }

    [Fact]
    public void Some_listeners_stay_when_a_level_is_left()
    {
        var heard = new List<string>();
        events.onMinuteTimeEvent += () => heard.Add("minute");
        events.onBattleEnd += () => heard.Add("battle");
        events.onChangeDaytime += () => heard.Add("day");
        events.onInvetoryOpen += () => heard.Add("inventory");
        events.ResetEvents();
        events.OnMinuteTime();
        events.OnBattleEnd();
        events.DoChangeDaytime();
        events.OnInvetoryOpen();
        Assert.Equal(["day", "inventory"], heard);
        // The battle is counted although its listener was removed, so counting does not depend on
        // listeners.
        Assert.Equal(1, world.Player.Character.results.GetData(CharacterResults.Data.Battles));
    }

    [Fact]
    public void A_listener_can_leave_while_it_is_called()
    {
        var heard = new List<string>();
        // Declared first so that the lambda can name itself when it leaves.
        Action<LevelLoaded> first = null!;
        first = x => { heard.Add("first " + x.levelName); GlobalEvents.RemoveListener(first); };
        Action<LevelLoaded> second = x => heard.Add("second");
        GlobalEvents.AddListener(first);
        GlobalEvents.AddListener(second);
        // An event of another type, which must not reach these listeners.
        GlobalEvents.PerformEvent(new PrepareNextLevel("Dam", "Gate"));
        GlobalEvents.PerformEvent(new LevelLoaded("Dam", "Gate"));
        GlobalEvents.PerformEvent(new LevelLoaded("Dam", "Gate"));
        GlobalEvents.RemoveListener(second);
        Assert.Equal(["first Dam", "second", "second"], heard);
    }
}
