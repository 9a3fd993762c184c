/*
 * Chooses clothing, backpack and shield by cost and moves them between the inventory and the
 * places on the body. RegimentEquip runs the parts in order, and each swap goes through Change,
 * which takes the new piece out of the inventory and puts the worn one back. After a swap the
 * matching Invalidate method is called for the changed place.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>In percent, what a shield has to leave of the chance to hit.</summary>
    const int ChanceBehindShield = 50;

    /// <summary>The dearest first.</summary>
    public static int UniformSorter(Uniform a, Uniform b) => CostOf(b).CompareTo(CostOf(a));

    /// <summary>Puts on the best of what is worn and carried.</summary>
    public void CheckBestUniform(bool checkArmor, bool checkCap, bool checkBackpack, bool checkMask, bool checkShield)
    {
        var character = Character;
        // Worn things stand before carried ones and the sort is stable, so at equal cost the worn
        // one wins: with 300 worn and 300 carried nothing is changed.
        var all = new[] { character.Armor, character.Cap, character.Rucksack, character.Mask }.OfType<Uniform>()
            .Concat(character.Inventory.GetItems().OfType<Uniform>().Where(x => CanWear(x, checkShield)))
            .OrderBy(x => x, Comparer<Uniform>.Create(UniformSorter)).ToList();
        if (checkArmor && FindBetter(UniformType.Armor, character.Armor) is { } armor)
        {
            character.Armor = Change(character.Armor, armor);
            InvalidateArmor();
        }
        if (checkBackpack && FindBetter(UniformType.Backpack, character.Rucksack) is { } rucksack)
        {
            character.Rucksack = Change(character.Rucksack, rucksack);
            InvalidateRucksack();
            // Backpack and shield share the Rucksack place, so a new backpack concerns the shield
            // too.
            InvalidateShield(InvalidateShieldMode.Auto);
        }
        if (checkCap && FindBetter(UniformType.Cap, character.Cap) is { } cap)
        {
            character.Cap = Change(character.Cap, cap);
            InvalidateCap();
        }
        if (checkMask && FindBetter(UniformType.Mask, character.Mask) is { } mask)
        {
            character.Mask = Change(character.Mask, mask);
            InvalidateMask();
        }
        character.UpdateModifiers();

        // The list is sorted, so the first of a type is the dearest. Null means that there is none
        // or that it is worn already.
        Uniform? FindBetter(UniformType type, Uniform? worn) =>
            all.Find(x => x.Prototype.Exists(out var proto) && proto.UniformType == type) is { } best && best != worn ? best : null;
    }

    /// <summary>Takes a shield, unless it spoils the aim.</summary>
    public void CheckBestRucksackOrShield()
    {
        var character = Character;
        var shield = character.Inventory.GetItems().OfType<Uniform>().Where(IsShield).MaxBy(CostOf);
        if (shield is null)
            return;
        var before = character.Rucksack;
        // Only a trial: the chance is reckoned with the shield in its place, while the shield is
        // still in the inventory. At a chance of 50 or less, or without a weapon, the old thing
        // returns; at 51 the shield stays.
        character.Rucksack = shield;
        if (character.Weapon is not { } weapon || weapon.GetChance(character, ShotMode.Single, 0, EasyArmorClass) <= ChanceBehindShield)
        {
            character.Rucksack = before;
            return;
        }
        character.Rucksack = Change(before, shield);
        InvalidateRucksack();
        InvalidateShield(InvalidateShieldMode.Auto);
    }

    /// <summary>Equips the character with the best of the chosen kinds that it carries.</summary>
    public void RegimentEquip(bool armor, bool weapon, bool cap, bool backpack, bool mask, bool shield)
    {
        // Shields are kept out here and tried last, since their test needs the weapon that
        // CheckBestWeapon has put in the hand.
        CheckBestUniform(armor, cap, backpack, mask, false);
        if (weapon)
            CheckBestWeapon();
        if (shield)
            CheckBestRucksackOrShield();
    }

    public void DropAllItemsToInventory()
    {
        foreach (var item in Character.UpdateItems())
            if (item is not null)
                Character.Inventory.Add(item, false);
        Character.Reset();
    }

    /// <summary>
    /// Without a prototype the cost is 0, which sorts such a thing behind whatever costs more.
    /// </summary>
    static int CostOf(Uniform x) => x.Prototype.Exists(out var proto) ? proto.Cost : 0;

    static bool IsShield(Uniform x) => x.Prototype.Exists(out var proto) && proto.HasPerk(UniformPerk.Shield);

    /// <summary>
    /// Humans wear only what lacks the Pet perk, and others only what has it.
    /// </summary>
    bool CanWear(Uniform x, bool shieldToo) =>
        x.Prototype.Exists(out var proto) && (shieldToo || !IsShield(x)) && proto.HasPerk(UniformPerk.Pet) != IsHuman;

    /// <summary>
    /// Use the result, not next: from a stack of 3, two stay in the inventory and a clone with a
    /// count of 1 is worn.
    /// </summary>
    Uniform Change(Uniform? worn, Uniform next)
    {
        var taken = TakeOut(next, false);
        if (worn is not null)
            Character.Inventory.Add(worn, false);
        return taken;
    }
}
