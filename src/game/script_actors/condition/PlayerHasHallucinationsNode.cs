namespace Zelk;

/// <summary>Asks whether the player sees things that are not there.</summary>
public sealed class PlayerHasHallucinationsNode : StateNode
{
    public override void Start() => Done(PlayerHasConditionNode.Suffers(ConditionType.Hallucinating));
}
