/*
 * Answers through Done, so a character that can't be found counts as one without the perk and
 * doesn't cancel.
 */
namespace Zelk;

/// <summary>Asks whether somebody has a perk.</summary>
public sealed class CharacterHasPerkNode : FindObjectNode
{
    CharacterStats.Perk perk = CharacterStats.Perk.None;

    public override void Start() => Done(TryGetCharacter(out var who) && who.HasPerk(perk));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("perk", ref perk);
    }
}
