/*
 * Checks the arithmetic of prices in BarterState without opening a screen. GetSellDiscount and
 * GetBuyDiscount turn the trader's level into percentages, and CalcCostItem applies them to an
 * item. The tests start from the margin of 20 set up in data and change its fields before they ask
 * for prices.
 */
using Xunit;
using static Zelk.BarterHUD;

namespace Zelk.Tests;

public sealed class PriceTests : IDisposable
{
    readonly TestWorld world = new();

    /// <summary>A trader so good that the player sells a fifth below and buys a fifth above a thing's worth.</summary>
    readonly BarterData data;

    public PriceTests()
    {
        world.Proto("Item", "Money", "ItemProto", "\"cost\": 1");
        world.Proto("Item", "Pot", "ItemProto", "\"cost\": 10");
        world.Proto("Item", "Dust", "ItemProto", "");
        world.Proto("Ammo", "Shot", "AmmoProto", "\"cost\": 2");
        world.Proto("Weapon", "Gun", "WeaponProto", "\"cost\": 100, \"ammo\": \"Entities/Ammo/Shot\", \"ammoCapacity\": 6");
        world.Game.m_MoneyProto = world.Make<Item>("Item", "Money").Prototype;
        // Halving undoes the doubling, so the trader stands 20 above half of the player's Barter,
        // whatever that is.
        data = new BarterData { traderLevel = ((world.Player.Character.Stats.Barter / 2) + 20) * 2 };
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// 7 with 20 percent added is 8.4 and costs 9; with 20 off it is 5.6 and brings 5. 1 with 90
    /// off still brings 1 a piece, but 0 stays 0. In the last row, cost times count times 150 would
    /// pass the range of int.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 20, true, 36)]
    [InlineData(10, 3, -20, false, 24)]
    [InlineData(7, 1, 20, true, 9)]
    [InlineData(7, 1, -20, false, 5)]
    [InlineData(1, 5, -90, false, 5)]
    [InlineData(0, 5, 20, true, 0)]
    [InlineData(50, 1_000_000, 50, true, 75_000_000)]
    public void A_sale_rounds_in_favour_of_the_trader_and_leaves_a_coin_a_piece(int cost, int count, int sale, bool buys, int price) =>
        Assert.Equal(price, BarterState.CalcDiscount(cost, count, sale, buys));

    /// <summary>
    /// The discount lowers the buying margin alone and stops at 0, as 20 - 50 shows. A level lower
    /// by 61 turns selling from -20 to 11, yet buying stays at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -20, 20)]
    [InlineData(10, 0, -20, 10)]
    [InlineData(50, 0, -20, 0)]
    [InlineData(0, -61, 11, 0)]
    public void Whoever_haggles_well_never_buys_below_worth(int discount, int weaker, int sell, int buy)
    {
        (data.discount, data.traderLevel) = (discount, data.traderLevel + weaker);
        Assert.Equal((sell, buy), (BarterState.GetSellDiscount(data), BarterState.GetBuyDiscount(data)));
    }

    /// <summary>
    /// Money keeps its face value. The Gun's 6 shots are rounded together: 12 gives 9.6 and 14.4,
    /// hence 9 and 15, where rounding each shot would give 6 and 18.
    /// </summary>
    [Theory]
    [InlineData("Item", "Pot", 3, 0, 24, 36)]
    [InlineData("Item", "Money", 50, 0, 50, 50)]
    [InlineData("Item", "Dust", 4, 0, 0, 0)]
    [InlineData("Weapon", "Gun", 1, 6, 80 + 9, 120 + 15)]
    public void Each_thing_has_two_prices(string folder, string name, int count, int loaded, int sells, int buys)
    {
        var item = world.Make<Item>(folder, name, count);
        if (item is Weapon gun)
            gun.Ammo = world.Make<Ammo>("Ammo", "Shot", loaded);
        Assert.Equal((sells, buys), Prices());
        data.teamMateMode = true;
        Assert.Equal((0, 0), Prices());

        (int Sells, int Buys) Prices() =>
            (BarterState.CalcCostItem(item, BarterState.GetSellDiscount(data), false, data), BarterState.CalcCostItem(item, BarterState.GetBuyDiscount(data), true, data));
    }

    [Fact]
    public void Nobody_gets_more_for_a_thing_than_it_costs()
    {
        // The margin now favours the player, but the price stops at the Pot's cost of 10.
        data.traderLevel = -200;
        var pot = world.Make<Item>("Item", "Pot");
        Assert.Equal(10, BarterState.CalcCostItem(pot, BarterState.GetSellDiscount(data), false, data));
    }
}
