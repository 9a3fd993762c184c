/*
 * Sets the combat behaviour of the character found. Unless onlyActiveAndAlive is switched off, the
 * dead and those inactive in the scene keep the behaviour they have.
 */
namespace Zelk;

/// <summary>Says how somebody behaves in a fight.</summary>
public sealed class CharacterSetAIBehaviorNode : FindObjectNode
{
    bool onlyActiveAndAlive = true;
    CharacterProto.AIBehavior aibehavior = CharacterProto.AIBehavior.Aggressive;

    public override void Start()
    {
        if (TryGetCharacter(out var who) && (!onlyActiveAndAlive || (who.SceneObject.ActiveInHierarchy && !who.IsDead)))
            who.SetAIBehavior(aibehavior, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("onlyActiveAndAlive", ref onlyActiveAndAlive);
        keys.Choice("aibehavior", ref aibehavior);
    }
}
