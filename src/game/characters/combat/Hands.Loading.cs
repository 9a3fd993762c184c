/*
 * Reloads the weapon in hand and frees it when it is jammed. Both ways check everything that can
 * fail before they change anything, then share Handle, which stops the character, takes the action
 * points and starts the movement. Rounds move between the Ammo in the weapon and the one FindAmmo
 * picks from the pockets.
 */
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>Loads the weapon and clears it.</summary>
sealed partial class Hands
{
    public FixJamResult FixJam()
    {
        // With no weapon there is nothing to clear, and that counts as done.
        if (owner.Character.Weapon is not { Prototype: var proto } weapon || proto == null)
            return FixJamResult.Done;
        var cost = proto.GetMode(ShotMode.Jam).AP;
        if (owner.Character.AP < cost)
            return FixJamResult.OutOfActionPoints;
        Handle(weapon, cost);
        return FixJamResult.Done;
    }

    public ReloadResult Reload(bool forceAP)
    {
        var character = owner.Character;
        if (character.Weapon is not { Prototype: var proto } weapon || proto == null || !proto.Ammo.IsValid() || weapon.Ammo.Count == proto.AmmoCapacity)
            return ReloadResult.Already;
        var cost = proto.GetAPCost(character, ShotMode.Reload);
        if (character.AP < cost && !forceAP)
            return ReloadResult.OutOfActionPoints;
        if (FindAmmo(weapon) is not { } found)
            return ReloadResult.OutOfAmmo;
        // Must come before the free space is measured, since a change of cartridges starts again
        // from 0. It also gives a weapon without any cartridges its first kind.
        if (found.Prototype != weapon.Ammo.Prototype)
            Unload(weapon, found);
        Handle(weapon, cost);
        // With room for 10 and 4 loaded, a stack of 20 gives 6 and keeps 14. A stack of 3 is used
        // up and leaves the inventory.
        var taken = Math.Min(found.Count, proto.AmmoCapacity - weapon.Ammo.Count);
        weapon.Ammo.Count += taken;
        if (taken < found.Count)
            found.Count -= taken;
        else
            character.RemoveItem(found);
        UpdateVisual();
        character.Inventory.InvalidateWeight();
        return ReloadResult.Done;
    }

    public Ammo? FindAmmo(Weapon weapon)
    {
        var wanted = weapon.Prototype == null ? null : weapon.Prototype.Ammo.Get();
        if (wanted == null)
            return null;
        // The last stack of the loaded kind wins. Failing that, the first stack whose Type matches
        // the weapon's own ammunition is taken.
        var carried = owner.Character.FindItemByType<Ammo>();
        return Array.FindLast(carried, x => x.Count > 0 && x.Prototype != null && x.Prototype == weapon.Ammo.Prototype)
            ?? Array.Find(carried, x => x.Count > 0 && x.Prototype.Exists(out var proto) && proto.Type == wanted.Type);
    }

    /// <summary>Other cartridges than before: the old ones go back into the pocket.</summary>
    void Unload(Weapon weapon, Ammo next)
    {
        if (weapon.Ammo.Prototype != null && weapon.Ammo.Count > 0)
            owner.Character.Inventory.Add(weapon.Ammo, false);
        // A fresh object, so that loading does not write to the one just handed to the inventory.
        weapon.Ammo = new Ammo { Prototype = next.Prototype, Count = 0 };
    }

    void Handle(Weapon weapon, int cost)
    {
        owner.Stop(false);
        // Reloading comes through here too, so it also clears a jam.
        weapon.jam = false;
        // Stops at 0: a forced reload that costs 5 with 3 points left takes those 3.
        owner.Character.AP = Math.Max(0, owner.Character.AP - cost);
        owner.Motions.Occupy();
        owner.Motions.Trigger("Reload");
    }
}
