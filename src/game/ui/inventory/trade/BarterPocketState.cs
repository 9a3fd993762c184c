using Zelk.Utils;
using static Zelk.BarterHUD;
using static Zelk.ItemMenuHUD;

namespace Zelk;

/// <summary>How a trade ended.</summary>
[Flags]
public enum ResultFlags
{
    None = 0,
    Failure = 1,
    Success = 2,
    Close = 4,
}

/// <summary>All in which trading and looting differ. Whatever a mode doesn't set is allowed and costs nothing.</summary>
public class BarterPocketState : State<BarterPocketData, BarterHUD, Mode>
{
    public Action<BarterPocketData, BarterHUD> onShow = (_, _) => NotImplemented();
    public Action<BarterPocketData, BarterHUD> onClose = (_, _) => NotImplemented();
    public Func<MenuType, InventorySlot, BarterPocketData, BarterHUD, MenuType> onBeginItemMenu = (menu, _, _, _) => menu;

    /// <summary>True when the choice is dealt with.</summary>
    public Func<MenuType, InventorySlot, BarterPocketData, BarterHUD, bool> onEndItemMenu = (_, _, _, _) => false;

    public Func<BarterPocketData, BarterHUD, ResultFlags> onTrade = (_, _) => ResultFlags.Failure;

    /// <summary>False forbids it. By then the screen may be closed.</summary>
    public Func<InventorySlot, BarterPocketData, BarterHUD, bool> onTeammateTabItemDrop = (_, _, _) => true;

    /// <summary>False forbids it. By then the screen may be closed.</summary>
    public Func<InventorySlot, BackpackHUD, BarterPocketData, BarterHUD, bool> onDropToBackpack = (_, _, _, _) => true;

    public Action<BarterPocketData, BarterHUD, int> setDiscount = (_, _, _) => NotImplemented();
    public Action<BarterPocketData, BarterHUD, int> setTraderLevel = (_, _, _) => NotImplemented();
    public Action<InventorySlot, BarterPocketData> invalidateCostSlot = (_, _) => { };
    public Action<BarterPocketData, BarterHUD> invalidateCost = (_, _) => { };

    /// <summary>A loaded weapon can be unloaded.</summary>
    public static MenuType TryAddUnloadMenuItem(MenuType menu, InventorySlot slot) =>
        slot.Item is Weapon { CanUnload: true } ? menu | MenuType.Unload : menu;

    static void NotImplemented() => Log.Error("Not implemented");
}
