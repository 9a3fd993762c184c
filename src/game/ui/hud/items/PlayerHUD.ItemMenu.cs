/*
 * Offers the actions for an item and carries out the chosen one. BeginItemMenu gathers MenuType
 * flags from the weapon check and the shown windows, then opens itemMenu at the cell; EndItemMenu
 * hands the choice to those windows and closes it. UseSlotItem asks the windows in the same way
 * but picks the action itself, without opening the menu.
 */
using static Zelk.ItemMenuHUD;

namespace Zelk;

/// <summary>What can be done with the item in a cell.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>The cell whose menu is open.</summary>
    [NonSerialized]
    InventorySlot? _menuSource;

    [NonSerialized]
    bool _showsItemMenu;

    public void BeginItemMenu(InventorySlot slot)
    {
        Selector.Preaction(slot);
        PlayUISound(m_Sounds.m_PickItem);
        // The info stays hidden until CloseItemMenu allows it again, so each BeginItemMenu needs
        // its EndItemMenu.
        itemInfo.CanShow(false);
        (_menuSource, _showsItemMenu) = (slot, true);
        var menu = CanUnload(slot.Item) ? MenuType.Info | MenuType.Unload : MenuType.Info;
        // Inventory changes the flags in place while Barter returns new ones; if both are shown,
        // Barter starts from what Inventory left.
        if (Inventory.IsShown)
            Inventory.BeginItemMenu(ref menu, slot);
        if (Barter.IsShown)
            menu = Barter.BeginItemMenu(menu, slot);
        itemMenu.Show(slot.Position, menu);
    }

    /// <summary>Does what the pointer rests on.</summary>
    public void EndItemMenu(InventorySlot slot)
    {
        PlayUISound(m_Sounds.m_PutItem);
        var chosen = itemMenu.menu;
        // With nothing chosen, the menu just closes and SelectionAfterAction is not called.
        if (chosen != MenuType.None)
        {
            if (Inventory.IsShown)
                Inventory.EndItemMenu(chosen, slot);
            if (Barter.IsShown)
                Barter.EndItemMenu(chosen, slot);
            Selector.SelectionAfterAction();
        }
        CloseItemMenu();
    }

    /// <summary>Unloads a weapon, and uses whatever else can be used.</summary>
    public void UseSlotItem(InventorySlot slot)
    {
        Selector.Preaction(slot);
        var menu = MenuType.None;
        if (Inventory.IsShown)
        {
            Inventory.BeginItemMenu(ref menu, slot);
            // The window is asked for its offer first, as FindUse can return Use only if it was
            // offered.
            if (FindUse(slot, menu) is var use and not MenuType.None)
                Inventory.EndItemMenu(use, slot);
        }
        if (Barter.IsShown)
        {
            menu = Barter.BeginItemMenu(menu, slot);
            if (FindUse(slot, menu) is var use and not MenuType.None)
                Barter.EndItemMenu(use, slot);
        }
        Selector.SelectionAfterAction();
    }

    public void NotifyPlayerItemAdded(Item item)
    {
        var caption = item.Prototype is var proto && proto != null ? proto.Caption : "";
        if (item.Count < 2)
            Game.World.Msg(true, "notification.you.item.add", caption);
        else
            Game.World.Msg(true, "notification.you.item.adds", caption, item.Count);
        Game.World.HUD.PlayUISound(m_Sounds.addItem);
    }

    /// <summary>
    /// An offer of Info and Use gives Use, and Info alone gives None. A weapon that can be unloaded
    /// gives Unload whatever was offered.
    /// </summary>
    static MenuType FindUse(InventorySlot slot, MenuType offered) =>
        CanUnload(slot.Item) ? MenuType.Unload : offered & MenuType.Use;

    /// <summary>
    /// Needs at least one round, a known ammo prototype and a weapon prototype that permits
    /// unloading.
    /// </summary>
    static bool CanUnload(Item? item) =>
        item is Weapon { Ammo: { Count: > 0 } loaded, Prototype: var proto } && loaded.Prototype != null && proto != null && proto.Unloadable;

    void CloseItemMenu()
    {
        (_menuSource, _showsItemMenu) = (null, false);
        itemInfo.CanShow(true);
        itemMenu.Hide();
    }
}
