using JSon;
using Xunit;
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
        var node = (BehaviorStateNode)StateNode.Load(JParser.Parse($$"""{"class":"{{parts[0]}}","mode":"{{parts.ElementAtOrDefault(1)}}","count":"{{parts.ElementAtOrDefault(2)}}"}""")!)!;
        var children = below.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < children.Length; i++)
            node.AddSubState(i, new Recited(children[i]));
        Assert.Equal(expected, string.Concat(expected.Select(_ => "SF."[(int)ProcessNode(node)])));
    }

    /// <summary>Answers as it was told, and its last word for ever after.</summary>
    sealed class Recited(string results) : BehaviorStateNode
    {
        int next;

        public override BehaviourResult Tick() => (BehaviourResult)"SF.".IndexOf(results[Math.Min(next++, results.Length - 1)]);
    }
}
