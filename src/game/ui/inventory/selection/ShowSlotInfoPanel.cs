namespace Zelk;

/// <summary>Tells about the item of a cell while this is pressed.</summary>
public sealed class ShowSlotInfoPanel : Component, IPointerDown, IPointerUp
{
    InventorySlot _inventorySlot = null!;

    public void OnPointerDown(PointerEvent e) => Game.World.HUD.ShowItemSlotInfo(_inventorySlot, 0, 0, 0);

    public void OnPointerUp(PointerEvent e) => Game.World.HUD.HideItemSlotInfo();
}
