/*
 * Clears jams and reloads the weapon in hand for action points. Both public methods make their
 * checks before they change anything, then meet in HandleWeapon, which stops the walk, clears the
 * jam, takes the cost and starts the animation. ReloadWeapon gets its cartridges from FindAmmo and
 * calls Unload when their kind differs from what is loaded.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Clears a weapon that is stuck.</summary>
    public FixJamResult FixJamWeapon()
    {
        if (Character.Weapon is not { Prototype: var proto } weapon || proto == null)
            return FixJamResult.Done;
        var cost = proto.GetMode(ShotMode.Jam).AP;
        if (Character.AP < cost)
            return FixJamResult.OutOfActionPoints;
        HandleWeapon(weapon, cost);
        return FixJamResult.Done;
    }

    /// <summary>Loads what the pockets hold for the weapon. Forced, it may cost more action points than there are.</summary>
    public ReloadResult ReloadWeapon(bool forceAP)
    {
        var character = Character;
        if (character.Weapon is not { Prototype: var proto } weapon || proto == null || !proto.Ammo.IsValid() || weapon.Ammo.Count == proto.AmmoCapacity)
            return ReloadResult.Already;
        var cost = proto.GetAPCost(character, ShotMode.Reload);
        if (character.AP < cost && !forceAP)
            return ReloadResult.OutOfActionPoints;
        if (FindAmmo(weapon) is not { } found)
            return ReloadResult.OutOfAmmo;
        // Has to come before the room is reckoned below, because Unload leaves the weapon with a
        // count of 0.
        if (found.Prototype != weapon.Ammo.Prototype)
            Unload(weapon, found);
        HandleWeapon(weapon, cost);
        // With room for 30, 12 loaded and 50 found, 18 are taken and 32 stay in the pocket.
        var taken = Math.Min(found.Count, proto.AmmoCapacity - weapon.Ammo.Count);
        weapon.Ammo.Count += taken;
        if (taken < found.Count)
            found.Count -= taken;
        else
            character.RemoveItem(found);
        UpdateWeaponVisual();
        character.Inventory.InvalidateWeight();
        return ReloadResult.Done;
    }

    /// <summary>More of what is loaded now, or else anything that fits.</summary>
    public Ammo? FindAmmo(Weapon weapon)
    {
        var wanted = weapon.Prototype == null ? null : weapon.Prototype.Ammo.Get();
        if (wanted == null)
            return null;
        var carried = Character.FindItemByType<Ammo>();
        // The null test keeps a weapon with no loaded prototype from matching ammo that has none
        // either. The fallback compares only the type, so it may bring another prototype.
        return Array.FindLast(carried, x => x.Count > 0 && x.Prototype != null && x.Prototype == weapon.Ammo.Prototype)
            ?? Array.Find(carried, x => x.Count > 0 && x.Prototype is var proto && proto != null && proto.Type == wanted.Type);
    }

    /// <summary>Other cartridges than before: the old ones go back into the pocket.</summary>
    void Unload(Weapon weapon, Ammo next)
    {
        if (weapon.Ammo.Prototype != null && weapon.Ammo.Count > 0)
            Character.Inventory.Add(weapon.Ammo, false);
        // A new object, because the old one may lie in the inventory now and must keep its own
        // prototype and count.
        weapon.Ammo = new Ammo { Prototype = next.Prototype, Count = 0 };
    }

    void HandleWeapon(Weapon weapon, int cost)
    {
        Stop(false);
        weapon.jam = false;
        // A forced reload that costs 5 with 2 points left ends at 0, not at -3.
        Character.AP = Math.Max(0, Character.AP - cost);
        WaitAnimation();
        SetAnimTrigger("Reload");
    }
}
