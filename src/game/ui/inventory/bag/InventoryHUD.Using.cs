/*
 * Carries out what the item menu and a drop on the portrait ask for. BeginItemMenu offers the
 * choices, EndItemMenu runs the chosen one, and Use picks the method by the item's type. Items in
 * hands or on the body lie in no inventory, so methods that consume or unload them call ApplySlots
 * to carry the change from the cells to the member.
 */
using static Zelk.InventorySlot;
using static Zelk.ItemMenuHUD;

namespace Zelk;

// What can be done with an item without moving it.
public sealed partial class InventoryHUD
{
    /// <summary>Adds what can be done with the item here.</summary>
    public void BeginItemMenu(ref MenuType menu, InventorySlot slot)
    {
        // What already lies on the ground can't be dropped again.
        if (slot.Location != LocationType.BackpackSecond)
            menu |= MenuType.Drop;
        // Clothes can be used only if they are worn goggles or have the switchable perk.
        if (IsWornGoggles(slot) || slot.Item is Consumable or Memo or Explosive || (slot.Item is Uniform { Prototype: var proto } && proto != null && proto.HasPerk(UniformPerk.Switchable)))
            menu |= MenuType.Use;
    }

    public void EndItemMenu(MenuType menu, InventorySlot slot)
    {
        // The menu may have been open for a while, so the cell is checked again before anything is
        // done to it.
        if (!StillHolds(slot))
            return;
        switch (menu)
        {
            case MenuType.Unload:
                UnloadAmmo(slot);
                break;
            case MenuType.Use:
                Use(slot);
                InvalidateInfo(false);
                break;
            case MenuType.Drop:
                OnDropGround(slot);
                break;
        }
    }

    /// <summary>Something was dropped on the member's portrait.</summary>
    public void OnDropConsumable(InventorySlot slot)
    {
        if (!StillHolds(slot))
            return;
        // A weapon dropped here is unloaded, not used, and UnloadAmmo refreshes the figures by
        // itself.
        if (slot.Item is Weapon)
            UnloadAmmo(slot);
        else if (slot.Item is Consumable or Memo or Explosive)
        {
            Use(slot);
            InvalidateInfo(false);
        }
    }

    public void UnloadAmmo(InventorySlot item)
    {
        // Anything but a weapon that can be unloaded skips this block and only gets the refresh
        // below.
        if (item.Item is Weapon { CanUnload: true, Ammo: var loaded } weapon)
        {
            Hud.PlayRandomUISound(Hud.m_Sounds.weaponUnload);
            // The weapon remembers what it shot.
            weapon.Ammo = new Ammo { Prototype = loaded.Prototype, Count = 0 };
            weapon.jam = false;
            // The rounds stay where the weapon is: on the ground for one lying there, otherwise in
            // the backpack.
            if (item.Location == LocationType.BackpackSecond)
                DropItemToGround(loaded);
            else
                DropItemToBackpack(loaded);
        }
        InvalidateInfo(false);
        // The weapon may be in a hand, and the member's slots have to be told of its new state.
        ApplySlots();
    }

    public void UseConsumable(InventorySlot slot)
    {
        var (panel, inventory) = (PanelOf(slot), InventoryOf(slot));
        // A cell for a hand or clothing belongs to no panel, so leftovers go to the backpack; the
        // inventory falls back to the member's own in the same way.
        panel = panel == null ? Backpack : panel;
        var helper = new UseConsumableHelper
        {
            OnRemoveItem = RemoveItem,
            OnAddToHUD = item => panel.AddSlot(item),
            OnInvalidateHUD = panel.Invalidate,
            _inventory = inventory ?? CurrentCharacter.Character.Inventory,
            _characterComponent = CurrentCharacter,
        };
        helper.UseConsumable(slot);
        helper.Reset();
        InvalidateInfo(false);
    }

    public void UseExplosive(InventorySlot slot)
    {
        var (panel, inventory) = (PanelOf(slot), InventoryOf(slot));
        // Only asks for the fuse here, handing over the same fallbacks as for consumables.
        FuseHelper.Ask(slot, inventory ?? CurrentCharacter.Character.Inventory, panel == null ? Backpack : panel);
    }

    public void UseMemo(InventorySlot slot)
    {
        if (slot.Item is not Memo memo)
            return;
        memo.Read();
        slot.Invalidate();
    }

    public void UseUniform(InventorySlot slot)
    {
        if (slot.Item is not Uniform uniform)
            return;
        // Tested first, since worn goggles are toggled through their own switch and their Enabled
        // flag is left alone here.
        if (IsWornGoggles(slot))
        {
            PNVSwitch!.Toggle();
            return;
        }
        uniform.Enabled = !uniform.Enabled;
        CurrentCharacter.InvalidateAllSlots(false);
    }

    /// <summary>They have a switch of their own, which a gamepad can't press.</summary>
    bool IsWornGoggles(InventorySlot slot) => slot == CapItem.Cell && PNVSwitch != null && PNVSwitch.IsActive;

    /// <summary>Takes one used piece out of a cell.</summary>
    public void RemoveItem(InventorySlot slot)
    {
        GetOneEntity(slot, 1);
        // No inventory means a worn or held item: the cell has changed, and the member must
        // follow. Otherwise refreshing the figures is enough.
        if (InventoryOf(slot) is null)
            ApplySlots();
        else
            InvalidateInfo(false);
    }

    void Use(InventorySlot slot)
    {
        // Other types, and an empty cell, match no case and nothing happens.
        switch (slot.Item)
        {
            case Consumable:
                UseConsumable(slot);
                break;
            case Explosive:
                UseExplosive(slot);
                break;
            case Memo:
                UseMemo(slot);
                break;
            case Uniform:
                UseUniform(slot);
                break;
        }
    }
}
