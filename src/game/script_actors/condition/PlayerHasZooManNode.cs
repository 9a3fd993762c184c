namespace Zelk;

public sealed class PlayerHasZooManNode : StateNode
{
    public override void Start() => Done(PlayerHasConditionNode.Suffers(ConditionType.ZooMan));
}
