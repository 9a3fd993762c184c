using static Zelk.ItemMenuHUD;

namespace Zelk;

/// <summary>What can be done with the item in a cell.</summary>
sealed partial class ItemInHand
{
    /// <summary>The cell whose menu is open.</summary>
    InventorySlot? _menuSource;

    bool _showsItemMenu;

    public void BeginItemMenu(InventorySlot slot)
    {
        Selector.Preaction(slot);
        hud.PlayUISound(hud.m_Sounds.m_PickItem);
        hud.itemInfo.CanShow(false);
        (_menuSource, _showsItemMenu) = (slot, true);
        hud.itemMenu.Show(slot.Position, FindMenu(slot));
    }

    /// <summary>Does what the pointer rests on.</summary>
    public void EndItemMenu(InventorySlot slot)
    {
        hud.PlayUISound(hud.m_Sounds.m_PutItem);
        var chosen = hud.itemMenu.menu;
        if (chosen != MenuType.None)
        {
            if (Bag.IsShown)
                Bag.EndItemMenu(chosen, slot);
            if (Trade.IsShown)
                Trade.EndItemMenu(chosen, slot);
            Selector.SelectionAfterAction();
        }
        CloseItemMenu();
    }

    /// <summary>Unloads a weapon, and uses whatever else can be used.</summary>
    public void UseSlotItem(InventorySlot slot)
    {
        Selector.Preaction(slot);
        var menu = MenuType.None;
        if (Bag.IsShown)
        {
            Bag.BeginItemMenu(ref menu, slot);
            if (FindUse(slot, menu) is var use and not MenuType.None)
                Bag.EndItemMenu(use, slot);
        }
        if (Trade.IsShown)
        {
            menu = Trade.BeginItemMenu(menu, slot);
            if (FindUse(slot, menu) is var use and not MenuType.None)
                Trade.EndItemMenu(use, slot);
        }
        Selector.SelectionAfterAction();
    }

    /// <summary>What a click on a button would do with something in the bag.</summary>
    public MenuType FindUse(InventorySlot slot)
    {
        var menu = MenuType.None;
        Bag.BeginItemMenu(ref menu, slot);
        return FindUse(slot, menu);
    }

    /// <summary>All that can be done with the item where it is now.</summary>
    MenuType FindMenu(InventorySlot slot)
    {
        var menu = CanUnload(slot.Item) ? MenuType.Info | MenuType.Unload : MenuType.Info;
        if (Bag.IsShown)
            Bag.BeginItemMenu(ref menu, slot);
        return Trade.IsShown ? Trade.BeginItemMenu(menu, slot) : menu;
    }

    static MenuType FindUse(InventorySlot slot, MenuType offered) =>
        CanUnload(slot.Item) ? MenuType.Unload : offered & MenuType.Use;

    static bool CanUnload(Item? item) => item is Weapon { CanUnload: true };

    void CloseItemMenu()
    {
        (_menuSource, _showsItemMenu) = (null, false);
        hud.itemInfo.CanShow(true);
        hud.itemMenu.Hide();
    }
}
