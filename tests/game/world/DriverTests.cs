/*
 * Checks three services of the running game: learning recipes, showing seasonal decoration and
 * giving out unique numbers. Each test writes the assets it needs into a TestWorld, calls
 * Game.World and, where objects must react, runs some frames before looking.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class DriverTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_recipe_brings_what_it_builds_on()
    {
        world.Proto("Item", "Bomb", "ItemProto", "");
        Recipe("Known");
        // Fuse and Bomb name each other, so learning one must not go round in circles.
        Recipe("Fuse", "Bomb", "Known");
        Recipe("Bomb", "Known", "Fuse");
        // With false the recipe is learned without a line in the log.
        Game.World.AddRecipe(Load("Known"), false);
        Assert.Empty(Game.World.HUD.Log.Lines);
        Game.World.AddRecipe(Load("Bomb"), true);
        Game.World.AddRecipe(Load("Bomb"), true);
        // Bomb brings Fuse, which makes two lines and two counted recipes. Known was there
        // already, and learning Bomb a second time adds nothing.
        Assert.Equal((true, true, 2, 2), (Game.World.HasRecipe(Load("Fuse")), Game.World.notebook.HasNote("__craft_bomb"), Game.World.HUD.Log.Lines.Count, world.Player.Character.results.GetData(CharacterResults.Data.Recipes)));

        void Recipe(string name, params string[] dependencies) => world.Test.Write($"Entities/Craft/{name}.asset", $$"""
            { "type": "CraftProto", "result": "Entities/Item/Bomb", "dependencies": [{{string.Join(",", dependencies.Select(x => $"\"Entities/Craft/{x}\""))}}] }
            """);

        static CraftProto Load(string name) => ResourceManager.Load<CraftProto>("Entities/Craft/" + name, ResourceManager.EXT_ASSET)!;
    }

    [Fact]
    public void Decoration_shows_in_its_season_only()
    {
        world.Test.Write("Lantern.template", """{ "name": "Lantern" }""");
        var place = world.Test.Template("""{ "PublicEventComponent": { "publicEvent": "Pumpkin", "model": "Lantern" }, "children": [{ "name": "Garland" }] }""").Instantiate();
        world.Test.App.RunFrames(3);
        // Out of season the child is hidden and the model has not even been created.
        Assert.Equal([("Garland", false)], Shown());
        Game.World.SetPublicEvent(Game.PublicEvent.Pumpkin);
        world.Test.App.RunFrames(5);
        Assert.Equal([("Garland", true), ("Lantern", true)], Shown());
        Game.World.SetPublicEvent(Game.PublicEvent.None);
        world.Test.App.RunFrames(2);
        // Once created, the model stays as a child and is only hidden.
        Assert.Equal([("Garland", false), ("Lantern", false)], Shown());

        IEnumerable<(string, bool)> Shown() => place.Children.Select(x => (x.Name, x.ActiveInHierarchy));
    }

    [Fact]
    public void Numbers_given_out_are_never_given_again()
    {
        Game.World.worldTime.SetStartWorldTime(500);
        // Numbers continue from the clock, 500 giving 501. When the clock goes back to 100 they go
        // on from the last one given, 503 and not 101.
        Assert.Equal((501, 502), (Game.World.GetUniqueID(), Game.World.GetUniqueID()));
        Game.World.worldTime.SetStartWorldTime(100);
        Assert.Equal(503, Game.World.GetUniqueID());
    }
}
