namespace Zelk;

/// <summary>The rules by which things are made of others.</summary>
public sealed class CraftLogic
{
    public enum CraftStatus
    {
        NONE,
        SUCCESS,
        FAILURE,
        NOT_ENOUGH_INGREDIENTS,
    }

    public event Action<Item?, CraftStatus> OnCraftDone = (_, _) => { };

    public void Init(InventoryHUD inventoryHud) => OnCraftDone(null, CraftStatus.NONE);

    public void LoadCrafts(InventoryHUD inventoryHud, bool forceLoad)
    {
    }

    public void InvalidateRecipes()
    {
    }

    public void Disable(InventoryHUD inventoryHud)
    {
    }

    public void Destroy(InventoryHUD inventoryHud)
    {
    }
}
