namespace Zelk;

/// <summary>Takes a medicine if it is needed and there is one.</summary>
public sealed class CheckHealNode : LeafNode
{
    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (who.Controller is not AIControl mind)
            return BehaviourResult.Fail;
        mind.CheckHeal();
        return BehaviourResult.Success;
    }
}
