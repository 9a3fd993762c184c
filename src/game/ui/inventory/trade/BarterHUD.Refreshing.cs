/*
 * Fills the four grids from the inventories behind them, and sorts and filters what they show.
 * ShowBackpackWithCost builds a grid anew and lets the current state price its slots; the sorting
 * methods reorder an inventory first and then refill its grid that way. Invalidate only refreshes
 * weights and grids, without refilling them.
 */
namespace Zelk;

public sealed partial class BarterHUD
{
    public void Invalidate()
    {
        if (!IsShown)
            return;
        _leftInventory?.InvalidateWeight();
        _leftTradeInventory?.InvalidateWeight();
        _rightTradeInventory?.InvalidateWeight();
        _rightInventory?.InvalidateWeight();
        foreach (var backpack in Backpacks)
            backpack.Invalidate();
    }

    public void InvalidateWieght()
    {
        foreach (var backpack in Backpacks)
            backpack.InvalidateWeight(false);
    }

    public void ShowBackpackWithCost(BackpackHUD backpack, Inventory inventory)
    {
        backpack.Clear();
        // Slots are added in the order of the inventory, so any sorting has to be done before. In
        // pocket mode the pricing does nothing.
        foreach (var item in inventory.GetItems())
            State?.invalidateCostSlot(backpack.AddSlot(item), _data);
        // Filters are applied once all slots are there, as the grid has just been emptied and
        // refilled.
        backpack.ApplyFilters();
        backpack.ScrollToStart();
    }

    /// <param name="mode">Below 0 shows all kinds again. The heaviest always come first.</param>
    public void SortLeft(int mode)
    {
        if (!IsShown)
            return;
        SortByWeight(LeftBackpack, _leftInventory!);
        if (mode < 0)
        {
            LeftBackpack.ResetFilters();
            return;
        }
        State?.invalidateCost(_data, this);
        FilterItems(LeftBackpack, mode);
    }

    public void ResetLeft() => SortLeft(-1);

    public void SortRight(int mode)
    {
        if (!IsShown)
            return;
        SortByWeight(RightBackpack, _rightInventory!);
        State?.invalidateCost(_data, this);
        FilterItems(RightBackpack, mode);
    }

    /// <summary>Switches a kind of items on or off.</summary>
    /// <returns>Whether it is on now.</returns>
    public bool FilterItems(BackpackHUD backpack, int kind)
    {
        // The number is read as a SortMode, but only its type name is used, as the key of the
        // filter.
        var typeName = Inventory.GetSortTypeName((Inventory.SortMode)kind);
        backpack.FilterItemsByTypeName(typeName);
        return backpack.HasFilter(typeName);
    }

    public void ResetItemsFilters(BackpackHUD backpack) => backpack.ResetFilters();

    /// <summary>A selection in one grid ends those in the others.</summary>
    public void OnBackpackItemSelection(InventorySlot slot, BackpackHUD backpack) => Game.World.slotSelector.DeselectAllExceptOne(slot, backpack);

    /// <summary>
    /// All four inventories must be set by now, the two tables included.
    /// </summary>
    void ShowAll()
    {
        ShowBackpackWithCost(LeftBackpack, _leftInventory!);
        ShowBackpackWithCost(LeftTradeBackpack, _leftTradeInventory!);
        ShowBackpackWithCost(RightTradeBackpack, _rightTradeInventory!);
        ShowBackpackWithCost(RightBackpack, _rightInventory!);
    }

    void SortByWeight(BackpackHUD backpack, Inventory inventory)
    {
        // This reorders the inventory itself, not just its view, so the order outlasts the grid.
        inventory.Sort(Inventory.SortMode.Weight);
        ShowBackpackWithCost(backpack, inventory);
        Game.World.slotSelector.SelectFirstItem(false);
    }
}
