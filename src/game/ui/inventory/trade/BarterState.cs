/*
 * Sets the rules of trading, and of sharing among teammates, by filling in the callbacks that the
 * screen calls through its current state. Opening clears the cost labels and hides a running
 * dialog, closing brings that back, and Trade judges what lies on the tables. Trade moves no goods
 * itself but reports its verdict as flags. The callbacks cast their data to BarterData, whose
 * teamMateMode replaces the comparison of prices by a weight limit.
 */
using System.Diagnostics.CodeAnalysis;
using static Zelk.BarterHUD;

namespace Zelk;

/// <summary>Goods for goods of the same worth; among friends, for nothing.</summary>
public sealed partial class BarterState : BarterPocketState
{
    /// <summary>
    /// Callbacks not set here keep their defaults, so drops on a backpack or a teammate's tab are
    /// allowed.
    /// </summary>
    [SetsRequiredMembers]
    public BarterState()
    {
        kind = Mode.Barter;
        onStateEnter = (data, hud, _) => LayOut((BarterData)data, hud);
        onShow = (data, hud) => Open((BarterData)data, hud);
        onClose = (data, _) => Close((BarterData)data);
        onTrade = (data, hud) => Trade((BarterData)data, hud);
        onBeginItemMenu = (menu, slot, _, _) => BeginItemMenu(menu, slot);
        setDiscount = (data, _, discount) => ((BarterData)data).discount = discount;
        setTraderLevel = (data, _, level) => ((BarterData)data).traderLevel = level;
        invalidateCostSlot = (slot, data) => InvalidateCostSlot(slot, (BarterData)data);
        invalidateCost = (data, hud) => hud.InvalidateCosts((BarterData)data);
    }

    public static ItemMenuHUD.MenuType BeginItemMenu(ItemMenuHUD.MenuType menu, InventorySlot slot) => TryAddUnloadMenuItem(menu, slot);

    static void LayOut(BarterData data, BarterHUD hud)
    {
        hud.SetRightLimit(data.teamMateMode ? data.maxWeight : -1);
        hud.ShowTakeAll(false);
        hud.ShowPrices(true);
        hud.ShowPartner(true);
    }

    static void Open(BarterData data, BarterHUD hud)
    {
        InvalidateCostText(hud.LeftCostText, hud.RightCostText, 0, 0, data);
        var dialog = Game.World.HUD.Dialog;
        // Kept for Close, which must not bring up a dialog that wasn't running when the trade
        // began.
        data.fromDialog = dialog.mInDialog;
        if (data.fromDialog)
        {
            hud.SetTradeButtonText("commonbutton.close2");
            dialog.SceneObject.SetActive(false);
        }
        Game.World.TutorialController.HandleEvent(TutorialEvent.BarterOpened);
    }

    /// <summary>Goes on with the talk, unless it has ended meanwhile.</summary>
    static void Close(BarterData data)
    {
        var dialog = Game.World.HUD.Dialog;
        if (data.fromDialog && dialog.mInDialog)
            dialog.SceneObject.SetActive(true);
    }

    static ResultFlags Trade(BarterData data, BarterHUD hud)
    {
        var (offered, wanted) = hud.Tables;
        if (offered.IsEmpty && wanted.IsEmpty)
            return ResultFlags.Failure | ResultFlags.Close;
        if (data.teamMateMode)
            return Share(offered, data, hud);
        // Both sums are worked out afresh from the tables. Offering 90 for 100 fails, 100 for 100
        // is a just deal and 120 for 100 a great one.
        var (sell, buy) = (CalcSellCost(offered, data), CalcBuyCost(wanted, data));
        var sounds = Game.World.HUD.m_Sounds;
        if (sell < buy)
        {
            hud.TradeBoxText.Text = Localization.Localize("bartermenu.baddeal");
            Game.World.HUD.PlayRandomUISound(sounds.tradeFail);
            return ResultFlags.Failure;
        }
        hud.TradeBoxText.Text = Localization.Localize(sell == buy ? "bartermenu.justdeal" : "bartermenu.greatdeal");
        Game.World.HUD.PlayRandomUISound(sounds.tradeSucces);
        return ResultFlags.Success;
    }

    static ResultFlags Share(Inventory offered, BarterData data, BarterHUD hud)
    {
        // Reaching the limit already fails: with a maxWeight of 100 and 70 on the other side, 29
        // more pass and 30 don't. An offer that weighs nothing passes whatever the other side
        // carries, so things can still be taken from it.
        if (offered.TotalWeight <= 0 || offered.TotalWeight + hud.RightWeight < data.maxWeight)
            return ResultFlags.Success;
        hud.TradeBoxText.Text = Localization.Localize("bartermenu.maxweight");
        return ResultFlags.Failure;
    }
}
