namespace Zelk;

/// <summary>Tells about an item beside its cell.</summary>
public sealed partial class PlayerHUD
{
    public void ShowItemSlotInfo(InventorySlot slot, int offsetX, int offsetY, float duration)
    {
    }

    public void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY)
    {
    }

    public void HideItemSlotInfo()
    {
    }
}
