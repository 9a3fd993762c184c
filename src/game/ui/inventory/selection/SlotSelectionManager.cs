namespace Zelk;

/// <summary>
/// Knows which cell a gamepad has selected. Screens tell it their groups of cells from left to right; after an action
/// it selects the cell that is now where the old one was.
/// </summary>
public sealed partial class SlotSelectionManager
{
    readonly List<SlotContainer> allSlots = [];

    // Where the cell of the last action was.
    int actionContainerIdx = -1;
    int actionItemIdx = -1;
    InventorySlot? lastSlot;

    public void Clear()
    {
        allSlots.Clear();
        (actionContainerIdx, actionItemIdx, lastSlot) = (-1, -1, null);
    }

    public void AddLeft(BackpackHUD hud) => allSlots.Add(new SlotContainer([], hud));

    public void AddLeft(InventorySlot slot) => allSlots.Add(new SlotContainer([slot], null));

    public void AddLeft(List<InventorySlot> slots) => allSlots.Add(new SlotContainer([.. slots], null));

    public void SelectFirstItem(bool scroll)
    {
        Deselect(GetSelected());
        var container = allSlots.Find(x => x.GetSlots().Count > 0);
        if (container is null)
            return;
        container.Select(0);
        if (scroll && container.slotHolder != null)
            container.slotHolder.SelectOnStart();
    }

    public void SelectFirstItem(BackpackHUD backpack)
    {
        var container = allSlots.Find(x => x.slotHolder == backpack);
        Deselect(GetSelected());
        if (container is null || container.GetSlots().Count == 0)
        {
            SelectFirstItem(true);
            return;
        }
        container.Select(0);
        backpack.Select(0);
        backpack.SelectOnStart();
    }

    /// <summary>Something is about to happen to the item in a cell.</summary>
    public void Preaction(InventorySlot slot)
    {
        lastSlot = slot;
        actionContainerIdx = FindContainer(slot);
        actionItemIdx = actionContainerIdx < 0 ? -1 : allSlots[actionContainerIdx].GetSlots().IndexOf(slot);
    }

    public void SelectionAfterAction()
    {
        if (actionContainerIdx < 0 || actionItemIdx < 0)
            return;
        Deselect(lastSlot == null ? GetSelected() : lastSlot);
        lastSlot = null;
        var container = allSlots[actionContainerIdx];
        var count = container.GetSlots().Count;
        if (count == 0)
            SelectFirstItem(true);
        else
            container.Select(Math.Min(actionItemIdx, count - 1));
    }

    public InventorySlot? GetSelected()
    {
        foreach (var container in allSlots)
            foreach (var slot in container.GetSlotsWithEmpty())
                if (slot != null && slot.IsSelected())
                    return slot;
        return null;
    }

    public int FindContainer(InventorySlot slot) => allSlots.FindIndex(x => x.GetSlots().Contains(slot));

    /// <summary>Only one grid at a time has a chosen cell.</summary>
    public void DeselectAllExceptOne(InventorySlot slot, BackpackHUD backpack)
    {
        foreach (var container in allSlots)
            if (container.slotHolder != null && container.slotHolder != backpack)
                container.slotHolder.DeselectCurrent();
    }

    static void Deselect(InventorySlot? slot)
    {
        if (slot != null)
            slot.Deselect();
    }
}
