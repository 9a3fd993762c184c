/*
 * Each tick runs the children through ProcessAll, which adds their results to failCount and
 * succCount, and then asks IsReached whether the goal of the mode is met. Meeting it is a success
 * in every mode, even in one that waits for failures. The counts grow from tick to tick until the
 * node is entered again.
 */
namespace Zelk;

/// <summary>Does several things at once and counts how they end. What ended early begins again.</summary>
public sealed class ParallelNode : BehaviorStateNode
{
    public enum ParallelMode
    {
        UNTILL_ONE_FAIL,
        UNTILL_ALL_FAIL,
        UNTILL_ONE_SUCCESS,
        UNTILL_ALL_SUCCESS,
    }

    int failCount;
    int succCount;
    ParallelMode mode = ParallelMode.UNTILL_ALL_SUCCESS;

    bool IsReached => mode switch
    {
        ParallelMode.UNTILL_ONE_FAIL => failCount > 0,
        ParallelMode.UNTILL_ALL_FAIL => failCount >= SubStates.Length,
        ParallelMode.UNTILL_ONE_SUCCESS => succCount > 0,
        _ => succCount >= SubStates.Length,
    };

    public override BehaviourResult Tick()
    {
        if (!ProcessAll())
            return BehaviourResult.Fail;
        if (IsReached)
            return BehaviourResult.Success;
        // Enough ends without the goal are a failure: in UNTILL_ONE_FAIL, two children that
        // succeed at once give 0 + 4, counting the pass in OnEntered, and 4 is not less than 2.
        return failCount + succCount < SubStates.Length ? BehaviourResult.InProgress : BehaviourResult.Fail;
    }

    protected override void OnEntered()
    {
        failCount = succCount = 0;
        // ProcessNode calls Tick right after this, so the children are ticked twice in the frame
        // of entry.
        ProcessAll();
    }

    /// <summary>
    /// Calls off the children that are still running when the result is known.
    /// </summary>
    protected override void OnExited() => Reset();

    protected override void Keys(NodeKeys keys) => keys.Choice("mode", ref mode, required: true);

    /// <summary>False when something other than a node of a tree is among them.</summary>
    bool ProcessAll()
    {
        var complete = true;
        for (var i = 0; i < SubStates.Length; i++)
        {
            if (ChildAt(i) is not { } child)
            {
                Log.Info("Not behavior node in Parallel node: " + SubStates[i]?.GetType().Name);
                complete = false;
                continue;
            }
            // Enters a child anew if it has ended, so the counts are of ends and not of children.
            var result = ProcessNode(child);
            failCount += result == BehaviourResult.Fail ? 1 : 0;
            succCount += result == BehaviourResult.Success ? 1 : 0;
        }
        return complete;
    }
}
