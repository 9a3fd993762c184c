/*
 * Sorts the two item lists by weight and narrows them to a kind. Sorting changes the inventory
 * itself, so the panel is shown again afterwards, and the filter is applied last to the fresh
 * list.
 */
using static Zelk.Inventory;

namespace Zelk;

// The buttons above the lists: the heaviest first, and only some kinds.
public sealed partial class InventoryHUD
{
    public void Sort(int mode)
    {
        SortBackpack();
        FilterItems(Backpack, mode);
    }

    public void ResetSort()
    {
        SortBackpack();
        Backpack.ResetFilters();
        foreach (var lamp in SceneObject.GetAllInChildren<SortButton>())
            lamp.ResetToDefault();
    }

    public void SortRight(int mode)
    {
        // Without a pile there is nothing to sort.
        if (Pile.Goods is not { } ground)
            return;
        ground.Sort(SortMode.Weight);
        Ground.Show(ground);
        Game.World.slotSelector.SelectFirstItem(false);
        FilterItems(Ground, mode);
    }

    /// <returns>Whether the list is narrowed to this kind now.</returns>
    public static bool FilterItems(BackpackHUD backpack, int kind)
    {
        var name = GetSortTypeName((SortMode)kind);
        backpack.FilterItemsByTypeName(name);
        // Read back from the panel, so the caller learns the state that really resulted.
        return backpack.HasFilter(name);
    }

    void SortBackpack()
    {
        CurrentCharacter.Character.Inventory.Sort(SortMode.Weight);
        InvalidateBackpack();
        Game.World.slotSelector.SelectFirstItem(false);
    }
}
