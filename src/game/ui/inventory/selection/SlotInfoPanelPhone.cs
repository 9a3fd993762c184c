namespace Zelk;

/// <summary>Tells about the item of a cell while a finger rests on it.</summary>
public sealed class SlotInfoPanelPhone : Component
{
    const float Seconds = 5;

    InventorySlot _inventorySlot = null!;

    public void ShowInfo() => Game.World.HUD.ShowItemSlotInfo(_inventorySlot, 0, 0, Seconds);

    public void HideInfo() => Game.World.HUD.HideItemSlotInfo();
}
