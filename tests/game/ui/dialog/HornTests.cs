/*
 * Plays one quest through the dialog window from its acceptance to its end, in three variants
 * picked by the key of the decisive answer. Talk asserts that the window has closed, so the talks
 * run strictly one after another, and between them the active journal keys are compared with what
 * the last step should have left. Disposal also asserts that the world gathered no errors, so a
 * run can still fail after its last line.
 */
using System.Numerics;
using Xunit;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>The quest that leads down the street, with each of its ends.</summary>
public sealed class HornTests : IDisposable
{
    readonly StockWorld world = new();

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData("put_back", "after_back", "hello_sounds")]
    [InlineData("give_cell", "after_both", "hello_sounds")]
    [InlineData("let_be", "after_lamp", "hello_silent")]
    public void The_horn_is_heard_or_a_lamp_burns(string deed, string keeperThen, string traderThen)
    {
        Begin(world.Player);
        var bag = world.Player.Character.Inventory;
        var trader = world.Enter("Ferryman", "Trader", new Vector3(7, 0, 5));
        var keeper = world.Enter("Elder", "Keeper", new Vector3(9, 0, 5));
        // Only this variant needs a Cell; that none is found after the keeper's talk then shows
        // that the answer took it.
        if (deed == "give_cell")
            bag.Add(StockWorld.Make<Item>("Cell"), false);

        Talk(world, keeper, "keeper.ask_house", "keeper.ask_strays", "keeper.leave");
        Talk(world, trader, "trader.ask_answer", "trader.accept_horn", "trader.leave");
        Assert.Equal(["horn", "horn_ask"], Open);
        Talk(world, keeper, "keeper.ask_horn", "keeper.leave");
        Assert.Equal(["horn", "horn_cell"], Open);
        Talk(world, keeper, "keeper." + deed, "keeper.leave");
        Assert.Equal(["horn", "horn_tell"], Open);
        Assert.Null(bag.FindByName("Cell"));

        Talk(world, trader, deed == "let_be" ? ["trader.say_silent", "trader.ask_nine", "trader.leave"] : ["trader.say_sounds", "trader.end_sounds"]);
        var outcome = deed == "let_be" ? "horn_silent" : "horn_sounds";
        // The whole journal is compared, so the outcome must be its sole entry, with the earlier
        // steps gone; upper case on both sides makes the keys match whatever their case.
        Assert.Equal([(outcome.ToUpperInvariant(), Status.Done)], Game.World.quest.Quests.Select(x => (x.Key.ToUpperInvariant(), x.Value)));
        Assert.Equal(("Tikhon", 30), (trader.GetShortName(), bag.FindByName("Tokens")!.Count));
        Game.World.worldTime.ScrollTime(9 * WorldTime.HourInMs);
        Assert.EndsWith(StageDirections.StyleWithin(Text("keeper." + keeperThen)), Greeting(world, keeper), StringComparison.Ordinal);
        // Greeting leaves its talk open, so it must be ended before the trader is addressed.
        Game.World.HUD.Dialog.End();
        Assert.EndsWith(StageDirections.StyleWithin(Text("trader." + traderThen)), Greeting(world, trader), StringComparison.Ordinal);
    }
}
