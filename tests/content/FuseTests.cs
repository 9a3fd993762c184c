/*
 * Leaves a lit explosive in Camp, lets 300 seconds of world time pass elsewhere, and checks what
 * the player meets on coming back. Each row says where the bomb is, how long its timer runs and
 * the expected outcome.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Content.Tests;

/// <summary>What was left burning, for whoever comes back to it.</summary>
public sealed class FuseTests : WholeGame
{
    /// <summary>In seconds.</summary>
    const int Away = 300;

    static readonly Vector3 BesideEntrance = new(45, 0, 35), FarOff = new(61, 0, 35);

    /// <summary>
    /// A timer of 60 ends long before the return, 303 leaves about 3 seconds and 900 leaves about
    /// 600, so that bomb still burns.
    /// </summary>
    [Theory]
    [InlineData("ground", 60, "gone")]
    [InlineData("crate", 60, "gone")]
    [InlineData("pocket", 60, "gone")]
    // The picture of the journey still hides it.
    [InlineData("ground", Away + 3, "gone")]
    [InlineData("ground", Away + 600, "burns")]
    [InlineData("far", 60, "heard")]
    [InlineData("bag", Away + 600, "hurts")]
    public void Nobody_is_killed_by_it_before_there_is_anything_to_see(string place, int seconds, string outcome)
    {
        World.NewGame(true);
        Go("Camp");
        var bomb = (Explosive)Make("Explosive/TNT");
        if (place == "crate")
        {
            var crate = app.Scene.Find("Crate_Yard")!.Get<ChestComponent>()!;
            crate.Position = BesideEntrance;
            crate.chest!.Inventory.Add(bomb, false);
        }
        else
        {
            var holder = place == "pocket" ? Person("Cook") : Player;
            holder.Teleport(place == "far" ? FarOff : BesideEntrance, true, false);
            holder.Character.Inventory.Add(bomb, false);
            // In the pocket and bag rows the bomb stays in its holder's inventory.
            if (place is "ground" or "far")
                Assert.True(holder.DropItem(bomb));
        }
        bomb.SetTimer(seconds);
        Go("Beginning");
        World.worldTime.ScrollTime(Away * 1000);
        Go("Camp");
        // Set off only now, so that it goes off on the player after the return.
        if (place == "bag")
            bomb.SetTimer(0);
        Assert.True(app.RunUntil(() => SkipLesson() && !Hud.HasWaitLoading, 10), "the picture stays");
        // The order decides: an injury outweighs a burning bomb, and that a line in the log; gone
        // is what remains.
        Assert.Equal(outcome, Player.Character.ReceivedDamage.Value > 0 ? "hurts" : Burns() ? "burns" : Hud.Log.Lines.Any(x => x.Contains("takes damage")) ? "heard" : "gone");
    }

    /// <summary>
    /// Looks in the places where the test puts a bomb: on the ground, in chests and in inventories.
    /// </summary>
    static bool Burns() => Game.GetAllEntities().SelectMany(x => x switch
    {
        ExplosiveComponent { Entity: Item lying } => [lying],
        ChestComponent { chest: { } chest } => chest.Inventory.GetItems(),
        CharacterComponent { Character: { } who } => who.Inventory.GetItems(),
        _ => [],
    }).Any(x => x is Explosive { IsArmed: true });
}
