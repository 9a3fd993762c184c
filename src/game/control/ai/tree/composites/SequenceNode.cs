/*
 * Ticks its children in order from currentNode, which outlives a Tick, so that a child in progress
 * is resumed without repeating those before it.
 */
namespace Zelk;

/// <summary>Does one thing after another, until one fails.</summary>
public sealed class SequenceNode : BehaviorStateNode
{
    int currentNode;

    public override BehaviourResult Tick()
    {
        while (ChildAt(currentNode) is { } child)
        {
            var result = ProcessNode(child);
            if (result == BehaviourResult.Fail)
                currentNode = 0;
            // The last child's Success is the whole node's; an earlier one moves on within the
            // same Tick.
            if (result != BehaviourResult.Success || currentNode == SubStates.Length - 1)
                return result;
            currentNode++;
        }
        return BehaviourResult.Success;
    }

    protected override void OnExited() => currentNode = 0;

    protected override void OnCancel() => currentNode = 0;
}
