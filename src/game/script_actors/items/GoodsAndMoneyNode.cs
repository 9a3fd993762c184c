/*
 * Simulates a trader's turnover on the character's own bag, by chance and within limits on money.
 * Trade first makes sure there is a money stack and may lower a full purse, then SellGoods sells
 * single pieces at full price within a budget. SellOff follows with what is missing from the
 * wanted number, or with one costly piece. Both change the stack counts directly, so the weight is
 * invalidated at the end.
 */
namespace Zelk;

/// <summary>A trader's business between two visits: some goods have been sold, and there is money again.</summary>
public sealed class GoodsAndMoneyNode : FindObjectNode
{
    int maxMoney = 2000;
    int maxGoodsToMoney = 300;
    int costPercent = 100;
    int wantToSellPercent = 20;

    public override void Start()
    {
        if (TryGetCharacter(out var trader) && Game.World.m_MoneyProto != null)
            Trade(trader.Character.Inventory);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("maxMoney", ref maxMoney, missing: 0);
        keys.Number("maxGoodsToMoney", ref maxGoodsToMoney, missing: 0);
        keys.Number("costPercent", ref costPercent);
        keys.Number("wantToSellPercent", ref wantToSellPercent);
        base.Keys(keys);
    }

    void Trade(Inventory bag)
    {
        var stacks = bag.GetItems().ToArray();
        if (!Array.Exists(stacks, IsGoods))
            return;
        // A share of the stacks, but counted off in pieces: 20 percent of 12 stacks is 2, and of 3
        // stacks 0, raised to 1.
        var wanted = Math.Max(wantToSellPercent * stacks.Length / 100, 1);
        Shuffle(stacks);
        // Sales are booked by raising the count of a money stack, so one must exist.
        if (bag.FindSame(Game.World.m_MoneyProto) is null)
            Inventories.AddMoney(bag, 1);
        var money = bag.FindSame(Game.World.m_MoneyProto)!;
        // Makes room in a nearly full purse. With 2000 and 300 that is above 1850, and the second
        // condition keeps the count from falling below zero.
        if (money.Count > maxMoney - (maxGoodsToMoney / 2) && money.Count >= maxGoodsToMoney)
            money.Count -= maxGoodsToMoney * Rand.Range(1, 100) / 100;
        var expensive = new List<Item>();
        var sold = SellGoods(bag, stacks, money, expensive);
        SellOff(bag, money, wanted - sold, expensive);
        bag.InvalidateWeight();
    }

    /// <summary>About every second piece finds its buyer, until enough has come in.</summary>
    int SellGoods(Inventory bag, Item[] stacks, Item money, List<Item> expensive)
    {
        var (budget, sold) = (maxGoodsToMoney, 0);
        foreach (var stack in stacks)
        {
            if (!IsGoods(stack))
                continue;
            var price = PriceOf(stack, 100);
            // One toss for each piece the stack had at the start.
            for (var pieces = stack.Count; pieces > 0 && stack.Count > 0; pieces--)
            {
                if (Rand.Range(0, 2) == 0)
                    continue;
                // A stack is listed again for each toss won, so a large one is likelier to be
                // drawn in SellOff.
                if (price > maxGoodsToMoney)
                    expensive.Add(stack);
                else if (price <= budget && money.Count + price <= maxMoney)
                {
                    money.Count += price;
                    budget -= price;
                    sold++;
                    TakeOne(bag, stack);
                }
            }
        }
        return sold;
    }

    /// <summary>What is still to go, or one thing that few can pay for, goes at half its price.</summary>
    void SellOff(Inventory bag, Item money, int left, List<Item> expensive)
    {
        var goods = bag.GetItems().FindAll(IsGoods);
        if (bag.Count < 2 || goods.Count == 0)
            return;
        // Enough is sold, or more is wanted than the bag has stacks: then only a bag of four or
        // more stacks gives up one costly piece.
        if (left <= 0 || left >= bag.Count)
        {
            if (bag.Count < 4 || expensive.Count == 0)
                return;
            left = 1;
        }
        else
            for (var i = 0; i < left; i++)
                expensive.Add(goods[Rand.Range(0, goods.Count)]);
        for (; left > 0; left--)
        {
            var stack = expensive[Rand.Range(0, expensive.Count)];
            // An earlier round may have sold the last piece; the turn is used up all the same.
            if (stack.Count <= 0)
                continue;
            var price = PriceOf(stack, 200);
            // If the purse can't hold the price, the piece still goes, unpaid.
            if (money.Count + price <= maxMoney)
                money.Count += price;
            TakeOne(bag, stack);
        }
    }

    /// <summary>
    /// A whole of 100 gives the full price and 200 half of it, rounded down: cost 15 at 100 percent
    /// gives 15 or 7.
    /// </summary>
    int PriceOf(Item stack, int whole) => stack.Prototype!.Cost * costPercent / whole;

    static bool IsGoods(Item item) => item.Prototype != null && item.Prototype != Game.World.m_MoneyProto;

    static void TakeOne(Inventory bag, Item stack)
    {
        if (--stack.Count == 0)
            bag.Remove(stack);
    }

    static void Shuffle(Item[] stacks)
    {
        for (var i = 0; i < stacks.Length; i++)
        {
            var other = Rand.Range(i, stacks.Length);
            (stacks[i], stacks[other]) = (stacks[other], stacks[i]);
        }
    }
}
