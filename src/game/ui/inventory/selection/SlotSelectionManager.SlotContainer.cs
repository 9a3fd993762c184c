/*
 * Steps a selection through one group of cells, either listed singly or supplied by a backpack
 * grid. A step finds the cell's index in GetSlots, works out the neighbour from the column count,
 * deselects the old cell and selects the new one. Right and Left return false at the edge of a
 * row, so the caller can go on to another group; Next and Prev wrap round inside this one.
 */
namespace Zelk;

public sealed partial class SlotSelectionManager
{
    /// <summary>A group of cells: a grid, or a few single ones.</summary>
    public sealed class SlotContainer(List<InventorySlot> slotList, BackpackHUD? slotHolder)
    {
        public readonly List<InventorySlot> slotList = slotList;
        public readonly BackpackHUD? slotHolder = slotHolder;
        /// <summary>
        /// Stays -1 until something is selected, and may be out of range once items have left, so
        /// compare it with GetSlots before use.
        /// </summary>
        public int lastSelectedIdx = -1;

        /// <summary>What can be selected; all numbers of cells count these.</summary>
        public List<InventorySlot> GetSlots()
        {
            if (slotList.Count == 0)
                return slotHolder == null ? [] : slotHolder.GetAllSlots();
            return slotList.FindAll(x => x != null && x.HasItem());
        }

        /// <summary>
        /// Counts empty cells too, so a selected cell that has lost its item can still be found.
        /// </summary>
        public List<InventorySlot> GetSlotsWithEmpty()
        {
            if (slotList.Count > 0)
                return slotList;
            return slotHolder == null ? [] : slotHolder.SceneObject.GetAllInChildren<InventorySlot>();
        }

        /// <summary>
        /// Listed cells form one column, so Right and Left fail at once and Next and Prev go cell
        /// by cell.
        /// </summary>
        public int GetColomnCount() => slotList.Count > 0 || slotHolder == null ? 1 : slotHolder.Column;

        public bool HasSlot() => GetSlots().Exists(x => x.HasItem());

        public void Select(int index)
        {
            GetSlots()[index].Select();
            lastSelectedIdx = index;
        }

        /// <returns>Whether there was another cell in the row.</returns>
        public bool Right(InventorySlot slot)
        {
            var (at, columns) = (GetSlots().IndexOf(slot), GetColomnCount());
            // With 4 columns, index 3 ends its row (3 % 4 = 3) and gives false.
            return at >= 0 && at % columns != columns - 1 && at + 1 < GetSlots().Count && Move(slot, at + 1);
        }

        public bool Left(InventorySlot slot)
        {
            var at = GetSlots().IndexOf(slot);
            return at > 0 && at % GetColomnCount() != 0 && Move(slot, at - 1);
        }

        /// <summary>A row down; below the last one the first follows.</summary>
        public void Next(InventorySlot slot)
        {
            var (slots, columns) = (GetSlots(), GetColomnCount());
            var at = slots.IndexOf(slot);
            if (at < 0)
                return;
            // With 10 cells in 4 columns, 5 goes to 9, but 7 would reach 11 and so returns to 3.
            var next = at + columns < slots.Count ? at + columns : at % columns;
            MoveAndScroll(slot, next < slots.Count ? next : 0);
        }

        public void Prev(InventorySlot slot)
        {
            var (slots, columns) = (GetSlots(), GetColomnCount());
            var at = slots.IndexOf(slot);
            // From the top row it goes to the very last cell, whatever the column: with 10 cells
            // in 4 columns, 2 leads to 9.
            if (at >= 0)
                MoveAndScroll(slot, at >= columns ? at - columns : slots.Count - 1);
        }

        bool Move(InventorySlot from, int to)
        {
            from.Deselect();
            Select(to);
            return true;
        }

        void MoveAndScroll(InventorySlot from, int to)
        {
            Move(from, to);
            if (slotHolder != null)
                slotHolder.Select(to);
        }
    }
}
