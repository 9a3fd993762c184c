namespace Zelk;

// Cartridges and fuel that are dropped on a weapon go into it.
public sealed partial class InventoryHUD
{
    /// <returns>Whether the drop was meant for the weapon, even if nothing went in.</returns>
    public bool TryReloadWeapon(InventorySlot ammoSlot, InventorySlot weaponSlot)
    {
        if (weaponSlot.Item is not Weapon { Prototype: var proto } weapon || proto == null)
            return false;
        if (ammoSlot.Item is Ammo { Prototype: var kind } && kind != null && proto.Ammo.IsValid())
        {
            if (IsSingle(weapon) && proto.Ammo.Get().Exists(out var made) && made.Type == kind.Type && LoadedIn(weapon) < proto.AmmoCapacity)
                Load(weapon, proto, ammoSlot);
            weaponSlot.InvalidateItemSlotInfo();
            return true;
        }
        if (!proto.HasPerk(WeaponPerk.Fuel) || ammoSlot.Item is not Consumable { Prototype: var fuel } || fuel == null || !fuel.HasPerk(ConsumableProto.ConsumablePerk.IsFuel))
            return false;
        if (Game.World.battle.InBattle)
            Game.World.HUD.Refuse("notification.consumable.cantuse.inbattle");
        else if (IsSingle(weapon) && weapon.Ammo.Count < proto.AmmoCapacity)
            Refuel(weapon, proto, ammoSlot, weaponSlot);
        return true;
    }

    public bool TryApplySlot(InventorySlot selectSlot, InventorySlot targetSlot) => TryReloadWeapon(selectSlot, targetSlot);

    /// <summary>One load in a stack would count for each weapon of it.</summary>
    static bool IsSingle(Weapon weapon) => weapon.Count == 1;

    /// <summary>Cartridges of no kind are none.</summary>
    static int LoadedIn(Weapon weapon) => weapon.Ammo.Prototype == null ? 0 : weapon.Ammo.Count;

    void Load(Weapon weapon, WeaponProto proto, InventorySlot ammoSlot)
    {
        Game.World.HUD.PlayRandomUISound(proto.GetMode(ShotMode.Reload).Sounds);
        var loaded = weapon.Ammo;
        var sameKind = loaded.Prototype == ammoSlot.Item!.Prototype;
        var left = sameKind ? loaded.Count : 0;
        var removed = sameKind ? 0 : LoadedIn(weapon);
        if (GetOneEntity(ammoSlot, proto.AmmoCapacity - left) is not Ammo taken)
            return;
        taken.Count += left;
        weapon.Ammo = taken;
        if (removed > 0)
            DropItemToBackpack(loaded);
    }

    /// <summary>One can fills the weapon, however much was left.</summary>
    void Refuel(Weapon weapon, WeaponProto proto, InventorySlot fuelSlot, InventorySlot weaponSlot)
    {
        if (GetOneEntity(fuelSlot, 1) is null)
            return;
        // Only fuel of a kind is saved.
        if (weapon.Ammo.Prototype == null && proto.Ammo.IsValid())
            weapon.Ammo.Prototype = proto.Ammo.Get();
        weapon.Ammo.Count = proto.AmmoCapacity;
        weaponSlot.InvalidateItemSlotInfo();
    }
}
