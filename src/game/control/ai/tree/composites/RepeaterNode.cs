/*
 * Runs its first child at most once per Tick and turns the child's results into its own by the
 * chosen mode. A finished round raises count, which goes back to zero on entering, leaving and
 * cancelling. The node itself fails only when it has no child.
 */
namespace Zelk;

/// <summary>Does the same again, once in a frame.</summary>
public sealed class RepeaterNode : BehaviorStateNode
{
    public enum RepeatMode
    {
        UNTILL_SUCCES,
        UNTIL_FAIL,
        COUNTER,
    }

    /// <summary>0 or less goes on for ever.</summary>
    int maxCount = -1;

    RepeatMode mode = RepeatMode.COUNTER;
    int count;

    public override BehaviourResult Tick()
    {
        if (FirstChild is not { } child)
            return BehaviourResult.Fail;
        var result = ProcessNode(child);
        if (result == BehaviourResult.InProgress)
            return result;
        count++;
        // The awaited result ends the loop with Success, even when it is the child's Fail. COUNTER
        // with maxCount 3 ends on the third finished round.
        var isEnough = mode switch
        {
            RepeatMode.UNTILL_SUCCES => result == BehaviourResult.Success,
            RepeatMode.UNTIL_FAIL => result == BehaviourResult.Fail,
            _ => maxCount > 0 && count >= maxCount,
        };
        return isEnough ? BehaviourResult.Success : BehaviourResult.InProgress;
    }

    protected override void OnEntered() => count = 0;

    protected override void OnExited() => count = 0;

    protected override void OnCancel() => count = 0;

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("count", ref maxCount, missing: 0);
        keys.Choice("mode", ref mode, required: true);
    }
}
