/*
 * Leaves the flight to ProcessPanic of AIControl and then reports success; should the turn end
 * within this tick, TreeFighter puts off its reset until the tick is over.
 */
namespace Zelk;

/// <summary>Runs from somebody.</summary>
public sealed class ProcessPanicNode : LeafNode
{
    string target = "bestTarget";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (who.Controller is not AIControl mind || !TryFindTarget(target, out var foe))
            return BehaviourResult.Fail;
        mind.ProcessPanic(foe);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("target", ref target, always: true);
}
