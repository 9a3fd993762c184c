using System.Numerics;

namespace Zelk;

/// <summary>An item on its way from one cell to another. It stays where it was until it is dropped.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>Follows the pointer, above all screens.</summary>
    InventorySlot? _dragSlot;

    /// <summary>Keeps the pointer from everything else meanwhile.</summary>
    Graphic? _inputBlocker;

    [NonSerialized]
    readonly List<InventoryDropZone> _dropZones = [];

    public bool ItemDragging => _dragSlot != null && _dragSlot.SceneObject.Active;

    public void BeginItemDrag(InventorySlot slot)
    {
        PlayUISound(m_Sounds.m_PickItem);
        if (_dragSlot != null)
        {
            _dragSlot.SetupFrom(slot, slot.Location);
            _dragSlot.Position = new Vector3(Engine.Input.Pointer, 0);
            _dragSlot.SceneObject.SetActive(true);
        }
        BlockInput(true);
        HighlightSlotForItem(slot);
    }

    /// <summary>Drops the item on the first zone under the pointer; false when there is none.</summary>
    public bool EndItemDrag(InventorySlot slot)
    {
        PlayUISound(m_Sounds.m_PutItem);
        HideDraggedItem();
        var zone = FindDropZone(Engine.Input.Pointer);
        if (zone != null)
            zone.Drop(slot);
        StopHighlightSlot();
        return zone != null;
    }

    void HideDraggedItem()
    {
        if (_dragSlot != null)
            _dragSlot.SceneObject.SetActive(false);
        BlockInput(false);
    }

    /// <summary>The copy is drawn above the blocker, and the blocker above all else.</summary>
    void BlockInput(bool blocks)
    {
        if (_inputBlocker == null)
            return;
        _inputBlocker.Enabled = blocks;
        if (blocks && _dragSlot != null && _dragSlot.SceneObject.SiblingIndex is var above && _inputBlocker.SceneObject.SiblingIndex != above - 1)
            _inputBlocker.SceneObject.SiblingIndex = above;
    }

    InventoryDropZone? FindDropZone(Vector2 pointer)
    {
        _dropZones.Clear();
        SceneObject.CollectInChildren(_dropZones);
        return _dropZones.Find(x => RectNode.Of(x.SceneObject)!.ContainsScreenPoint(pointer));
    }

    void MoveDraggedItem()
    {
        if (ItemDragging)
            _dragSlot!.Position = new Vector3(Engine.Input.Pointer, 0);
    }
}
