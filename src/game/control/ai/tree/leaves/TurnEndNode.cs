namespace Zelk;

/// <summary>Ends the turn. What is left of the action points is lost.</summary>
public sealed class TurnEndNode : LeafNode
{
    protected override BehaviourResult Act(CharacterComponent who)
    {
        who.Character.AP = 0;
        return BehaviourResult.Success;
    }
}
