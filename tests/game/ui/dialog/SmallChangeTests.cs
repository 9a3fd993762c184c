/*
 * Follows a quest about missing tokens from the guard to the youth and back, checking that each
 * choice leaves its own outcome in the journal. The constructor takes the quest on, so every case
 * starts with the same two open entries, and the tests differ only in what happens to the youth.
 * Disposal asserts that no errors were recorded.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>One token too many in the box each evening, and what may become of it.</summary>
public sealed class SmallChangeTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent guard;
    readonly CharacterComponent youth;

    public SmallChangeTests()
    {
        Begin(world.Player);
        guard = world.Enter("Warden", "Guard", new Vector3(7, 0, 5));
        youth = world.Enter("Youth", "Youth", new Vector3(9, 0, 5));
        youth.SceneObject.Name = "Youth";
        Talk(world, guard, "guard.ask_awake", "guard.accept_tokens", "guard.leave");
        Assert.Equal(["tokens", "tokens_ask"], Open);
    }

    static Quest Quests => Game.World.quest;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData("push", "must_tell", "say_pip", "tokens_told")]
    [InlineData("smoke", "keep", "say_miscounted", "tokens_kept")]
    [InlineData("push", "buy", "say_stopped", "tokens_bought")]
    public void Each_way_is_remembered_as_it_was_chosen(string proof, string choice, string answer, string outcome)
    {
        var bag = world.Player.Character.Inventory;
        // Every case gets the same tin, tokens and speech bonus, so that the answers alone decide
        // the outcome.
        bag.Add(StockWorld.Make<Consumable>("Tin"), false);
        var tokens = StockWorld.Make<Item>("Tokens");
        tokens.Count = 15;
        bag.Add(tokens, false);
        world.Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Speech, 60);
        Talk(world, youth, "youth.brass", "youth." + proof, "youth." + choice, "youth.leave");
        Assert.Equal(["tokens", "tokens_tell"], Open);
        Talk(world, guard, "guard." + answer, "guard.leave");
        // A count of 1 means that the outcome has replaced all entries of the quest, the steps
        // included.
        Assert.Equal((Status.Absent, Status.Done, 1), (Quests.GetStatus("tokens"), Quests.GetStatus(outcome), Quests.Quests.Count));
        // It doesn't begin again.
        Assert.Throws<InvalidOperationException>(() => Talk(world, guard, "guard.ask_awake"));
    }

    [Fact]
    public void It_ends_though_the_boy_is_dead()
    {
        // The youth dies before being questioned, so the guard must accept this answer while the
        // step of asking is still open.
        youth.Kill(CharacterComponent.KillMode.Ragdoll);
        Talk(world, guard, "guard.say_dead", "guard.leave");
        Assert.Equal((Status.Absent, Status.Done), (Quests.GetStatus("tokens"), Quests.GetStatus("tokens_lost")));
    }
}
