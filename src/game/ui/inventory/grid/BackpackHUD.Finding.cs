namespace Zelk;

public partial class BackpackHUD
{
    /// <summary>How many cells were seen at the last refresh.</summary>
    public int GetItemsCount() => _itemsCount;

    /// <summary>The cells that are seen, in their order.</summary>
    public List<InventorySlot> GetAllSlots()
    {
        var slots = SceneObject.GetAllInChildren<InventorySlot>();
        slots.RemoveAll(x => !x.Enabled);
        return slots;
    }

    public InventorySlot? GetSlotByItem(Item item) => GetAllSlots().Find(x => ReferenceEquals(x.Item, item));

    public InventorySlot? GetSlotByName(string name) =>
        GetAllSlots().Find(x => (x.Item?.Prototype).Exists(out var proto) && proto.Name == name);

    /// <summary>A cell with at least as many pieces of the same kind.</summary>
    /// <param name="fraction">Whose they must be; none for anybody's.</param>
    public InventorySlot? FindItem(Item item, string? fraction) => GetAllSlots().Find(x =>
        x.Item is { } found && found.Prototype == item.Prototype && found.Count >= item.Count && (fraction is null || found.fraction == fraction));

    public bool HasItem(Item item, string? fraction) => FindItem(item, fraction) != null;

    /// <summary>Removes the cell alone; the inventory keeps what it has.</summary>
    public bool RemoveItem(Item item, string? fraction)
    {
        var slot = FindItem(item, fraction);
        if (slot == null)
            return false;
        slot.SceneObject.Destroy();
        return true;
    }
}
