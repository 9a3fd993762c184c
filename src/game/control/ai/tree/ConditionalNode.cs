namespace Zelk;

/// <summary>Lets its child act while a condition holds, which is tested once, on the way in.</summary>
public class ConditionalNode : BehaviorStateNode
{
    bool checkResult;

    public override BehaviourResult Tick() => checkResult && FirstChild is { } child ? ProcessNode(child) : BehaviourResult.Fail;

    protected virtual bool CheckCondition() => false;

    protected override void OnEntered() => checkResult = CheckCondition();

    protected override void OnCancel() => checkResult = true;
}
