namespace Zelk;

/// <summary>Fails when its child succeeds, and the other way round.</summary>
public sealed class InverterNode : BehaviorStateNode
{
    public override BehaviourResult Tick() => FirstChild is not { } child ? BehaviourResult.Fail : ProcessNode(child) switch
    {
        BehaviourResult.Success => BehaviourResult.Fail,
        BehaviourResult.Fail => BehaviourResult.Success,
        _ => BehaviourResult.InProgress,
    };
}
