namespace Zelk;

/// <summary>Asks whether the player has the condition "ZooMan".</summary>
public sealed class PlayerHasZooManNode : StateNode
{
    public override void Start() => Done(PlayerHasConditionNode.Suffers(ConditionType.ZooMan));
}
