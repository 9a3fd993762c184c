/*
 * Passes force on to the owner's Wakeup; an owner that is no character is left alone.
 */
namespace Zelk;

/// <summary>The owner gets up.</summary>
public sealed class CharacterWakeupNode : StateNode
{
    bool force;

    public override void Start()
    {
        if (TryGetCharacter(gameObject, out var who))
            who.Wakeup(force);
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("force", ref force);
}
