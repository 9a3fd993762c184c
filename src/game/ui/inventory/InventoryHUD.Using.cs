namespace Zelk;

public sealed partial class InventoryHUD
{
    /// <summary>Adds what can be done with the item here.</summary>
    public void BeginItemMenu(ref ItemMenuHUD.MenuType menu, InventorySlot slot)
    {
    }

    public void EndItemMenu(ItemMenuHUD.MenuType menu, InventorySlot slot)
    {
    }

    public void OnDropConsumable(InventorySlot slot)
    {
    }
}
