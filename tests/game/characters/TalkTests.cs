/*
 * Lets two characters begin, hold and end a talk, with the test playing the part of the scripts.
 * The handler added in the constructor notes each command that reaches the game event and, on
 * Connect, writes each one's name into the other's communication key, which is what links the two.
 * The tests then check both the answers of the calls and the list of what was heard.
 */
using System.Numerics;
using Xunit;
using static Zelk.GameEvents;

namespace Zelk.Tests;

/// <summary>People who are in the middle of a talk with each other.</summary>
public sealed class TalkTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent anna;
    readonly CharacterComponent boris;
    readonly List<string> heard = [];

    public TalkTests()
    {
        TestWorld.Level(12, walkable: true);
        (anna, boris) = (Enter("Anna", 5), Enter("Boris", 9));
        Game.World.gameEvents.onCharacterCommunicationCommandEvent += (command, target, initiator) =>
        {
            heard.Add($"{initiator?.Name} {command} {target?.Name}");
            // Commands other than Connect are only noted and answered with false, so Connect is
            // the only one that makes a link.
            if (command != CommunicationEventType.Connect || target is null || initiator is null)
                return false;
            target.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, initiator.Name);
            initiator.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, target.Name);
            return true;
        };
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_talk_is_begun_held_and_ended_by_both()
    {
        Assert.False(anna.SendCommunicatioCommand(CommunicationEventType.Talk));
        Assert.True(anna.TryToBeginCommunication(6));
        Assert.False(boris.TryToBeginCommunication(6));
        Assert.False(boris.SendCommunicatioCommand(CommunicationEventType.Connect));
        boris.SendCommunicatioCommand(CommunicationEventType.Talk);
        boris.OnDialogBegin();
        Assert.Equal((false, false), (anna.HasCommunication(), boris.HasCommunication()));
        // The first Talk, sent without a partner, and Boris's Connect during the talk are missing
        // here: they were refused before reaching the event. Close comes once for each of the two
        // and without an initiator, hence the leading space.
        Assert.Equal(["Anna Connect Boris", "Boris Talk Anna", " Close Anna", " Close Boris"], heard);
    }

    [Fact]
    public void A_script_that_begins_anew_leaves_nobody_in_a_talk()
    {
        Assert.True(anna.TryToBeginCommunication(6));
        boris.NeedUpdate(true);
        // The second try succeeds only because NeedUpdate(true) on Boris's side has also freed
        // Anna.
        Assert.True(anna.TryToBeginCommunication(6));
    }

    [Fact]
    public void Those_who_have_something_else_to_do_are_left_alone()
    {
        boris.InDialog = true;
        Assert.False(anna.TryToBeginCommunication(6));
        // The dialog flag is taken back first, so that the second refusal can come from the battle
        // alone.
        boris.InDialog = false;
        boris.Character._inBattle = true;
        Assert.False(anna.TryToBeginCommunication(6));
    }

    [Fact]
    public void Whose_partner_has_gone_is_free_again()
    {
        anna.TryToBeginCommunication(6);
        boris.SceneObject.DestroyNow();
        // The key is written by hand after Boris is destroyed, so it surely names someone who is
        // gone. The failed command must also remove it, or Anna would stay bound.
        anna.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, "Boris");
        Assert.False(anna.SendCommunicatioCommand(CommunicationEventType.Talk));
        Assert.False(anna.Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ));
    }

    CharacterComponent Enter(string name, float x)
    {
        var made = TestWorld.Character(name);
        made.Character.creatureProto = new CreatureProto();
        made.SceneObject.Layer = Engine.Layers.Find("Character");
        made.SceneObject.Add<Engine.CapsuleCollider>();
        made.Position = new Vector3(x, 0, 5);
        world.Test.App.RunFrames(2);
        return made;
    }
}
