/*
 * Passes on InProgress from its first child; every other outcome, even a missing child, becomes
 * Success.
 */
namespace Zelk;

/// <summary>Succeeds however its child ends.</summary>
public sealed class SucceederNode : BehaviorStateNode
{
    public override BehaviourResult Tick() =>
        FirstChild is { } child && ProcessNode(child) == BehaviourResult.InProgress ? BehaviourResult.InProgress : BehaviourResult.Success;
}
