/*
 * On entry it makes the slot's hand the active one, weighs the chance to hit against min_cth and
 * puts the old hand back, while ConditionalNode keeps the answer for as long as the child runs.
 */
namespace Zelk;

/// <summary>Sees a target, and has a fair chance to hit it from here.</summary>
public sealed class CanAttackNode : ConditionalNode
{
    const int MostChance = 99;

    string target = "";
    int min_cth = 35;
    WeaponSlot slot = WeaponSlot.Primary;
    ShotMode shotmode = ShotMode.Single;

    protected override bool CheckCondition()
    {
        if (!TryGetCharacter(gameObject, out var who) || !TryFindTarget(target, out var foe) || !who.Character.HasWeapon || !who.CheckVisibility(foe))
            return false;
        var hand = who.Character.TakeHand(slot);
        try
        {
            var distance = (int)CharacterComponent.GetTargetDistance(who.Position, foe.Position);
            var chance = who.Character.Weapon?.GetChance(who.Character, shotmode, distance, foe.Character.Stats.ArmorClass) ?? 0;
            // The cap comes before the comparison, so a min_cth of 100 is never met: even a chance
            // of 120 counts as 99. A missing weapon counts as 0.
            return Math.Clamp(chance, 0, MostChance) >= min_cth;
        }
        finally
        {
            who.Character.MainItemIndex = hand;
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("target", ref target, always: true);
        keys.Number("min_cth", ref min_cth, missing: 0);
        keys.Choice("slot", ref slot, required: true);
        keys.Choice("shotmode", ref shotmode, required: true);
    }
}
