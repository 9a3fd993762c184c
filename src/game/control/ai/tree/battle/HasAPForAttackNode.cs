/*
 * Compares the action points with the cost of the slot's weapon in the given shot mode, without
 * changing the active hand; just enough points will do, and a slot without a weapon fails.
 */
namespace Zelk;

/// <summary>Can pay for an attack.</summary>
public sealed class HasAPForAttackNode : LeafNode
{
    WeaponSlot slot = WeaponSlot.Primary;
    ShotMode shotmode = ShotMode.Single;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        var character = who.Character;
        var weapon = character.GetWeaponProto(character.IndexOf(slot));
        return Answer(weapon != null && character.AP >= weapon.GetAPCost(character, shotmode));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("slot", ref slot, required: true);
        keys.Choice("shotmode", ref shotmode, required: true);
    }
}
