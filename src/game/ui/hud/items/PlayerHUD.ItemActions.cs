/*
 * Carries out item commands that need no drag, by calling the drop handlers of Inventory and
 * Barter. The target follows from the slot's location and from which of the two windows is shown.
 * Each command is framed: BeginItemAction hides the item info and calls Selector.Preaction before
 * the move, and afterwards itemInfo.CanShow(true) and SelectionAfterAction close the frame. A new
 * command needs both halves, or the info stays hidden. DoObviousAction only chooses between
 * UseSlotItem and DoConsoleAction, which do their own framing.
 */
using static Zelk.InventorySlot.LocationType;

namespace Zelk;

/// <summary>What happens to an item without a drag: it goes where it fits best.</summary>
public sealed partial class PlayerHUD
{
    static SlotSelectionManager Selector => Game.World.slotSelector;

    public void DoConsoleAction(InventorySlot slot)
    {
        BeginItemAction(slot, silent: false);
        switch (slot.Location)
        {
            case Backpack:
                // The two windows are asked separately here, not as alternatives: each one that is
                // shown gets the slot.
                if (Inventory.IsShown)
                    PutToUse(slot);
                if (Barter.IsShown)
                    Barter.OnDropLeftTradeZone(slot);
                break;
            case InventorySlot.LocationType.Board:
                Zelk.Engine.Log.Error("Board item action!!!");
                break;
            case BackpackSecond:
                if (Inventory.IsShown)
                    Inventory.OnDropBackpack(slot);
                if (Barter.IsShown)
                    Barter.OnDropRightTradeZone(slot);
                break;
            case BackpackTrade:
                if (Barter.IsShown)
                    Barter.OnDropLeftZone(slot);
                break;
            case BackpackTradeSecond:
                if (Barter.IsShown)
                    Barter.OnDropRightZone(slot);
                break;
            // From any other location, such as a hand or a worn piece, the item goes back to the
            // backpack.
            default:
                if (Inventory.IsShown)
                    Inventory.OnDropBackpack(slot);
                break;
        }
        itemInfo.CanShow(true);
        Selector.SelectionAfterAction();
    }

    public void DoConsoleToGround(InventorySlot slot)
    {
        // Silence affects only the pick sound; the info is still hidden and the selector still
        // prepared.
        BeginItemAction(slot, silent: slot.Location == BackpackSecond);
        if (Barter.IsShown)
            Barter.OnDropLeftTradeZone(slot);
        if (Inventory.IsShown)
            Inventory.OnDropGround(slot);
        itemInfo.CanShow(true);
        Selector.SelectionAfterAction();
    }

    /// <param name="secondary">Into the second hand.</param>
    public void DoConsoleEquip(InventorySlot slot, bool secondary)
    {
        // Checked before BeginItemAction, so a refused call makes no sound and leaves info and
        // selection as they were.
        if (slot.Location != Backpack || !Inventory.IsShown || Inventory.IsCraftMode)
            return;
        BeginItemAction(slot, silent: false);
        Equip(slot, secondary);
        Selector.SelectionAfterAction();
        itemInfo.CanShow(true);
    }

    /// <summary>A double click: what can be used is used, all else goes where it fits.</summary>
    internal void DoObviousAction(InventorySlot slot)
    {
        if (slot.Location is not (Backpack or BackpackSecond))
            return;
        // The "or" belongs to the type pattern, so the backpack and craft mode conditions hold for
        // all three kinds. In craft mode a consumable therefore goes on to DoConsoleAction and
        // becomes an ingredient.
        if (slot.Location == Backpack && !Inventory.IsCraftMode && slot.Item is Consumable or Zelk.Memo or Explosive)
            UseSlotItem(slot);
        else
            DoConsoleAction(slot);
    }

    void BeginItemAction(InventorySlot slot, bool silent)
    {
        if (!silent)
            PlayUISound(m_Sounds.m_PickItem);
        itemInfo.CanShow(false);
        Selector.Preaction(slot);
    }

    void PutToUse(InventorySlot slot)
    {
        if (Inventory.IsCraftMode)
            PutIntoCraft(slot);
        else
            Equip(slot, Game.World.PlayerCharacter is var player && player != null && player.Character.MainItemIndex == 1);
    }

    /// <summary>The first free place, or the first one of all.</summary>
    void PutIntoCraft(InventorySlot slot)
    {
        // One handler runs per call. With places 1 and 2 taken the item goes to 3; with all four
        // taken it goes to 1.
        if (IsFree(Inventory.Ingredient1))
            Inventory.OnDropIngredient1Item(slot);
        else if (IsFree(Inventory.Ingredient2))
            Inventory.OnDropIngredient2Item(slot);
        else if (IsFree(Inventory.Ingredient3))
            Inventory.OnDropIngredient3Item(slot);
        else if (IsFree(Inventory.Ingredient4))
            Inventory.OnDropIngredient4Item(slot);
        else
            Inventory.OnDropIngredient1Item(slot);
    }

    void Equip(InventorySlot slot, bool secondary)
    {
        // Clothing ignores the choice of hand. A uniform without a prototype has no known type and
        // is treated like any other item, so it goes to a hand.
        if (slot.Item is Uniform { Prototype: var clothes } && clothes != null)
            Wear(slot, clothes.UniformType);
        else if (secondary)
            Inventory.OnDropSecondItem(slot);
        else
            Inventory.OnDropMainItem(slot);
    }

    void Wear(InventorySlot slot, UniformType type)
    {
        switch (type)
        {
            case UniformType.Cap: Inventory.OnDropCapItem(slot); break;
            case UniformType.Armor: Inventory.OnDropArmorItem(slot); break;
            case UniformType.Backpack: Inventory.OnDropRucksackItem(slot); break;
            case UniformType.Mask: Inventory.OnDropMaskItem(slot); break;
        }
    }

    /// <summary>
    /// A zone without a cell counts as taken, so PutIntoCraft passes over it.
    /// </summary>
    static bool IsFree(InventoryDropZone zone) => zone.Cell is var cell && cell != null && !cell.HasItem();
}
