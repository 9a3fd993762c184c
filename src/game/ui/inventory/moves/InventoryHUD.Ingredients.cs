/*
 * Routes drops on the four ingredient cells into the common move between cells, always with the
 * whole stack. Each goes through OnDropIngredientItem, which tells the crafting logic before and
 * after.
 */
namespace Zelk;

public sealed partial class InventoryHUD
{
    public void OnDropIngredient1Item(InventorySlot slot) => OnDropIngredientItem(Ingredient1.Cell!, slot);

    public void OnDropIngredient2Item(InventorySlot slot) => OnDropIngredientItem(Ingredient2.Cell!, slot);

    public void OnDropIngredient3Item(InventorySlot slot) => OnDropIngredientItem(Ingredient3.Cell!, slot);

    public void OnDropIngredient4Item(InventorySlot slot) => OnDropIngredientItem(Ingredient4.Cell!, slot);

    public void OnDropIngredientItem(InventorySlot to, InventorySlot from)
    {
        CraftLogic.OnCraftChangeStart(this);
        DoDropSlotItem(to, from, true);
        // Runs even when DoDropSlotItem returns early without moving anything, so each start gets
        // its stop.
        CraftLogic.OnCraftChangeStop(this);
    }

    /// <summary>Only crafting puts something there.</summary>
    public void OnDropCraftItem(InventorySlot slot)
    {
    }
}
