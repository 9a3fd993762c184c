/*
 * Carries out item actions that need no drag, by sending the slot to a drop handler of the bag or
 * the barter screen. The slot's location and the screens now shown decide which handler that is.
 * The three DoConsole methods open with BeginItemAction, which shuts off the info panel, and each
 * must end by allowing the panel again and calling SelectionAfterAction. DoObviousAction does
 * neither itself: it hands over to UseSlotItem or DoConsoleAction, which do their own selection
 * steps.
 */
using static Zelk.InventorySlot.LocationType;

namespace Zelk;

/// <summary>What happens to an item without a drag: it goes where it fits best.</summary>
sealed partial class ItemInHand
{
    static SlotSelectionManager Selector => Game.World.slotSelector;

    public void DoConsoleAction(InventorySlot slot)
    {
        BeginItemAction(slot, silent: false);
        switch (slot.Location)
        {
            case Backpack:
                // The two screens are tested apart, without an else, so if both are shown both
                // handlers run, the bag's first.
                if (Bag.IsShown)
                    PutToUse(slot);
                if (Trade.IsShown)
                    Trade.OnDropLeftTradeZone(slot);
                break;
            case Board:
                // Nothing moves from here, but the break still leads to the closing steps;
                // returning instead would leave the info panel shut off.
                Log.Error("Board item action!!!");
                break;
            case BackpackSecond:
                if (Bag.IsShown)
                    Bag.OnDropBackpack(slot);
                if (Trade.IsShown)
                    Trade.OnDropRightTradeZone(slot);
                break;
            case BackpackTrade:
                if (Trade.IsShown)
                    Trade.OnDropLeftZone(slot);
                break;
            case BackpackTradeSecond:
                if (Trade.IsShown)
                    Trade.OnDropRightZone(slot);
                break;
            default:
                if (Bag.IsShown)
                    Bag.OnDropBackpack(slot);
                break;
        }
        hud.itemInfo.CanShow(true);
        Selector.SelectionAfterAction();
    }

    public void DoConsoleToGround(InventorySlot slot)
    {
        BeginItemAction(slot, silent: slot.Location == BackpackSecond);
        if (Trade.IsShown)
            Trade.OnDropLeftTradeZone(slot);
        if (Bag.IsShown)
            Bag.OnDropGround(slot);
        hud.itemInfo.CanShow(true);
        Selector.SelectionAfterAction();
    }

    /// <param name="secondary">Into the second hand.</param>
    public void DoConsoleEquip(InventorySlot slot, bool secondary)
    {
        // These checks come before BeginItemAction, so a refused call leaves the sound, the info
        // panel and the selection alone.
        if (slot.Location != Backpack || !Bag.IsShown || Bag.IsCraftMode)
            return;
        BeginItemAction(slot, silent: false);
        Equip(slot, secondary);
        Selector.SelectionAfterAction();
        hud.itemInfo.CanShow(true);
    }

    /// <summary>A double click: what can be used is used, all else goes where it fits.</summary>
    public void DoObviousAction(InventorySlot slot)
    {
        if (slot.Location is not (Backpack or BackpackSecond))
            return;
        // While experimenting, a consumable takes the other branch and ends up in PutIntoCraft as
        // an ingredient instead of being used.
        if (slot.Location == Backpack && !Bag.IsExperimenting && slot.Item is Consumable or Memo or Explosive)
            UseSlotItem(slot);
        else
            DoConsoleAction(slot);
    }

    /// <summary>
    /// CanShow(false) lasts until somebody calls CanShow(true), so every path that follows this
    /// call has to reach one.
    /// </summary>
    void BeginItemAction(InventorySlot slot, bool silent)
    {
        if (!silent)
            hud.PlayUISound(hud.m_Sounds.m_PickItem);
        hud.itemInfo.CanShow(false);
        Selector.Preaction(slot);
    }

    void PutToUse(InventorySlot slot)
    {
        // Outside experiments the item goes to the hand in use: index 1 is the second one, and
        // without a player it is the main one.
        if (Bag.IsExperimenting)
            PutIntoCraft(slot);
        else
            Equip(slot, Game.World.PlayerCharacter.Exists(out var player) && player.Character.MainItemIndex == 1);
    }

    /// <summary>The first free place, or the first one of all.</summary>
    void PutIntoCraft(InventorySlot slot)
    {
        if (IsFree(Bag.Ingredient1))
            Bag.OnDropIngredient1Item(slot);
        else if (IsFree(Bag.Ingredient2))
            Bag.OnDropIngredient2Item(slot);
        else if (IsFree(Bag.Ingredient3))
            Bag.OnDropIngredient3Item(slot);
        else if (IsFree(Bag.Ingredient4))
            Bag.OnDropIngredient4Item(slot);
        else
            Bag.OnDropIngredient1Item(slot);
    }

    void Equip(InventorySlot slot, bool secondary)
    {
        // Clothes ignore the choice of hand. A uniform without a prototype has no known type and
        // is treated like any hand item.
        if (slot.Item is Uniform { Prototype: var clothes } && clothes != null)
            Wear(slot, clothes.UniformType);
        else if (secondary)
            Bag.OnDropSecondItem(slot);
        else
            Bag.OnDropMainItem(slot);
    }

    void Wear(InventorySlot slot, UniformType type)
    {
        switch (type)
        {
            case UniformType.Cap: Bag.OnDropCapItem(slot); break;
            case UniformType.Armor: Bag.OnDropArmorItem(slot); break;
            case UniformType.Backpack: Bag.OnDropRucksackItem(slot); break;
            case UniformType.Mask: Bag.OnDropMaskItem(slot); break;
        }
    }

    /// <summary>
    /// A zone without a cell counts as taken, so PutIntoCraft passes over it.
    /// </summary>
    static bool IsFree(InventoryDropZone zone) => zone.Cell.Exists(out var cell) && !cell.HasItem();
}
