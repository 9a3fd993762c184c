/*
 * Checks script nodes that wait for game events, for distances and times, or for a rest to be
 * disturbed. Each test plays a short script on the owner through ScriptWorld, raises events on
 * Game.World.gameEvents or scrolls the world time, and reads from ScriptWorld.Steps whether the
 * waiting state went on to its Note. Some tests also check what the event call itself returns,
 * since a waiting script can deny a theft or accept a talk.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Tests;

/// <summary>Scripts that wait for what others do.</summary>
public sealed class EventNodeTests : IDisposable
{
    readonly ScriptWorld script = new();

    /// <summary>
    /// Note is named only in script text, so its assembly has to be registered before the first
    /// script is played.
    /// </summary>
    static EventNodeTests() => ClassCreator.Add(typeof(Note).Assembly);

    public void Dispose() => script.Dispose();

    /// <summary>
    /// Each row is a node with its settings, and whether the events in Happen concern it. The rows
    /// hang on who takes part there: DialogBegin comes from the player and DialogEnd from the
    /// owner, so a filter on $SELF$ catches only the end.
    /// </summary>
    [Theory]
    [InlineData("OnMinuteTimeEventNode", true)]
    [InlineData("OnChangeDaytimeEventNode", true)]
    [InlineData("OnInvetoryOpenEventNode", true)]
    [InlineData("OnVehicleVehicleFuelFinishedNode", true)]
    [InlineData("StunEventNode", true)]
    [InlineData("OnDialogEventNode, filterName $SELF$, dialogType DialogEnd", true)]
    [InlineData("OnDialogEventNode, filterName $SELF$, dialogType DialogBegin", false)]
    [InlineData("OnTryStealEventNode, filterName Player", false)]
    [InlineData("OnTryStealEventNode, filterName Owner", true)]
    [InlineData("OnCharacterWantBattleEventNode, filterMode Aggressor, victimName Owner", false)]
    [InlineData("OnCharacterWantBattleEventNode, filterMode Aggressor, victimName Player", true)]
    [InlineData("OnCharacterWantBattleEventNode, byOthers true", false)]
    [InlineData("CharacterKillEventNode, targetName Owner", true)]
    [InlineData("CharacterKillEventNode, targetName Owner, byParty true", false)]
    [InlineData("CharacterKillEventNode, targetFractionName wardens", false)]
    [InlineData("CharacterDistanceTriggerNode, objectName Player, distance 1", true)]
    [InlineData("CharacterDistanceTriggerNode, distance 5", false)]
    [InlineData("CharacterDistanceTriggerNode, distance 4, distanceCondition GreaterThan", true)]
    [InlineData("TimeDateTriggerNode, time 2, mode Hour", true)]
    [InlineData("TimeDateTriggerNode, time 2, mode Week", false)]
    public void It_is_noticed_once_unless_it_concerns_others(string wait, bool noticed)
    {
        // Exactly 5 apart, which tests the limit: distance 5 is not noticed, while 4 with
        // GreaterThan is.
        script.Player.Position = script.Owner.Position + new Vector3(5, 0, 0);
        var parts = wait.Split(',', 2);
        Game.World.worldTime.SetStartWorldTime(0);
        // The child name has to stand right after the class, before the settings, so the row is
        // cut at its first comma: "StunEventNode" becomes "wait: StunEventNode end".
        script.Play($"wait: {parts[0]} end{(parts.Length > 1 ? "," + parts[1] : "")}; end: Note, text end");
        // The events come twice, yet one "end" is expected: a script that has gone on must not
        // answer the second round.
        for (var i = 0; i < 2; i++)
        {
            Happen(Game.World.gameEvents);
            script.Run(2);
        }
        Assert.Equal(noticed ? ["end"] : [], ScriptWorld.Steps);
        Assert.Empty(script.Errors);
    }

    /// <summary>
    /// True from OnTrySteal means the theft is denied. The denial outlasts the node's own wait: the
    /// script has already noted "end" at the second try, and only stopping the behaviour lifts it.
    /// </summary>
    [Fact]
    public void A_theft_is_denied_until_the_behaviour_ends()
    {
        script.Play("wait: OnTryStealEventNode end, denySteal true; end: Note, text end");
        Assert.True(Steal());
        script.Run(2);
        Assert.True(Steal());
        script.Owner.StopPrevBehavior();
        Assert.False(Steal());
        Assert.Equal(["end"], ScriptWorld.Steps);

        bool Steal() => Game.World.gameEvents.OnTrySteal(script.Owner, null!);
    }

    [Fact]
    public void The_dead_disturb_nobody_s_rest()
    {
        script.Play("rest: OffenseRestNode, chance -1");
        var time = Game.World.worldTime.Time;
        Game.World.ScrollTime(WorldTime.HourInMs, true);
        Assert.Equal(time, Game.World.worldTime.Time);
        // The rest is played again so that an offender is waiting once more; the full hour then
        // passes because its owner is dead.
        script.Play("rest: OffenseRestNode, chance -1");
        script.Owner.Kill(CharacterComponent.KillMode.SetAsDead);
        Game.World.ScrollTime(WorldTime.HourInMs, true);
        Assert.Equal(time + WorldTime.HourInMs, Game.World.worldTime.Time);
    }

    [Fact]
    public void Who_is_asked_to_talk_answers()
    {
        var other = TestWorld.Character("Other");
        script.Run(2);
        script.Play("wait: OnCharacterCommunicationCommandEventNode end, command Connect; end: Note, text end");
        var events = Game.World.gameEvents;
        Assert.True(events.OnCharacterCommunicationCommand(GameEvents.CommunicationEventType.Connect, script.Owner, other));
        Assert.Equal((true, true), (script.Owner.HasCommunication(), other.HasCommunication()));
        // The owner is already talking with the other character, so the player's request is turned
        // down.
        Assert.False(events.OnCharacterCommunicationCommand(GameEvents.CommunicationEventType.Connect, script.Owner, script.Player));
    }

    /// <summary>
    /// Scrolls 10 seconds in milliseconds. With chance -1 the rest ends before time moves, with 200
    /// somewhere from 1 to 9 seconds, and with 0 it lasts all 10 and the script keeps waiting.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0, "end")]
    [InlineData(200, 1, 9, "end")]
    [InlineData(0, 10, 10, "")]
    public void A_rest_is_cut_short(int chance, int least, int most, string told)
    {
        script.Play($"wait: OffenseRestNode end, chance {chance}; end: Note, text end");
        var before = Game.World.worldTime.Time;
        Game.World.ScrollTime(10_000, false);
        Assert.InRange(Game.World.worldTime.Time - before, least * 1000, most * 1000);
        script.Run(2);
        Assert.Equal(told, string.Join(" ", ScriptWorld.Steps));
    }

    /// <summary>
    /// Raises one of each event with fixed parties; the expected results in the rows depend on who
    /// is named here, so change both together.
    /// </summary>
    void Happen(GameEvents events)
    {
        events.OnMinuteTime();
        events.DoChangeDaytime();
        events.OnInvetoryOpen();
        events.OnVehicleFuelFinished();
        events.OnStun();
        events.OnDialog(script.Player, GameEvents.DialogEventType.DialogBegin);
        events.OnDialog(script.Owner, GameEvents.DialogEventType.DialogEnd);
        events.OnTrySteal(script.Owner, null!);
        events.OnCharacterWantBattle(script.Owner, script.Player);
        events.OnCharacterKill(script.Owner, null);
        // The clock was set to 0 before the script began. A jump to 3 hours passes a wait of 2
        // hours but not one of 2 weeks.
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(3, WorldTime.TimeMode.Hour));
    }
}
