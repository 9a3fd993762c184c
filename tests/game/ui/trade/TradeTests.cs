/*
 * Runs trades on the barter screen between the player's party and a partner and checks that
 * nothing is lost, doubled or given to the wrong side. Open prepares the screen with both
 * inventories, Take and Offer lay whole stacks on the two tables, and Trade or Close hands them
 * over or back. Census adds up the pockets and is taken while the tables are empty, before and
 * after. Dispose also fails a test that left errors in the world.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.BarterHUD;

namespace Zelk.Tests;

/// <summary>Whatever happens while things lie between two sides, all of them have one owner afterwards.</summary>
public sealed class TradeTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent partner;
    readonly BarterHUD screen;

    public TradeTests()
    {
        partner = world.Enter("Man", "Warden", new Vector3(7, 0, 5));
        screen = Game.World.HUD.Barter;
        Give(world.Player, ("Item/Tokens", 100), ("Consumable/Bandage", 5), ("Item/Rope", 1));
        Give(partner, ("Item/Tokens", 500), ("Consumable/Medkit", 1), ("Item/Gears", 7), ("Weapon/Revolver", 1));
    }

    Inventory Ours => world.Player.Character.Inventory;

    Inventory Theirs => partner.Character.Inventory;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void A_trade_needs_enough_in_return()
    {
        Open();
        Take("Medkit");
        screen.Trade();
        // A refusal leaves the Medkit on the table, so the Tokens offered next pay for it. All 100
        // go over, 500 becoming 600, and no change is given.
        Assert.Equal(("They want more for that.", 0), (screen.TradeBoxText.Text, Count(Ours, "Medkit")));
        Offer("Tokens");
        screen.Trade();
        Assert.Equal(("Nobody complains.", 1, 600), (screen.TradeBoxText.Text, Count(Ours, "Medkit"), Count(Theirs, "Tokens")));
        // With nothing on the tables the same button closes.
        screen.Trade();
        Assert.False(screen.IsShown);
    }

    [Theory]
    [InlineData("close")]
    [InlineData("leave the level")]
    [InlineData("somebody else")]
    [InlineData("a bomb")]
    [InlineData("the partner dies")]
    [InlineData("another member")]
    [InlineData("a question")]
    [InlineData("the talk ends")]
    public void Nothing_is_lost_or_doubled_when_a_trade_is_cut_short(string how)
    {
        var mate = world.Enter("Man", "Ferryman", new Vector3(9, 0, 5));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var before = Census(mate);
        // Set before Open, so that Dialog.End finds the trade running inside a talk.
        Game.World.HUD.Dialog.mInDialog = how == "the talk ends";
        Open();
        Take("Medkit");
        Take("Gears");
        Offer("Bandage");
        Offer("Rope");
        switch (how)
        {
            case "leave the level":
                Game.World.HUD.ShowLoadingSplash(true, false, false, false);
                break;
            case "somebody else":
                // A context without inventories arrives while goods are on the tables; they have
                // to go back to their old owners all the same.
                screen.Prepare(new BarterContext { mode = Mode.Barter });
                break;
            case "a bomb":
                Game.World.HUD.DeactivateBarter();
                break;
            case "the partner dies":
                partner.Kill(CharacterComponent.KillMode.SetAsDead);
                screen.Close();
                break;
            case "another member":
                CharacterSelectorHUD.SetCharacter(mate);
                screen.InvalidateCharacter();
                screen.Close();
                break;
            case "a question":
                // Without a count the handler asks how many of the 100 Tokens to move. Done comes
                // after Close, when there is no trade left to move them into, and must change
                // nothing.
                screen.OnDropLeftTradeZone(Slot(screen.LeftBackpack, "Tokens"));
                Assert.True(Game.World.HUD.moveItem.IsShown);
                screen.Close();
                Game.World.HUD.moveItem.Done();
                break;
            case "the talk ends":
                Game.World.HUD.Dialog.End();
                Assert.False(Game.World.HUD.Dialog.SceneObject.Active);
                break;
            default:
                screen.Close();
                // Closing twice must not hand the goods back twice.
                screen.Close();
                break;
        }
        world.Run(0.1);
        Assert.False(screen.IsShown);
        Assert.Equal(before, Census(mate));
        // Census adds all pockets together and would not notice a wrong owner, so the partner's
        // goods are counted by themselves.
        Assert.Equal((1, 7), (Count(Theirs, "Medkit"), Count(Theirs, "Gears")));
    }

    [Theory]
    [InlineData(3, 2)]
    [InlineData(5, 0)]
    public void What_a_script_takes_from_the_table_is_gone(int taken, int left)
    {
        Open();
        Offer("Bandage");
        // This new item tells the script node the kind and the number; the bandages that go are
        // the ones on the table.
        var bandage = StockWorld.Load<ConsumableProto>("Entities/Consumable/Bandage").CreateEntity() as Item;
        bandage!.Count = taken;
        Assert.True(InventoryRemoveItemNode.TryRemove(world.Player.SceneObject, bandage, false));
        screen.Close();
        Assert.Equal(left, Count(Ours, "Bandage"));
    }

    [Fact]
    public void Nobody_stands_on_both_sides()
    {
        partner.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var before = Census();
        screen.Prepare(new BarterContext { mode = Mode.Barter, leftInventory = Ours, rightInventory = Theirs, teamMate = true, maxWeight = 40_000 });
        screen.Show(true);
        // The partner is already the right side, so choosing them for the left has to fall back to
        // index 0; otherwise one inventory would trade with itself.
        CharacterSelectorHUD.SetCharacter(partner);
        screen.InvalidateCharacter();
        Assert.Equal(0, CharacterSelectorHUD.GetCharacterIndex());
        Take("Medkit");
        screen.Trade();
        Take("Gears");
        screen.Close();
        Assert.Equal(before, Census());
    }

    [Fact]
    public void A_paid_thing_that_a_member_cant_carry_goes_to_the_player()
    {
        var mate = world.Enter("Man", "Ferryman", new Vector3(9, 0, 5));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Give(mate, ("Item/Tokens", 400));
        Open();
        CharacterSelectorHUD.SetCharacter(mate);
        screen.InvalidateCharacter();
        Take("Revolver");
        Offer("Tokens");
        // One piece gives the weight to divide by. The division drops the remainder, so one more
        // is sure to pass the limit: with 1000 to carry and 300 a piece, 3 + 1 weigh 1200.
        var gears = Make("Item/Gears", 1);
        gears.Count = (mate.Character.Stats.MaxCarryWeight / gears.TotalWeight) + 1;
        mate.Character.Inventory.Add(gears, false);
        screen.Trade();
        // The mate's Tokens pay for the Revolver, but the mate is over the limit by now, so it
        // goes to the player instead of back to the partner.
        Assert.Equal((1, 0, 0), (Count(Ours, "Revolver"), Count(mate.Character.Inventory, "Revolver"), Count(Theirs, "Revolver")));
        world.Run(0.1);
        var tab = screen.SceneObject.GetAllInChildren<TeammateTabHUD>()[0];
        var weight = Game.GramsToKg(world.Player.Character.TotalWeight).ToString("0.0", System.Globalization.CultureInfo.InvariantCulture);
        Assert.Contains(tab.SceneObject.GetAllInChildren<Label>(), x => x.Text.Contains(weight, StringComparison.Ordinal));
    }

    [Fact]
    public void A_friend_shares_what_can_be_carried()
    {
        partner.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // Leaves room for one gram more than the partner carries at this moment.
        screen.Prepare(new BarterContext { mode = Mode.Barter, leftInventory = Ours, rightInventory = Theirs, teamMate = true, maxWeight = Theirs.TotalWeight + 1 });
        screen.Show(true);
        Take("Medkit");
        screen.Trade();
        Assert.Equal((1, "", "Close"), (Count(Ours, "Medkit"), screen.RightCostText.Text, screen.GetTradeButtonText()!.Text));
        // The Medkit alone would fit again, as the limit was set while the partner still had it.
        // Rope and Bandages push the load over, and the whole offer is refused.
        for (var i = 0; i < 2; i++)
            Offer(i == 0 ? "Rope" : "Bandage");
        Offer("Medkit");
        screen.Trade();
        Assert.Equal((0, "That is more than they can carry."), (Count(Theirs, "Rope"), screen.TradeBoxText.Text));
    }

    static Item Make(string kind, int count)
    {
        var item = (Item)StockWorld.Load<ItemProto>("Entities/" + kind).CreateEntity()!;
        item.Count = count;
        return item;
    }

    static void Give(CharacterComponent to, params (string Kind, int Count)[] things)
    {
        foreach (var (kind, count) in things)
            to.Character.Inventory.Add(Make(kind, count), false);
    }

    static int Count(Inventory inventory, string name) => inventory.GetItems().Where(x => x.Prototype!.Name == name).Sum(x => x.Count);

    static InventorySlot Slot(BackpackHUD grid, string name) => grid.GetSlotByName(name)!;

    void Open()
    {
        screen.Prepare(new BarterContext { mode = Mode.Barter, leftInventory = Ours, rightInventory = Theirs });
        screen.Show(true);
        Assert.True(screen.IsShown);
    }

    /// <summary>
    /// A count of 0 moves the whole stack without a question, such as all 7 Gears. The name is
    /// looked up among the goods not yet laid out.
    /// </summary>
    void Take(string name) => screen.OnDropRightTradeZone(Slot(screen.RightBackpack, name), 0, false);

    /// <summary>
    /// Draws on the member now chosen, who need not be the player.
    /// </summary>
    void Offer(string name) => screen.OnDropLeftTradeZone(Slot(screen.LeftBackpack, name), 0, false);

    /// <summary>How many of each kind there are in all pockets.</summary>
    string Census(params CharacterComponent[] more) => string.Join(", ", new[] { world.Player, partner }.Concat(more)
        .SelectMany(x => x.Character.Inventory.GetItems()).GroupBy(x => x.Prototype!.Name).OrderBy(x => x.Key, StringComparer.Ordinal)
        .Select(x => $"{x.Key} {x.Sum(item => item.Count)}"));
}
