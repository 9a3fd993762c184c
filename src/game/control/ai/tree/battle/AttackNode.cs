/*
 * Switches to the chosen hand if one is named, checks that the action points cover the weapon
 * there, and passes what the attack returns on to the character's AIControl.
 */
namespace Zelk;

/// <summary>Attacks once, and keeps the hand that it was told to use.</summary>
public sealed class AttackNode : LeafNode
{
    string target = "Target";
    WeaponSlot slot = WeaponSlot.Current;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (who.Controller is not AIControl mind || !TryFindTarget(target, out var foe))
            return BehaviourResult.Fail;
        var character = who.Character;
        if (slot != WeaponSlot.Current)
        {
            // The hand that was active is not put back, so even a try that fails for want of
            // action points leaves the new one in use.
            character.TakeHand(slot);
            who.InvalidateWeapon(false, null);
        }
        var weapon = character.WeaponProto;
        if (weapon == null || character.AP < weapon.GetAPCost(character, character.shotMode))
            return BehaviourResult.Fail;
        mind.WeaponCheck(who.Attack(foe, CharacterComponent.Aim.Torso));
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("target", ref target, always: true);
        keys.Choice("slot", ref slot, required: true);
    }
}
