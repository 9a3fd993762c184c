namespace Zelk;

/// <summary>Plays scripts: its next steps are steps of a script and not nodes of the tree.</summary>
public sealed class PlayStateFromBehaviorNode : LeafNode
{
    protected override BehaviourResult Act(CharacterComponent who)
    {
        foreach (var script in SubStates)
            Game.World.PlayState(script, gameObject, false);
        return BehaviourResult.Success;
    }
}
