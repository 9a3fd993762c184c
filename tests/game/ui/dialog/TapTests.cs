/*
 * Plays a quest between cook, mechanic and guard through the dialog window, with the ways of
 * getting the truth and of reporting it supplied as cases. The constructor only places the three
 * people; each test accepts the quest itself, and the order of talks matters because every step
 * opens the next journal entries. A side errand about tape runs along and may outlast the main
 * quest. Disposal asserts that no errors were recorded.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>The camp's first quest, played through the window of talks in all the ways it can go.</summary>
public sealed class TapTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent cook;
    readonly CharacterComponent mechanic;
    readonly CharacterComponent guard;

    public TapTests()
    {
        Begin(world.Player);
        cook = world.Enter("Cook", "Cook", new Vector3(7, 0, 5));
        mechanic = world.Enter("Mechanic", "Mechanic", new Vector3(9, 0, 5));
        guard = world.Enter("Warden", "Guard", new Vector3(11, 0, 5));
    }

    static Quest Quests => Game.World.quest;

    Inventory Bag => world.Player.Character.Inventory;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData("persuade", "say_truth", "thanks_truth")]
    [InlineData("bribe", "say_lie", "thanks_lie")]
    [InlineData("show_clay", "say_truth", "thanks_truth")]
    public void The_red_water_is_explained(string proof, string told, string thanks)
    {
        Bag.Add(Tokens(10), false);
        Bag.Add(StockWorld.Make<Item>("Tape"), false);
        world.Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Speech, 60);
        Talk(world, cook, "cook.ask_soup", "cook.ask_nails", "cook.ask_pay", "cook.accept", "cook.go");
        Assert.Equal(["tap", "tap_ask"], Open);
        // Coming back too early must offer a way out of the talk; the open entries are compared
        // only after the mechanic's turn.
        Talk(world, cook, "cook.not_yet");

        // The empty answer presses the continue button, since the mechanic speaks on before there
        // is anything to choose.
        Talk(world, mechanic, "", "mechanic.ask_stop", "mechanic.leave");
        Assert.Equal(["tap", "tap_clay", "tap_tape"], Open);
        if (proof == "show_clay")
        {
            // Handing over the tape closes that errand alone: the log must report a step of the
            // main quest and not its end.
            Talk(world, mechanic, "mechanic.give_tape", "mechanic.leave");
            Assert.Contains("One step further: The tap", Game.World.HUD.Log.Lines);
            Assert.DoesNotContain("Done: The tap", Game.World.HUD.Log.Lines);
        }

        Talk(world, guard, "guard.accuse", "guard." + proof, told == "say_truth" ? "guard.tell" : "guard.keep_quiet", "guard.leave");
        // The tape errand stays open unless the tape was given, and the clay step is closed in all
        // three cases.
        Assert.Equal(proof == "show_clay" ? ["tap", "tap_tell"] : ["tap", "tap_tape", "tap_tell"], Open);
        Assert.Equal("Radek", guard.GetShortName());

        // Counted after the guard's talk, so that a bribe already paid doesn't blur the check of
        // the cook's pay.
        var tokens = Count("Tokens");
        Talk(world, cook, told == "say_truth" ? ["cook.say_truth", "cook.ask_next", "cook.take_pay"] : ["cook.say_lie", "cook.take_pay"]);
        Assert.Equal(proof == "show_clay" ? [] : ["tap_tape"], Open);
        Assert.Equal(Status.Done, Quests.GetStatus(told == "say_truth" ? "tap_told" : "tap_lied"));
        Assert.Equal(tokens + 20, Count("Tokens"));
        // The 10 tokens from the start and 20 of pay make 30; the bribe costs the first 10 and
        // leaves 20. The one tape is gone only where it was given away.
        Assert.Equal((proof == "bribe" ? 20 : 30, proof == "show_clay" ? 0 : 1), (Count("Tokens"), Count("Tape")));

        // Nobody has eaten yet what is to be eaten tonight.
        if (told == "say_truth")
            Assert.EndsWith(StageDirections.StyleWithin(Text("cook.tonight")), Greeting(world, cook), StringComparison.Ordinal);
        // Ends the talk that Greeting left open after the truth; after a lie the last talk has
        // already closed.
        Game.World.HUD.Dialog.End();
        Game.World.worldTime.ScrollTime(9 * WorldTime.HourInMs);
        Assert.EndsWith(Text("cook." + thanks), Greeting(world, cook), StringComparison.Ordinal);
    }

    [Fact]
    public void Nothing_of_the_quest_stays_open_when_tape_comes_late()
    {
        Talk(world, cook, "cook.ask_nails", "cook.accept", "cook.go");
        Talk(world, mechanic, "", "mechanic.ask_stop", "mechanic.leave");
        // The main quest is completed directly, while the tape errand is still open and no tape is
        // in the bag.
        Quests.TryCompleteQuest("tap");
        Talk(world, mechanic, "mechanic.leave");
        Bag.Add(StockWorld.Make<Item>("Tape"), false);
        Talk(world, mechanic, "mechanic.give_tape", "mechanic.leave");
        Assert.Equal((Status.Done, 0), (Quests.GetStatus("tap_tape"), Count("Tape")));
    }

    static Item Tokens(int count)
    {
        var tokens = StockWorld.Make<Item>("Tokens");
        tokens.Count = count;
        return tokens;
    }

    /// <summary>
    /// Adds up all stacks of that name and gives 0 when there are none.
    /// </summary>
    int Count(string proto) => Bag.GetItems().Where(x => x.Prototype!.Name == proto).Sum(x => x.Count);
}
