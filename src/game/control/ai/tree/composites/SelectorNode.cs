/*
 * Ticks its children in order from currentNode, which outlives a Tick, so that a child in progress
 * is resumed and the failed ones before it are not tried again.
 */
namespace Zelk;

/// <summary>Tries one thing after another, until one succeeds.</summary>
public sealed class SelectorNode : BehaviorStateNode
{
    int currentNode;

    public override BehaviourResult Tick()
    {
        while (ChildAt(currentNode) is { } child)
        {
            var result = ProcessNode(child);
            if (result == BehaviourResult.Success)
                currentNode = 0;
            if (result != BehaviourResult.Fail || currentNode == SubStates.Length - 1)
                return result;
            currentNode++;
        }
        // Reached without a child at currentNode, as when there are no children.
        return BehaviourResult.Success;
    }

    protected override void OnCancel() => currentNode = 0;
}
