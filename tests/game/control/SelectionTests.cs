/*
 * Checks which things PlayerSelection marks and when their looks return to what they were. Marks
 * come from selecting, from highlighting, from the search for loot and from a scanner wave; the
 * last two work over frames, so the tests run some before looking. Put makes things at a distance
 * along x, and the number of materials on their renderer shows whether a mark is on.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class SelectionTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PlayerSelection selection;

    public SelectionTests() => selection = Game.World.Player!.Selection;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Selection and highlight share the two added materials, and these go when the last of both
    /// ends. The target's red outline wins while both are on, and clearing restores the thing's own
    /// colour. A thing with the Unlit material gets no marks at all.
    /// </summary>
    [Fact]
    public void A_mark_lasts_as_long_as_there_is_a_reason_for_it()
    {
        var thing = Put<ItemComponent>("Thing", 1);
        var looks = thing.SceneObject.Get<MeshRenderer>()!;
        looks.Values.Set("_Color", new Color(1, 0, 1));
        selection.SelectEntity(thing);
        selection.Highlight(thing, PlayerSelection.SelectionType.Target);
        Assert.Equal((3, new Color(1, 0, 0)), (looks.Materials.Length, looks.Values.Color("_OutlineColor")));
        selection.ClearSelection();
        Assert.Equal(3, looks.Materials.Length);
        selection.ClearHighlight();
        Assert.Equal((1, new Color(1, 0, 1), false), (looks.Materials.Length, looks.Values.Color("_Color"), looks.Values.Has("_OutlineColor")));
        looks.Material = new Material("Unlit");
        selection.SelectEntity(thing);
        Assert.Single(looks.Materials);
    }

    /// <summary>
    /// Difficulty scales the radius: at Normal it lies between 0.9 and 1.2 of the alertness, at
    /// Casual it covers 1.8, and at Survive not even 0.3. The door is left out although it stands
    /// closer than the thing.
    /// </summary>
    [Theory]
    [InlineData(Game.GameDifficult.Normal, 9, true)]
    [InlineData(Game.GameDifficult.Normal, 12, false)]
    [InlineData(Game.GameDifficult.Casual, 18, true)]
    [InlineData(Game.GameDifficult.Survive, 3, false)]
    public void Loot_shows_as_far_as_the_player_notices(Game.GameDifficult difficulty, float distance, bool found)
    {
        Game.World.SetGameDifficult(difficulty);
        world.Player.Character.GetProtoStats()!.SetPrimaryValue(CharacterStats.Primary.Perception, 1);
        // Lets the new perception reach the stats before Alertness is read for the distance.
        world.Test.App.RunFrames(2);
        // Told in parts of what this player notices.
        var thing = Put<ItemComponent>("Thing", distance * world.Player.Character.Stats.Alertness / 10);
        var door = Put<DoorComponent>("Door", 0.5f);
        selection.SetHighlightLoot(true);
        world.Test.App.RunFrames(1);
        Assert.Equal((found, false), (selection.GetHighlights().Contains(thing), selection.GetHighlights().Contains(door)));
        selection.SetHighlightLoot(false);
        world.Test.App.RunFrames(1);
        Assert.Empty(selection.GetHighlights());
        Assert.Single(thing.SceneObject.Get<MeshRenderer>()!.Materials);
    }

    /// <summary>
    /// Switching the scanner off does not stop a wave on its way: it still reaches the far thing at
    /// 9, and the marks fade together later.
    /// </summary>
    [Fact]
    public void A_scan_reaches_what_is_near_first_and_ends_with_its_wave()
    {
        var (near, far) = (Put<ItemComponent>("Near", 2), Put<ItemComponent>("Far", 9));
        selection.SetScanner(true, 10);
        world.Test.App.RunFrames(20);
        Assert.Equal((true, false), (selection.GetHighlights().Contains(near), selection.GetHighlights().Contains(far)));
        selection.SetScanner(false, 0);
        world.Test.App.RunFrames(30);
        Assert.Equal(2, selection.GetHighlights().Count);
        world.Test.App.RunFrames(30);
        Assert.Empty(selection.GetHighlights());
        Assert.Single(near.SceneObject.Get<MeshRenderer>()!.Materials);
    }

    [Fact]
    public void Looking_for_loot_leaves_no_garbage()
    {
        for (var i = 0; i < 30; i++)
            Put<ItemComponent>("Thing", 1 + (i * 0.1f));
        selection.SetHighlightLoot(true);
        // The search runs a few times first, so that what it keeps from frame to frame exists
        // before Update is measured.
        world.Test.App.RunFrames(5);
        Assert.Equal(30, selection.GetHighlights().Count);
        Assert.Equal(0, Garbage.Of(selection.Update));
    }

    /// <summary>
    /// The collider and the renderer come before the component, so that they are in place when it
    /// is added. The material is Standard, which can be marked.
    /// </summary>
    static T Put<T>(string name, float distance) where T : EntityComponent, new()
    {
        var thing = new SceneObject(name) { Position = new Vector3(distance, 0, 0) };
        thing.Add<SphereCollider>().Radius = 0.1f;
        thing.Add<MeshRenderer>().Material = new Material("Standard");
        var component = thing.Add<T>();
        if (component is ItemComponent)
            component.SetEntity(new Item());
        return component;
    }
}
