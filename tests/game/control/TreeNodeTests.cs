/*
 * Checks how the nodes of a behaviour tree join their children's answers, and that a running tree
 * survives its owner leaving the battle. The theory builds a node from a JSON record, hangs
 * scripted Recited children under it and compares one letter per tick. The other test writes a
 * whole tree to the test world, drives it with a single controller update and reads its course
 * from the log.
 */
using JSon;
using Xunit;
using Zelk.Engine;
using static Zelk.BehaviorStateNode;

namespace Zelk.Tests;

public sealed class TreeNodeTests
{
    /// <summary>Results, tick after tick: S for success, F for failure, a dot for not yet.</summary>
    [Theory]
    [InlineData("SequenceNode", "", "S")]
    [InlineData("SequenceNode", "S S S", "S")]
    [InlineData("SequenceNode", "S .S F", ".F")]
    [InlineData("SelectorNode", "F F S", "S")]
    [InlineData("SelectorNode", "F F", "F")]
    [InlineData("SelectorNode", "F .F S", ".S")]
    [InlineData("InverterNode", ".SF", ".FS")]
    [InlineData("SucceederNode", ".F", ".S")]
    [InlineData("FailerNode", ".S", ".F")]
    [InlineData("RepeaterNode COUNTER 3", "SFS", "..S")]
    [InlineData("RepeaterNode UNTIL_FAIL 0", "SSF", "..S")]
    [InlineData("RepeaterNode UNTILL_SUCCES 0", "FFS", "..S")]
    [InlineData("ParallelNode UNTILL_ALL_SUCCESS", "S S", "S")]
    [InlineData("ParallelNode UNTILL_ALL_SUCCESS", "...S ...S", "..S")]
    [InlineData("ParallelNode UNTILL_ONE_FAIL", "... .F", "S")]
    [InlineData("ParallelNode UNTILL_ALL_SUCCESS", "... F", "F")]
    public void Each_kind_joins_the_results_of_those_below(string kind, string below, string expected)
    {
        var parts = kind.Split(' ');
        // A part left out of the kind is null here and becomes an empty string in the record, so
        // "InverterNode" gives an empty mode and count, while "RepeaterNode COUNTER 3" fills all
        // three keys.
        var node = (BehaviorStateNode)StateNode.Load(JParser.Parse($$"""{"class":"{{parts[0]}}","mode":"{{parts.ElementAtOrDefault(1)}}","count":"{{parts.ElementAtOrDefault(2)}}"}""")!)!;
        // Without RemoveEmptyEntries the row with no children would give one child with an empty
        // script, whose index would fall to -1.
        var children = below.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < children.Length; i++)
            node.AddSubState(i, new Recited(children[i]));
        // The node is ticked once per expected letter, and the cast result picks from "SF.". For
        // the sequence "S .S F" the first tick stops at the dot, and the second gets S and then F,
        // hence ".F".
        Assert.Equal(expected, string.Concat(expected.Select(_ => "SF."[(int)ProcessNode(node)])));
    }

    /// <summary>Leaving a battle ends the turn, and so resets the tree, while the tree is still at work.</summary>
    [Fact]
    public void A_flight_out_of_the_battle_does_not_begin_the_tree_anew()
    {
        using var world = new TestWorld();
        world.Test.Write("Entities/AITree/Coward.json", """
            { "entry": "turn", "states": {
              "turn": { "class": "SucceederNode", "child": ["all"] },
              "all": { "class": "SequenceNode", "child": ["first", "hesitate", "second", "run", "third"] },
              "first": { "class": "DebugLogNode", "txt": "tree: first" },
              "hesitate": { "class": "ProcessPanicNode", "target": "Foe" },
              "second": { "class": "DebugLogNode", "txt": "tree: second" },
              "run": { "class": "ProcessPanicNode", "target": "Foe" },
              "third": { "class": "DebugLogNode", "txt": "tree: third" } } }
            """);
        world.Test.Write("Entities/Character/Coward.asset", """{ "type": "CharacterProto", "aiBehaviorTree": "Entities/AITree/Coward" }""");
        TestWorld.Level(20, walkable: true);
        var (coward, foe) = (TestWorld.Character("Coward"), TestWorld.Character("Foe"));
        coward.SetEntity(new Character { CharProto = ResourceManager.Load<CharacterProto>("Entities/Character/Coward", ResourceManager.EXT_ASSET) });
        world.Test.App.RunFrames(1);
        Game.World.battle.ToBattle(coward, false);
        Game.World.battle.ToBattle(foe, false);
        List<string> steps = [];
        void Note(LogEntry entry)
        {
            // The prefix is six characters long, so "tree: first" is noted as "first" and other
            // log entries are passed over.
            if (entry.Message.StartsWith("tree: ", StringComparison.Ordinal))
                steps.Add(entry.Message[6..]);
        }
        Log.Written += Note;
        coward.Character.AP = 0;
        coward.Controller!.OnUpdate();
        Log.Written -= Note;
        // Had the tree begun anew after a flight, "first" would stand here twice.
        Assert.Equal(["first", "second", "third"], steps);
        Assert.False(Game.World.battle.InBattleQueue(coward));
    }

    /// <summary>Answers as it was told, and its last word for ever after.</summary>
    sealed class Recited(string results) : BehaviorStateNode
    {
        int next;

        /// <summary>
        /// The index stops at the last letter: ".S" answers not yet, then success on each later
        /// call. The position in "SF." is the value of the result, 0, 1 or 2.
        /// </summary>
        public override BehaviourResult Tick() => (BehaviourResult)"SF.".IndexOf(results[Math.Min(next++, results.Length - 1)]);
    }
}
