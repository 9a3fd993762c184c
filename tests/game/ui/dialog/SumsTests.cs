/*
 * Sets up a quest about three wolves and ends it in either of two ways, by killing them or by
 * feeding them. The constructor brings in the scout and the wolves and accepts the quest, so each
 * test begins with it running. Both then report to the scout and look at the status that remains.
 */
using System.Numerics;
using Xunit;
using static Zelk.Quest;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>Three wolves that come nearer every night, and the two ways to answer them.</summary>
public sealed class SumsTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent scout;
    readonly CharacterComponent[] wolves;

    public SumsTests()
    {
        Begin(world.Player);
        scout = world.Enter("Scout", "Scout", new Vector3(7, 0, 5));
        // Gives x positions 7, 9 and 11, all at a z of 35.
        wolves = [.. Enumerable.Range(1, 3).Select(x => world.Enter("Wolf", "Wolf", new Vector3(5 + 2 * x, 0, 35)))];
        for (var i = 0; i < wolves.Length; i++)
            (wolves[i].SceneObject.Name, wolves[i].Character.fraction) = ($"Wolf_{i + 1}", "demo_wolf");
        Talk(world, scout, "scout.ask", "scout.ask_wolves", "scout.accept_sums", "scout.leave");
    }

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void They_can_be_shot()
    {
        Array.ForEach(wolves, x => x.Kill(CharacterComponent.KillMode.Ragdoll));
        Talk(world, scout, "scout.say_shot", "scout.leave");
        Assert.Equal((Status.Absent, Status.Done), (Game.World.quest.GetStatus("sums"), Game.World.quest.GetStatus("sums_shot")));
    }

    [Theory]
    [InlineData("Fish")]
    [InlineData("Meat")]
    public void They_can_be_asked_to_dinner(string food)
    {
        var meal = StockWorld.Make<Consumable>(food);
        meal.Count = 3;
        world.Player.Character.Inventory.Add(meal, false);
        var log = StockWorld.Load<InteractiveProto>("Entities/Interactive/Ridge_Log");
        // Checked beforehand so that the same question, answered with no after the meal, proves a
        // change.
        Assert.True(wolves[0].Character.IsEnemy(world.Player.Character.FractionIdx));
        // The chosen menu action is set before the log's state is played, as that state is started
        // without a menu.
        Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        Game.World.PlayState(log.Interact.Get(), world.Player.SceneObject);
        world.Run(0.5);
        // All three portions must be gone, one stack of 3 being the only thing that was added.
        Assert.Empty(world.Player.Character.Inventory.GetItems());
        Assert.False(wolves[0].Character.IsEnemy(world.Player.Character.FractionIdx));
        Assert.Equal(["sums_tell"], Open);
        Talk(world, scout, "scout.say_fed", "scout.leave");
        Assert.Empty(Open);
        Assert.Equal(Status.Done, Game.World.quest.GetStatus("sums_fed"));
    }
}
