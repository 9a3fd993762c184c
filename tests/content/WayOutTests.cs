/*
 * Tries when a way out of a level takes the player to the world map and when it lets them stay.
 * The tests run in Way_Wreck: the player is teleported, sent walking or made to loot, and the
 * asserts then watch the distance to WayOut, the level's name and the world map. Passing over the
 * spot, looting beside it or loading a save made on it must not end the visit, while a walk
 * ordered to WayOut itself must.
 */
using System.Globalization;
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;
using static Zelk.CharacterComponent;

namespace Zelk.Content.Tests;

/// <summary>Nobody leaves a place for good who only had something to do at its rim.</summary>
public sealed class WayOutTests : WholeGame
{
    static readonly Vector3 WayOut = new(4, 0, 26);

    /// <summary>Where the road comes in, in sight of the way out.</summary>
    static readonly Vector3 Road = new(9, 0, 27);

    readonly PadPlayer pad;

    public WayOutTests()
    {
        pad = new PadPlayer(app);
        Go("Way_Wreck");
        World.TutorialController.Skip(Player);
    }

    /// <summary>
    /// The test with the gamepad changes the input type. It is set back here because xUnit disposes
    /// of the test even when an assertion has failed.
    /// </summary>
    public override void Dispose()
    {
        InputManager.SetInputType(InputType.KeyMouse);
        base.Dispose();
    }

    [Fact]
    public void Whoever_walks_past_a_way_out_stays_and_whoever_goes_there_leaves()
    {
        // The walk runs along x = 5 from z = 37 to z = 17 and so passes WayOut at (4, 26) one unit
        // away, well within the 2 that AssertCrosses asks for.
        Player.Teleport(new Vector3(5, 0, 37), true, false);
        World.Player!.MoveTo(new Vector3(5, 0, 17), 0, true);
        AssertCrosses();
        Assert.True(app.RunUntil(() => !Player.HasPath, 10));
        AssertStays();
        // Once more, and in the middle of it the way out is wanted after all.
        World.Player.MoveTo(new Vector3(5, 0, 37), 0, true);
        AssertCrosses();
        // The new order is given while the player is still near the spot, so it must count
        // although no fresh approach from afar comes before it.
        World.Player.MoveTo(WayOut, 0, true);
        AssertLeaves();
    }

    [Fact]
    public void Whoever_has_looted_the_dead_may_go_at_once()
    {
        LootBehindWayOut(false);
        World.Player!.MoveTo(WayOut, 0, true);
        AssertLeaves();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_for_the_dead_at_the_rim_stays_until_the_next_time(bool hasPad)
    {
        LootBehindWayOut(hasPad);
        AssertStays();
        // This goal is (7, 0, 27), about 3.2 units from WayOut and so clear of it. The player
        // walks off before the next order, which has to work as on a first visit.
        World.Player!.MoveTo(Road - new Vector3(2, 0, 0), 0, true);
        Assert.True(app.RunUntil(() => !Player.HasPath, 10));
        AssertStays();
        World.Player.MoveTo(WayOut, 0, true);
        AssertLeaves();
    }

    [Fact]
    public void Whoever_saved_in_a_way_out_stays_until_it_is_chosen()
    {
        Player.Teleport(new Vector3(5, 0, 37), true, false);
        World.Player!.MoveTo(new Vector3(5, 0, 17), 0, true);
        AssertCrosses();
        Assert.True(SaveGameLogic.SaveGame(World, 1, false));
        Assert.True(LoadGameLogic.LoadGame(World, 1));
        // The level bears the same name before and after loading, so Arrive could take the old
        // state for the new one. These frames let the loading get under way first.
        app.RunFrames(10);
        Arrive("Way_Wreck");
        Assert.True(Vector3.Distance(Player.Position, WayOut) < 2);
        AssertStays();
        World.Player.MoveTo(WayOut, 0, true);
        AssertLeaves();
    }

    void LootBehindWayOut(bool hasPad)
    {
        // The body lies at (1, 0, 27) and the player starts at (9, 0, 27), so the straight way to
        // it passes WayOut at a distance of one unit.
        var body = Fall(WayOut + new Vector3(-3, 0, 1));
        Player.Teleport(Road, true, false);
        app.RunFrames(10);
        if (hasPad)
            UseWithPad(body);
        else
            Player.Use(body);
        Assert.True(app.RunUntil(() => Hud.Barter.IsShown, 10), "nobody gets to the dead");
        app.RunFrames(60);
        Hud.DeactivateBarter();
    }

    /// <summary>Somebody dies there with something in the pocket.</summary>
    CharacterComponent Fall(Vector3 at)
    {
        // The invariant culture keeps a decimal point in the numbers, as JSON needs. The space
        // between the last two braces has to stay: with two dollar signs, a doubled brace would
        // belong to an inserted value.
        World.LoadItems("", string.Create(CultureInfo.InvariantCulture,
            $$"""[{"name":"Fallen","class":"Character","proto":"Stray","character":"Stray","fraction":"nobody","transform":{"pos":[{{at.X}},0,{{at.Z}}],"rot":[0,0,0]} }]"""));
        app.RunFrames(5);
        var body = Person("Fallen");
        body.Character.Inventory.Add(Make("Item/Rope"), false);
        // One point of health is left, so a damage of 20 kills. The rope goes in before that, so
        // there is something to loot.
        body.Character.HP = 1;
        body.Damage(20, at + Vector3.UnitX, null, Aim.Torso, false, false, 0, false, 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
        app.RunFrames(120);
        return body;
    }

    /// <summary>The button reaches a few steps farther than the stick has to lead.</summary>
    void UseWithPad(CharacterComponent body)
    {
        World.SetInputType(InputType.Xbox);
        // The direction is a function and is worked out anew while the player walks. Steering ends
        // once the interact button offers something, and only then does pressing A have a target.
        pad.Steer(() => body.Position - Player.Position, () => Hud.InteractButton.Type != UseButton.TargetType.None, 10);
        pad.Press(KeyCode.GamepadA);
    }

    void AssertCrosses() => Assert.True(app.RunUntil(() => Vector3.Distance(Player.Position, WayOut) < 2, 20), "the way leads elsewhere");

    /// <summary>
    /// Leaving could begin a little late, so a second of frames passes before the look at the
    /// level.
    /// </summary>
    void AssertStays()
    {
        app.RunFrames(60);
        Assert.Equal((false, "Way_Wreck"), (World.IsLevelLoading, World.LevelName));
    }

    void AssertLeaves() => Assert.True(app.RunUntil(() => World.IsOnWorldMap, 15), "the way out is shut");
}
