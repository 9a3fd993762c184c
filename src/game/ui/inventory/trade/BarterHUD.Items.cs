/*
 * Links cells on the barter screen with the inventories behind them, and changes both together
 * when an item is unloaded, used up or taken off a table. The item menu first goes through the
 * current state, which can replace the menu or handle its end itself. A cell's location picks both
 * its grid and its inventory, so the two must stay in step.
 */
using static Zelk.InventorySlot;

namespace Zelk;

public sealed partial class BarterHUD
{
    public ItemMenuHUD.MenuType BeginItemMenu(ItemMenuHUD.MenuType menu, InventorySlot slot) => State?.onBeginItemMenu(menu, slot, _data, this) ?? menu;

    public void EndItemMenu(ItemMenuHUD.MenuType menu, InventorySlot slot)
    {
        // With no state this counts as done, so nothing is unloaded.
        var isDone = State?.onEndItemMenu(menu, slot, _data, this) ?? true;
        if (menu == ItemMenuHUD.MenuType.Unload && !isDone)
            UnloadAmmo(slot);
    }

    /// <summary>Puts a weapon's load beside it.</summary>
    public void UnloadAmmo(InventorySlot slot)
    {
        // The load itself goes to the grid, so the weapon is given a copy of it with a count of 0.
        if (slot.Item is Weapon { CanUnload: true, Ammo: var load } weapon && load.Clone() is Ammo empty)
        {
            Hud.PlayRandomUISound(Hud.m_Sounds.weaponUnload);
            empty.Count = 0;
            (weapon.Ammo, weapon.jam) = (empty, false);
            DropItemToBackpack(GetBackpackBySlot(slot), GetInventoryBySlot(slot)!, load);
            State?.invalidateCost(_data, this);
            State?.invalidateCostSlot(slot, _data);
        }
        Invalidate();
    }

    /// <summary>Where the thing in a cell lives; none for cells of other screens.</summary>
    public Inventory? GetInventoryBySlot(InventorySlot slot) => GetInventory(slot.Location);

    /// <summary>
    /// Gives null for a cell outside the four grids, so callers must pass one that lies in them.
    /// </summary>
    internal BackpackHUD GetBackpackBySlot(InventorySlot slot) => Array.Find(Backpacks, x => x.Location == slot.Location)!;

    /// <summary>Used up, it is gone from its side.</summary>
    internal void Discard(InventorySlot slot)
    {
        // The item is read from the cell, so this comes before the cell is removed.
        GetInventoryBySlot(slot)!.Remove(slot.Item!);
        GetBackpackBySlot(slot).RemoveSlot(slot);
    }

    /// <summary>False when no cell there has so many pieces.</summary>
    internal bool TakeFromTable(BackpackHUD table, Item taken)
    {
        var slot = table.FindItem(taken, null);
        if (slot == null || State is not { } state)
            return false;
        // With 5 pieces on the table and 2 taken, 3 stay in the cell; with 5 taken, the cell goes
        // as well.
        if (slot.Item!.Count > taken.Count)
        {
            slot.Item.Count -= taken.Count;
            state.invalidateCostSlot(slot, _data);
        }
        else
            Discard(slot);
        state.invalidateCost(_data, this);
        Invalidate();
        return true;
    }

    Inventory? GetInventory(LocationType location) => location switch
    {
        LocationType.Backpack => _leftInventory,
        LocationType.BackpackSecond => _rightInventory,
        LocationType.BackpackTrade => _leftTradeInventory,
        LocationType.BackpackTradeSecond => _rightTradeInventory,
        _ => null,
    };
}
