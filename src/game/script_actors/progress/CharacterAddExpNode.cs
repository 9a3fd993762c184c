/*
 * Raises the experience in the character's own prototype stats directly, without the message and
 * the GainExp call that AddExpNode uses.
 */
namespace Zelk;

/// <summary>Somebody has seen something of the world.</summary>
public sealed class CharacterAddExpNode : FindObjectNode
{
    int value;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.GetProtoStats()?.ExperiencePointsObservable.Inc(value);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("value", ref value);
    }
}
