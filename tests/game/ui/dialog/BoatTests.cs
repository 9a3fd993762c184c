/*
 * Plays the quest of the boat through its talks. The constructor takes the quest from the trader,
 * a test gets hold of what is needed, and Close hands it over and checks the journal and the
 * reward. Dispose also fails a test if the world has logged an error on the way.
 */
using System.Numerics;
using Xunit;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>Ferry number four is made tight, in each way there is.</summary>
public sealed class BoatTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent trader;
    readonly CharacterComponent pedlar;

    public BoatTests()
    {
        Begin(world.Player);
        trader = world.Enter("Ferryman", "Trader", new Vector3(7, 0, 5));
        pedlar = world.Enter("Ferryman", "Pedlar", new Vector3(9, 0, 5));
        Talk(world, trader, "trader.ask_boat", "trader.ask_float", "trader.accept_boat", "trader.leave");
        Assert.Equal(Status.Active, Game.World.quest.GetStatus("boat"));
        Assert.Contains("New in your journal: Number four", Game.World.HUD.Log.Lines);
    }

    Inventory Bag => world.Player.Character.Inventory;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData("boat_tight", "give_parts", "Rope", "Tape", "Gears")]
    [InlineData("boat_stolen", "give_stolen", "Planks")]
    public void Whatever_closes_her_will_do(string outcome, string answer, params string[] things)
    {
        foreach (var thing in things)
            Bag.Add(StockWorld.Make<Item>(thing), false);
        Close(outcome, answer);
        // What was handed over must have left the bag, each thing of it.
        Assert.All(things, x => Assert.Null(Bag.FindByName(x)));
    }

    [Theory]
    [InlineData("say_nine", 0)]
    [InlineData("pay", 25)]
    public void Bartel_parts_with_his_reserve(string answer, int price)
    {
        // The planks are had in two ways: for exactly the 25 tokens they cost, or for nothing by
        // an answer that is tried with a Speech bonus of 60.
        if (price > 0)
        {
            var tokens = StockWorld.Make<Item>("Tokens");
            tokens.Count = price;
            Bag.Add(tokens, false);
        }
        else
            world.Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Speech, 60);
        Talk(world, pedlar, "#road.pedlar.ask_planks", "#road.pedlar." + answer, "#road.pedlar.leave");
        Close("boat_tight", "give_planks");
    }

    void Close(string outcome, string answer)
    {
        Talk(world, trader, "trader.say_boat", "trader." + answer, "trader.leave");
        // The open entry vanishes from the journal instead of being done; the outcome takes its
        // place as Done.
        Assert.Equal((Status.Absent, Status.Done), (Game.World.quest.GetStatus("boat"), Game.World.quest.GetStatus(outcome)));
        Assert.Contains("Done: Number four", Game.World.HUD.Log.Lines);
        // It is 35 in each case, so the 25 tokens brought for the pedlar must have been spent and
        // only the reward is left.
        Assert.Equal(35, Bag.FindByName("Tokens")!.Count);
    }
}
