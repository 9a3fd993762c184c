namespace Zelk;

/// <summary>Tells about the chosen item, below its cell.</summary>
public sealed class MobileInventoryItemHUD : Component
{
    [NonSerialized]
    InventorySlot? _slot;

    public void Show(InventorySlot slot) => _slot = slot;
}
