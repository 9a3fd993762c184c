/*
 * Passes InProgress on, so the child can finish first; without a child it fails at once.
 */
namespace Zelk;

/// <summary>Fails however its child ends.</summary>
public sealed class FailerNode : BehaviorStateNode
{
    public override BehaviourResult Tick() =>
        FirstChild is { } child && ProcessNode(child) == BehaviourResult.InProgress ? BehaviourResult.InProgress : BehaviourResult.Fail;
}
