/*
 * Fills the itemInfo panel with an item's caption, description and weights beside a given
 * component; both public ways to show it end in the private ShowItemInfo.
 */
namespace Zelk;

/// <summary>Tells about an item beside its cell.</summary>
public sealed partial class PlayerHUD
{
    /// <param name="duration">Seconds; 0 until it is hidden.</param>
    public void ShowItemSlotInfo(InventorySlot slot, int offsetX, int offsetY, float duration) =>
        ShowItemInfo(slot, slot.Item, offsetX, offsetY, duration);

    public void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY) => ShowItemInfo(component, item, offsetX, offsetY, 0);

    public void HideItemSlotInfo() => itemInfo.Hide();

    void ShowItemInfo(Component component, Item? item, int offsetX, int offsetY, float duration)
    {
        // A null item gives a null prototype, so this one test covers both and allows the "item!"
        // below. In either case nothing is shown, and a panel already open isn't closed.
        if (item?.Prototype is var proto && proto != null)
            itemInfo.ShowInfo(component, proto.Caption, GetItemDesc(item!), proto.Weight, item!.TotalWeight, offsetX, offsetY, duration);
    }
}
