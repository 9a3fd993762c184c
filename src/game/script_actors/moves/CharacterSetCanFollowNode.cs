/*
 * Sets the flag that CharacterFollowToNode reads from its leader: when it is false, followers stop
 * instead of setting out.
 */
namespace Zelk;

/// <summary>Says whether others may follow somebody.</summary>
public sealed class CharacterSetCanFollowNode : FindObjectNode
{
    bool active = true;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who._canFollowThis = active;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("active", ref active, missing: false);
    }
}
