/*
 * Hands multiplier, 1 unless the keys change it, to the character's SetupMoveMultiplier; if no
 * character is found, nothing changes.
 */
namespace Zelk;

/// <summary>Makes somebody walk faster or slower.</summary>
public sealed class CharacterMoveMultiplierNode : FindObjectNode
{
    float multiplier = 1;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.SetupMoveMultiplier(multiplier);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("multiplier", ref multiplier);
    }
}
