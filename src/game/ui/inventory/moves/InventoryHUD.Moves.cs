/*
 * Answers the inventory screen's drop calls without moving an item or changing a cell. The
 * handlers for the person's cells, the ingredients and the crafted item do nothing, and those for
 * backpack and ground pass on to methods that do nothing either. The checks and the reload return
 * fixed or nearly fixed answers, so a caller can ask them without side effects.
 */
namespace Zelk;

// Where items go when they are dropped.
public sealed partial class InventoryHUD
{
    public void OnDropMainItem(InventorySlot slot)
    {
    }

    public void OnDropSecondItem(InventorySlot slot)
    {
    }

    public void OnDropRucksackItem(InventorySlot slot)
    {
    }

    public void OnDropArmorItem(InventorySlot slot)
    {
    }

    public void OnDropCapItem(InventorySlot slot)
    {
    }

    public void OnDropMaskItem(InventorySlot slot)
    {
    }

    public void OnDropIngredient1Item(InventorySlot slot)
    {
    }

    public void OnDropIngredient2Item(InventorySlot slot)
    {
    }

    public void OnDropIngredient3Item(InventorySlot slot)
    {
    }

    public void OnDropIngredient4Item(InventorySlot slot)
    {
    }

    public void OnDropCraftItem(InventorySlot slot)
    {
    }

    /// <summary>
    /// Passes false, the value for a drop that isn't forced through at once; DropToBackpack ignores
    /// it here.
    /// </summary>
    public void OnDropBackpack(InventorySlot slot) => DropToBackpack(slot, false);

    public void OnDropGround(InventorySlot slot) => DropToGround(slot, false);

    /// <summary>
    /// Goes by way of OnDropGround, so both names keep the same behaviour.
    /// </summary>
    public void DropOnGround(InventorySlot slot) => OnDropGround(slot);

    /// <summary>Moves the item of one cell onto another cell.</summary>
    /// <param name="all">The whole stack.</param>
    public void DoDropSlotItem(InventorySlot ownSlot, InventorySlot slot, bool all)
    {
    }

    public void SwapSlot(InventorySlot slotA, InventorySlot slotB)
    {
    }

    public void DropToBackpack(InventorySlot slot, bool prompt)
    {
    }

    public void DropToBackpackAll(InventorySlot slot)
    {
    }

    public void DropItemToBackpack(Item? item)
    {
    }

    public void DropToGround(InventorySlot slot, bool promt)
    {
    }

    public void DropToGroundAll(InventorySlot slot)
    {
    }

    public void DropItemToGround(Item? item)
    {
    }

    /// <summary>Gives an item to another party member, on whose tab it was dropped.</summary>
    public void OnTeammateTabItemDrop(InventorySlot slot, int characterIndex)
    {
    }

    public bool CheckWeaponFit(Item? item) => true;

    /// <summary>
    /// Only null is turned down; the type asked for plays no part.
    /// </summary>
    public bool CheckUniformFit(Uniform? uniform, UniformType uniformType) => uniform is not null;

    /// <summary>
    /// False tells the caller that the drop was not taken as a reload. TryApplySlot passes on the
    /// same answer.
    /// </summary>
    public bool TryReloadWeapon(InventorySlot ammoSlot, InventorySlot weaponSlot) => false;

    public bool TryApplySlot(InventorySlot selectSlot, InventorySlot targetSlot) => TryReloadWeapon(selectSlot, targetSlot);

    /// <summary>Takes pieces out of a cell.</summary>
    public Item? GetOneEntity(InventorySlot slot, int count) => null;
}
