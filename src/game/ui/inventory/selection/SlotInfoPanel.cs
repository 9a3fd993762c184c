namespace Zelk;

/// <summary>Tells about the item of a cell in a narrow panel while this is pressed.</summary>
public sealed class SlotInfoPanel : Component, IPointerDown, IPointerUp
{
    const int Aside = -10;

    InventorySlot _inventorySlot = null!;

    /// <summary>Without one it is that of the interface.</summary>
    ItemInfoHUD? _itemInfo;

    ItemInfoHUD Panel => _itemInfo == null ? Game.World.HUD.itemInfo : _itemInfo;

    public void OnPointerDown(PointerEvent e)
    {
        Game.World.HUD.ShowItemSlotInfo(_inventorySlot, Aside, 0, 0);
        Panel.ChangeWidth(true);
    }

    public void OnPointerUp(PointerEvent e)
    {
        Game.World.HUD.HideItemSlotInfo();
        Panel.ChangeWidth(false);
    }
}
