namespace Zelk;

/// <summary>Items can be dropped here. A disabled zone still swallows them, and nothing happens.</summary>
public sealed class InventoryDropZone : Component
{
    [field: NonSerialized]
    public Action<InventorySlot>? OnDrop { get; set; }

    /// <summary>The cell that the zone lies on; none for an area.</summary>
    public InventorySlot? Cell => Get<InventorySlot>();

    public void Drop(InventorySlot slot)
    {
        if (Enabled)
            OnDrop?.Invoke(slot);
    }
}
