namespace Zelk;

/// <summary>Tells about an item beside its cell.</summary>
sealed partial class ItemInHand
{
    /// <summary>The cell whose item is being told about until the pointer leaves it.</summary>
    InventorySlot? _infoSource;

    Item? _infoItem;

    /// <summary>Of all its pieces, when it was told of.</summary>
    int infoWeight;

    /// <param name="duration">Seconds; 0 until it is hidden.</param>
    public void ShowItemSlotInfo(InventorySlot slot, int offsetX, int offsetY, float duration)
    {
        if (duration == 0)
            (_infoSource, _infoItem, infoWeight) = (slot, slot.Item, slot.Item?.TotalWeight ?? 0);
        ShowItemInfo(slot, slot.Item, offsetX, offsetY, duration);
    }

    public void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY) => ShowItemInfo(component, item, offsetX, offsetY, 0);

    public void HideItemSlotInfo()
    {
        (_infoSource, _infoItem) = (null, null);
        hud.itemInfo.Hide();
    }

    void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY, float duration)
    {
        if ((item?.Prototype).Exists(out var proto))
            hud.itemInfo.ShowInfo(component, proto.Caption, ItemTexts.GetItemDesc(item!), proto.Weight, item!.TotalWeight, offsetX, offsetY, duration);
    }

    /// <summary>Whoever has read about an item may have used it up, or closed the screen.</summary>
    void FollowItemInfo()
    {
        if (_infoItem is null)
            return;
        if (_infoSource == null || !_infoSource.IsActive || !_infoSource.HasItem())
            HideItemSlotInfo();
        else if (!ReferenceEquals(_infoSource.Item, _infoItem) || _infoItem.TotalWeight != infoWeight)
            ShowItemSlotInfo(_infoSource, 0, 0, 0);
    }
}
