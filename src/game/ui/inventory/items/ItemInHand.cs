using System.Numerics;

namespace Zelk;

/// <summary>
/// What the player does with the items in the cells of all screens: drags them, reads about them, and opens their menus.
/// An item on its way from one cell to another stays where it was until it is dropped.
/// </summary>
sealed partial class ItemInHand(PlayerHUD hud)
{
    /// <summary>A copy that follows the pointer, above all screens.</summary>
    InventorySlot? _dragSlot;

    /// <summary>Keeps the pointer from everything else meanwhile.</summary>
    Graphic? _inputBlocker;

    readonly List<InventoryDropZone> _dropZones = [];

    /// <summary>Where the dragged item comes from.</summary>
    InventorySlot? _dragSource;

    bool _holdsItem;

    InventoryHUD Bag => hud.Inventory;

    BarterHUD Trade => hud.Barter;

    public bool IsDragging => _dragSlot != null && _dragSlot.SceneObject.Active;

    public void Link(InventorySlot? dragSlot, Graphic? inputBlocker) => (_dragSlot, _inputBlocker) = (dragSlot, inputBlocker);

    public void BeginItemDrag(InventorySlot slot)
    {
        hud.PlayUISound(hud.m_Sounds.m_PickItem);
        hud.itemInfo.CanShow(false);
        if (Bag.IsShown)
            Bag.BeginItemDrag(slot);
        if (Trade.IsShown)
            Trade.BeginItemDrag(slot);
        (_dragSource, _holdsItem) = (slot, true);
        if (_dragSlot != null)
        {
            _dragSlot.SetupFrom(slot, slot.Location);
            _dragSlot.SceneObject.SetActive(true);
            MoveDraggedItem();
        }
        SetInputBlocked(true);
        HighlightSlotForItem(slot);
    }

    /// <summary>Drops the item on the first zone under the pointer; false when there is none.</summary>
    public bool EndItemDrag(InventorySlot slot)
    {
        hud.PlayUISound(hud.m_Sounds.m_PutItem);
        Bag.EndItemDrag(slot);
        PutDownItem();
        var zone = FindDropZone(Engine.Input.Pointer);
        if (zone != null)
            zone.Drop(slot);
        return zone != null;
    }

    /// <summary>Takes the copy away. What was dragged has not left its place yet.</summary>
    void PutDownItem()
    {
        (_dragSource, _holdsItem) = (null, false);
        hud.itemInfo.CanShow(true);
        if (_dragSlot != null)
            _dragSlot.SceneObject.SetActive(false);
        SetInputBlocked(false);
        StopHighlightSlot();
        Bag.SetAvatarHighlight(false);
    }

    /// <summary>The blocker lies right below the copy, and so above all else.</summary>
    void SetInputBlocked(bool blocked)
    {
        if (_inputBlocker == null)
            return;
        _inputBlocker.Enabled = blocked;
        if (!blocked || _dragSlot == null)
            return;
        var (blocker, above) = (_inputBlocker.SceneObject, _dragSlot.SceneObject.SiblingIndex);
        if (blocker.SiblingIndex != above - 1)
            blocker.SiblingIndex = blocker.SiblingIndex < above ? above - 1 : above;
    }

    InventoryDropZone? FindDropZone(Vector2 pointer)
    {
        _dropZones.Clear();
        hud.SceneObject.CollectInChildren(_dropZones);
        return _dropZones.Find(x => RectNode.Of(x.SceneObject).Exists(out var rect) && rect.ContainsScreenPoint(pointer));
    }

    void MoveDraggedItem()
    {
        if (IsDragging)
            _dragSlot!.Position = new Vector3(Engine.Input.Pointer, 0);
    }

    /// <summary>Screens close and cells empty while the player holds an item or reads about it. What belonged to them goes too.</summary>
    public void Follow()
    {
        if (_holdsItem && (_dragSource == null || !_dragSource.IsDragged))
            PutDownItem();
        if (_showsItemMenu && (_menuSource == null || !_menuSource.HasMenuOpen))
            CloseItemMenu();
        FollowItemInfo();
        FollowTouch();
        MoveDraggedItem();
        FollowPad();
    }
}
