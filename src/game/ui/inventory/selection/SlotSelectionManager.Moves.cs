namespace Zelk;

// Up and down stay in a group and begin anew at its end; left and right go on to the next group that has an item. The
// game's own screens let a stick walk over all their controls; these moves are for add-ons that have nothing but cells.
public sealed partial class SlotSelectionManager
{
    public void SelectRight(InventorySlot slot)
    {
        var at = FindContainer(slot);
        if (at >= 0 && !allSlots[at].Right(slot))
            Enter(slot, allSlots.FindIndex(at + 1, x => x.HasSlot()));
    }

    public void SelectLeft(InventorySlot slot)
    {
        var at = FindContainer(slot);
        if (at >= 0 && !allSlots[at].Left(slot))
            Enter(slot, at == 0 ? -1 : allSlots.FindLastIndex(at - 1, x => x.HasSlot()));
    }

    public void SelectDown(InventorySlot slot)
    {
        if (FindContainer(slot) is >= 0 and var at)
            allSlots[at].Next(slot);
    }

    public void SelectUp(InventorySlot slot)
    {
        if (FindContainer(slot) is >= 0 and var at)
            allSlots[at].Prev(slot);
    }

    void Enter(InventorySlot from, int index)
    {
        if (index < 0)
            return;
        from.Deselect();
        var container = allSlots[index];
        var last = container.lastSelectedIdx;
        container.Select(last >= 0 && last < container.GetSlots().Count ? last : 0);
        if (container.slotHolder != null)
            container.slotHolder.Select(0);
    }
}
