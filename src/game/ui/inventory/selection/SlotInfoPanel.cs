namespace Zelk;

/// <summary>Tells about the item of a cell in a narrow panel while this is pressed.</summary>
public sealed class SlotInfoPanel : Component, IPointerDown, IPointerUp
{
    const int Aside = -10;

    InventorySlot _inventorySlot = null!;
    ItemInfoHUD _itemInfo = null!;

    public void OnPointerDown(PointerEvent e)
    {
        Game.World.HUD.ShowItemSlotInfo(_inventorySlot, Aside, 0, 0);
        _itemInfo.ChangeWidth(true);
    }

    public void OnPointerUp(PointerEvent e)
    {
        Game.World.HUD.HideItemSlotInfo();
        _itemInfo.ChangeWidth(false);
    }
}
