/*
 * Lets things be used straight from their slots while looting. BeginItemMenu adds the choices that
 * fit the item, and EndItemMenu carries out Use, leaving other choices to its caller. A consumable
 * or explosive outside the party's own backpack has to pass the check for theft first; a memo is
 * read without it.
 */
using static Zelk.BarterHUD;
using static Zelk.ItemMenuHUD;

namespace Zelk;

// Things can be used where they lie.
public sealed partial class PocketState
{
    public MenuType BeginItemMenu(MenuType menu, InventorySlot slot, PocketData data, BarterHUD hud)
    {
        // Out of a pocket nothing can be used in place, so the menu stays as it came.
        if (data.steal)
            return menu;
        return slot.Item switch
        {
            Weapon => TryAddUnloadMenuItem(menu, slot),
            Consumable or Memo or Explosive => menu | MenuType.Use,
            _ => menu,
        };
    }

    public bool EndItemMenu(MenuType menu, InventorySlot slot, PocketData data, BarterHUD hud)
    {
        if (menu != MenuType.Use)
            return false;
        // Being caught also counts as dealt with: the screen has closed by then, and nothing is
        // used.
        if (CheckRedHandedUse<Consumable>(slot, data, hud) || CheckRedHandedUse<Explosive>(slot, data, hud))
            return true;
        UseConsumable(slot, data, hud);
        UseExplosive(slot, hud);
        UseMemo(slot);
        return true;
    }

    public void UseConsumable(InventorySlot slot, PocketData data, BarterHUD hud)
    {
        var helper = new UseConsumableHelper
        {
            OnRemoveItem = used => RemoveItem(used, data, hud),
            OnInvalidateHUD = hud.Invalidate,
            OnAddToHUD = item => hud.GetBackpackBySlot(slot).AddSlot(item),
            _inventory = hud.GetInventoryBySlot(slot),
            _characterComponent = hud.CurrentCharacter,
        };
        helper.UseConsumable(slot);
        helper.Reset();
    }

    /// <summary>Asks when it is to go off, unless it ticks already.</summary>
    public void UseExplosive(InventorySlot slot, BarterHUD hud) => FuseHelper.Ask(slot, hud.GetInventoryBySlot(slot)!, hud.GetBackpackBySlot(slot));

    public void UseMemo(InventorySlot slot)
    {
        if (slot.Item is not Memo memo)
            return;
        memo.Read();
        slot.Invalidate();
    }

    /// <summary>One piece is used up.</summary>
    public void RemoveItem(InventorySlot slot, PocketData data, BarterHUD hud)
    {
        if (slot.Item is not { } item)
            return;
        // A stack of 3 becomes 2, while a last piece is discarded, so that no stack of 0 stays
        // behind.
        if (item.Count > 1)
            item.Count--;
        else
            hud.Discard(slot);
        hud.Invalidate();
    }
}
