/*
 * Carries items between a side's grid and its table. A drop goes through Drop, which checks where
 * the cell is, to DropToBackpack, which asks the state and perhaps the player, then to MovedItem,
 * which takes the pieces out, and DropItemToBackpack, which puts them in. The player's answer
 * comes through a callback, so MovedItem checks again that the item and both inventories are still
 * there. Putting an item down can close the screen, so IsShown is tested after such steps.
 */
using static Zelk.InventorySlot;

namespace Zelk;

// A thing moves only between a side's own grid and its table.
public sealed partial class BarterHUD
{
    public void OnDropLeftZone(InventorySlot slot) => OnDropLeftZone(slot, 0, true);

    public void OnDropLeftTradeZone(InventorySlot slot) => OnDropLeftTradeZone(slot, 0, true);

    public void OnDropRightZone(InventorySlot slot) => OnDropRightZone(slot, 0, true);

    public void OnDropRightTradeZone(InventorySlot slot) => OnDropRightTradeZone(slot, 0, true);

    /// <summary>Always asks how many pieces of a stack come back.</summary>
    public void OnDropLeftZone(InventorySlot slot, int count, bool showDialog) =>
        Drop(slot, LeftBackpack, LeftTradeBackpack, DropLocation.LeftTradeBackpack, true);

    public void OnDropLeftTradeZone(InventorySlot slot, int count, bool showDialog) =>
        Drop(slot, LeftTradeBackpack, LeftBackpack, DropLocation.LeftBackpack, showDialog, count);

    public void OnDropRightZone(InventorySlot slot, int count, bool showDialog) =>
        Drop(slot, RightBackpack, RightTradeBackpack, DropLocation.RightTradeBackpack, showDialog, count);

    public void OnDropRightTradeZone(InventorySlot slot, int count, bool showDialog) =>
        Drop(slot, RightTradeBackpack, RightBackpack, DropLocation.RightBackpack, showDialog, count);

    public void BeginItemDrag(InventorySlot slot)
    {
    }

    public void OnDropTab(InventorySlot slot)
    {
    }

    /// <summary>Moves a thing, after all who may mind were asked, and the player how many pieces.</summary>
    /// <param name="count">Pieces to move where the player is not asked; 0 for all.</param>
    public void DropToBackpack(BackpackHUD backpack, BackpackHUD fromBackpack, Inventory toInventory, Inventory fromInventory, InventorySlot slot, DropLocation location, int count, bool showDialog)
    {
        if (State is not { } state || slot.Item is not { Count: > 0 } item || slot.Location == backpack.Location)
            return;
        // Weight matters only on the way into the left side's own grid; its table takes anything.
        if (backpack.Location == LocationType.Backpack && CheckTeammateOverweight(item))
            return;
        // Kept for the callback, so that the move uses the data it was asked under even if _data
        // is replaced meanwhile.
        var data = _data;
        if (!state.onDropToBackpack(slot, backpack, data, this))
            return;
        if (!showDialog)
        {
            // A count above the stack's size also moves the whole stack, as MovedItem compares
            // with >=.
            Move(count == 0 ? item.Count : count);
            return;
        }
        var window = Hud.moveItem;
        window.Show(item, true, item.Count, Move, null);
        // Only money gets the price difference, which is read back from the two cost labels.
        if (window.IsShown && item.Prototype == Game.World.m_MoneyProto)
            window.SetPriceDifference(ReadCost(LeftCostText), ReadCost(RightCostText), location);

        void Move(int pieces)
        {
            MovedItem(backpack, fromBackpack, toInventory, fromInventory, slot, pieces, state, data);
            if (!IsShown)
                return;
            Invalidate();
            AfterMove(state.kind);
        }
    }

    /// <summary>Moves so many pieces, or none when the thing has gone from there since the player was asked.</summary>
    public void MovedItem(BackpackHUD backpack, BackpackHUD fromBackpack, Inventory toInventory, Inventory fromInventory, InventorySlot slot, int count, BarterPocketState state, BarterPocketData data)
    {
        // The very same object must still be in the source; another item of its kind won't do.
        if (slot == null || slot.Item is not { } item || count <= 0 || !IsOpen(toInventory) || !IsOpen(fromInventory) || !fromInventory.ContainsByRef(item))
            return;
        if (count >= item.Count)
        {
            // Taken out before it is put in, so the item is never in two inventories at once.
            fromInventory.Remove(item);
            DropItemToBackpack(backpack, toInventory, item);
            // Tested again because the drop above may have closed the screen, which clears the
            // grids.
            if (slot != null)
                fromBackpack.RemoveSlot(slot);
            return;
        }
        // Nothing has been changed yet, so a failed copy leaves the stack whole.
        if (item.Clone() is not { } part)
            return;
        part.Count = count;
        // Moving 3 of 10 leaves 7 in the old cell, while the copy carries 3, so the total stays
        // the same.
        item.Count -= count;
        state.invalidateCostSlot(slot, data);
        DropItemToBackpack(backpack, toInventory, part);
    }

    /// <summary>Shows a thing in a grid and puts it into the inventory behind, onto a stack of its kind if it merges.</summary>
    public void DropItemToBackpack(BackpackHUD backpack, Inventory inventory, Item item)
    {
        if (State is not { } state)
            return;
        if (item.Collectable && inventory.FindSameCollectable(item) is { } stack)
        {
            // The stack takes over the count and the passed item is not added anywhere, so callers
            // should not go on using it.
            stack.Count += item.Count;
            if (backpack.GetSlotByItem(stack).Exists(out var shown))
                state.invalidateCostSlot(shown, _data);
            backpack.Invalidate();
        }
        else
        {
            // The cell is added before Give, since Give or the event may close the screen, and a
            // cell added after that would stay behind in a cleared grid.
            state.invalidateCostSlot(backpack.AddSlot(item), _data);
            Give(item, inventory);
            Game.World.gameEvents.OnTakeItem(inventory.OwnerName, item);
            if (!IsShown)
                return;
        }
        state.invalidateCost(_data, this);
        InvalidateWieght();
    }

    /// <summary>
    /// Takes the second word of the label as the number; a text of one word, or one that doesn't
    /// parse, gives 0.
    /// </summary>
    static float ReadCost(Label text)
    {
        var words = text.Text.Split(' ');
        return words.Length > 1 && float.TryParse(words[1], out var cost) ? cost : 0;
    }

    void Drop(InventorySlot slot, BackpackHUD to, BackpackHUD from, DropLocation location, bool showDialog, int count = 0)
    {
        // A cell from a grid other than the expected one is ignored, which keeps items from
        // crossing straight to the other side. While the screen is shown, both inventories exist.
        if (IsShown && slot.Location == from.Location)
            DropToBackpack(to, from, GetInventory(to.Location)!, GetInventory(from.Location)!, slot, location, count, showDialog);
    }

    /// <summary>One of the four that are on the screen now.</summary>
    bool IsOpen(Inventory inventory) =>
        IsShown && (inventory == _leftInventory || inventory == _rightInventory || inventory == _leftTradeInventory || inventory == _rightTradeInventory);

    void AfterMove(Mode mode)
    {
        if (mode == Mode.Pocket)
            ShowTakeAll(!_rightInventory!.IsEmpty);
        // Goods on either table are enough to turn the button from closing into swapping.
        var isLaidOut = LeftTradeBackpack.GetItemsCount() > 0 || RightTradeBackpack.GetItemsCount() > 0;
        SetTradeButtonText(!isLaidOut ? "commonbutton.close2" : mode == Mode.Pocket ? "commonbutton.done" : "bartermenu.trade");
    }
}
