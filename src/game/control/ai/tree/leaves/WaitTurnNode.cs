namespace Zelk;

/// <summary>Waits until the last movement has come to rest, as after a step or an attack.</summary>
public sealed class WaitTurnNode : LeafNode
{
    protected override BehaviourResult Act(CharacterComponent who) => who.IsIdle ? BehaviourResult.Success : BehaviourResult.InProgress;
}
