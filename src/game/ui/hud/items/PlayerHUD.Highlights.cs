namespace Zelk;

/// <summary>Marks the cells that an item fits.</summary>
public sealed partial class PlayerHUD
{
    [NonSerialized]
    readonly List<InventorySlot> _highlightSlot = [];

    public void HighlightSlotForItem(InventorySlot slot) => StopHighlightSlot();

    public void StopHighlightSlot()
    {
        foreach (var slot in _highlightSlot)
            if (slot != null)
                slot.DoHighlight(false);
        _highlightSlot.Clear();
    }
}
