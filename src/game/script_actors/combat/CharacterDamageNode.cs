/*
 * Damage goes to Heal as a negative amount, so 30 becomes Heal(-30); without a character nothing
 * happens.
 */
namespace Zelk;

/// <summary>Somebody loses hit points.</summary>
public sealed class CharacterDamageNode : FindObjectNode
{
    int damage;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Heal(-damage, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("damage", ref damage);
    }
}
