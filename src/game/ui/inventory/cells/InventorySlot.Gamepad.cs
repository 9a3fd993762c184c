namespace Zelk;

public partial class InventorySlot
{
    static InventorySlot? _lastSelected;

    [NonSerialized]
    bool _isSelected;

    /// <summary>The cell that the gamepad selected last.</summary>
    public static InventorySlot? GetLastSelected() => _lastSelected;

    public bool IsSelected() => _isSelected;

    public void Select()
    {
        Game.World.HUD.HighlightSlotForItem(this);
        _isSelected = true;
        _lastSelected = this;
    }

    public void Deselect() => _isSelected = false;

    public void OnItemSelected() => ItemSelectionRequest?.Invoke(this);

    public void RequestDeselection() => ItemUnselectionRequest?.Invoke(this);

    public void SetScrollRect(ScrollView? scrollRect)
    {
        _scroll = scrollRect;
        if (_gestureHandler != null)
            _gestureHandler.SetScrollRect(scrollRect);
        if (_dragFixer != null)
            _dragFixer.SetScrollRect(scrollRect);
    }
}
