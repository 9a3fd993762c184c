/*
 * Sets the trigger named by triger on the Animator found through the character's scene object;
 * without an Animator it does nothing and still succeeds.
 */
namespace Zelk;

/// <summary>Begins a movement.</summary>
public sealed class SetAnimTriggerNode : LeafNode
{
    string triger = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (who.SceneObject.GetInChildren<Animator>().Exists(out var animator))
            animator.SetTrigger(triger);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("triger", ref triger);
}
