namespace Zelk;

public sealed class PlayerHasHallucinationsNode : StateNode
{
    public override void Start() => Done(PlayerHasConditionNode.Suffers(ConditionType.Hallucinating));
}
