using static Zelk.BarterHUD;
using static Zelk.InventorySlot;

namespace Zelk;

// A sale is a percentage on top of what a thing is worth; below 0 it makes it cheaper.
public sealed partial class BarterState
{
    /// <summary>What a stack costs at a sale: no piece is worth less than one coin, unless it is worth nothing at all.</summary>
    /// <param name="upTo">Rounds up, as who sells does.</param>
    public static int CalcDiscount(int cost, int count, int sale, bool upTo)
    {
        if (cost == 0)
            return 0;
        var worth = cost * count;
        var change = (long)worth * sale / 100f;
        return Math.Max(count, worth + (int)(upTo ? MathF.Ceiling(change) : MathF.Floor(change)));
    }

    /// <param name="upTo">The party buys. Otherwise it sells, and never gets more than it would have to pay for the same.</param>
    public static int CalcCostItem(Item item, int sale, bool upTo, BarterData data)
    {
        var value = CalcValue(item, sale, upTo);
        if (upTo)
            return data.teamMateMode ? 0 : value;
        return Math.Min(value, CalcCostItem(item, GetBuyDiscount(data), true, data));
    }

    public static int CalcCost(Inventory inventory, int sale, bool upTo, BarterData data)
    {
        var cost = 0;
        foreach (var item in inventory.GetItems())
            cost += CalcCostItem(item, sale, upTo, data);
        return cost;
    }

    public static int GetSellDiscount(BarterData data) =>
        (Game.World.Player!.CharacterComponent.Character.Stats.Barter / 2) - (data.traderLevel >> 1);

    /// <summary>However well the player haggles, nothing is sold below its worth.</summary>
    public static int GetBuyDiscount(BarterData data) => Math.Max(0, -(data.discount + GetSellDiscount(data)));

    public static int CalcSellCost(Inventory inventory, BarterData data) => CalcCost(inventory, GetSellDiscount(data), false, data);

    public static int CalcBuyCost(Inventory inventory, BarterData data) => CalcCost(inventory, GetBuyDiscount(data), true, data);

    public static void InvalidateCostSlot(InventorySlot? slot, BarterData data)
    {
        if (slot == null || slot.Item is not { } item || data.teamMateMode)
            return;
        switch (slot.Location)
        {
            case LocationType.Backpack or LocationType.BackpackTrade:
                slot.SetCost(CalcCostItem(item, GetSellDiscount(data), false, data));
                break;
            case LocationType.BackpackSecond or LocationType.BackpackTradeSecond:
                slot.SetCost(CalcCostItem(item, GetBuyDiscount(data), true, data));
                break;
        }
    }

    public static void InvalidateCost(Inventory leftTradeInventory, Inventory rightTradeInventory, Label leftCostText, Label rightCostText, BarterData data) =>
        InvalidateCostText(leftCostText, rightCostText, CalcSellCost(leftTradeInventory, data), CalcBuyCost(rightTradeInventory, data), data);

    public static void InvalidateCostText(Label leftCostText, Label rightCostText, int costLeft, int costRight, BarterData data)
    {
        InvalidateCostText(leftCostText, costLeft, data);
        InvalidateCostText(rightCostText, costRight, data);
    }

    /// <summary>The screen reads the number back from between the blanks.</summary>
    public static void InvalidateCostText(Label text, int cost, BarterData data) =>
        text.Text = data.teamMateMode ? "" : $"<b> {cost} </b> {Game.Format(Localization.Localize("bartermenu.currency"), "")}";

    /// <summary>Money is worth what it says; a loaded weapon costs more by its load.</summary>
    static int CalcValue(Item item, int sale, bool upTo)
    {
        var proto = item.Prototype;
        if (proto == null)
            return 0;
        if (proto == Game.World.m_MoneyProto)
            return item.Count * proto.Cost;
        var value = CalcDiscount(proto.Cost, item.Count, sale, upTo);
        if (item is Weapon { Ammo: { Prototype: var load } ammo } && load != null)
            value += CalcDiscount(load.Cost, ammo.Count, sale, upTo);
        return value;
    }
}
