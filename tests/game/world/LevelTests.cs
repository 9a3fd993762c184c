/*
 * Checks changing levels, and what is kept, dropped or restored when that happens. The constructor
 * writes two small levels, Yard with Box1 and Cellar with Box2, so the Boxes helper tells which
 * level's entities are present. Go asks for a level and runs frames until it has loaded; tests
 * about the change itself call NextLevel and step through the frames on their own. Progress of a
 * level that was left is kept in files, from which a later visit takes it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk.Tests;

public sealed class LevelTests : IDisposable
{
    /// <summary>Where the fog of the last cell lies.</summary>
    const int FarCorner = (57 * Game.FogOfWarMapX) + 57;

    readonly TestWorld world = new();

    public LevelTests()
    {
        world.Proto("Chest", "Box", "ChestProto", "");
        world.Test.Write("Entities/Chest/Box.template", """{ "name": "Box", "ChestComponent": {} }""");
        world.Test.Write("Entities/Creature/Man.template", """
            { "name": "Man", "CharacterComponent": {}, "CharacterSkeleton": {}, "Animator": { "controller": "Animations/Standing" } }
            """);
        world.Proto("Creature", "Man", "CreatureProto", "");
        world.Test.Write("Entities/Character/Somebody.asset", """{ "type": "CharacterProto", "localization": "somebody" }""");
        // Box1 is listed twice under the same name, and only one of them is expected in the loaded
        // level.
        Level("Yard", """{ "class": "Chest", "proto": "Box", "name": "Box1", "transform": { "pos": [1, 0, 1] } }, { "class": "Chest", "proto": "Box", "name": "Box1" }""");
        Level("Cellar", """{ "class": "Chest", "proto": "Box", "name": "Box2" }""");
        world.Test.Write("RelationshipEditorSettings.asset", """{ "type": "RelationshipSettings" }""");
        // Gives the player prototypes that exist as assets, so that he can be saved and loaded by
        // name.
        world.Player.Character.CharProto = ResourceManager.Load<CharacterProto>("Entities/Character/Somebody", ResourceManager.EXT_ASSET);
        world.Player.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Man", ResourceManager.EXT_ASSET);
        world.Test.App.RunFrames(2);
        world.Test.Forget();
    }

    Game World => world.Game;

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_level_is_left_and_found_again_as_it_was()
    {
        var arrivals = new List<(string, string)>();
        void Hear(LevelLoaded level) => arrivals.Add((level.levelName, level.levelEnterance));
        GlobalEvents.AddListener<LevelLoaded>(Hear);
        Go("Yard", "EnterPoint");
        // Cells are 2 wide and their centres lie at odd numbers, so the entrance at 6.5, 5.5 puts
        // the player at 7, 5. He takes over the entrance's rotation.
        Assert.Equal((new Vector3(7, 0, 5), 90f, "Box1"), (world.Player.Position, MathF.Round(world.Player.SceneObject.Euler.Y), Boxes()));
        Assert.Equal(255, World.FogOfWar[FarCorner]);
        // Uncovers the ground around the last cell, which takes the fog there from 255 to 0.
        Game.FogOfWarStep(9, 9, 1, null);
        // Moved away from the place given in the level's own list, so that the last visit can show
        // that saved progress is used.
        App.Current.Scene.Find("Box1")!.Position = new Vector3(3, 0, 3);

        Go("Cellar", "EnterPoint");
        // Each level has fog of its own, so Cellar starts covered.
        Assert.Equal(("Box2", 255), (Boxes(), World.FogOfWar[FarCorner]));
        // No place in the level has this name. The level must load all the same, and listeners
        // hear the name as it was asked for.
        Go("Yard", "Elsewhere");
        Assert.Equal(("Box1", new Vector3(3, 0, 3), 0), (Boxes(), App.Current.Scene.Find("Box1")!.Position, World.FogOfWar[FarCorner]));
        Assert.Equal([("Yard", "EnterPoint"), ("Cellar", "EnterPoint"), ("Yard", "Elsewhere")], arrivals);
        // The root of the level before must be gone, not just hidden.
        Assert.Single(App.Current.Scene.Roots, x => x.Name == "Level");
        Game.ResetLevel("Cellar");
        Assert.Empty(world.Test.Errors);
        GlobalEvents.RemoveListener<LevelLoaded>(Hear);
    }

    [Fact]
    public void The_pictures_of_what_the_party_carries_are_there_before_the_bag_opens()
    {
        world.Proto("Item", "Cup", "ItemProto", "\"icon\": \"Icons/cup\"");
        world.Test.Write("Icons/cup.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8"/></svg>""");
        var cup = world.Make<Item>("Item", "Cup");
        world.Player.Character.Inventory.Add(cup, false);
        Go("Yard", "EnterPoint");
        var decoded = new List<string>();
        // Subscribed only after the level has loaded, so anything recorded here would be a picture
        // decoded too late.
        App.Current.Assets.Decoding += decoded.Add;
        Assert.Equal(8, cup.Prototype!.Icon.Get()!.Texture.Width);
        Assert.Empty(decoded);
    }

    [Fact]
    public void Nobody_is_held_in_a_level_that_fails()
    {
        Directory.CreateDirectory(SaveGameLogic.ProgressPath);
        // Progress that breaks off in the middle of a name. The level then falls back on its own
        // list of entities.
        File.WriteAllText(SaveGameLogic.GetProgressPath("Yard.dat"), "[ { \"name\": \"Bo");
        Go("Yard", "EnterPoint");
        Assert.Equal("Box1", Boxes());
        // A level that does not exist must still end its loading, or Go would wait in vain.
        // Together with the broken progress this makes the two errors.
        Go("Nowhere", "EnterPoint");
        Assert.True(world.Test.Errors.Count == 2, string.Join('\n', world.Test.Errors));
        Go("Cellar", "EnterPoint");
        Assert.Equal("Box2", Boxes());
    }

    [Fact]
    public void Of_several_wishes_the_last_counts_and_one_during_a_change_comes_after_it()
    {
        // Both wishes come before a frame has run, so the second replaces the first.
        World.NextLevel("Yard", "EnterPoint", false, false);
        World.NextLevel("Cellar", "EnterPoint", false, false);
        world.Test.App.RunFrames(1);
        Assert.True(World.IsLevelLoading);
        var heard = new List<string>();
        // Notes which boxes exist when the next change is announced. "Yard after Box2" shows that
        // Cellar was complete by then.
        Action<PrepareNextLevel> listener = x => heard.Add($"{x.levelName} after {Boxes()}");
        GlobalEvents.AddListener(listener);
        // Asked for while Cellar is loading, so it has to wait and must not disturb that change.
        World.NextLevel("Yard", "", false, false);
        Assert.True(world.Test.App.RunUntil(() => !World.IsLevelLoading));
        Assert.Equal(("Cellar", "Box2"), (World.LevelName, Boxes()));
        Assert.True(world.Test.App.RunUntil(() => World.LevelName == "Yard" && !World.IsLevelLoading));
        GlobalEvents.RemoveListener(listener);
        Assert.Equal(["Yard after Box2"], heard);
        Assert.Equal("Box1", Boxes());
    }

    [Fact]
    public void The_party_walks_behind_whoever_leads_it()
    {
        var mate = TestWorld.Character("Mate");
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var stranger = TestWorld.Character("Stranger");
        Go("Yard", "EnterPoint");
        // The player stands at 7, 5 and faces along x, so one cell behind him is 5, 5. The
        // stranger was left with the old level; the variable still holds a reference, but a
        // destroyed component compares equal to null.
        Assert.Equal((new Vector3(5, 0, 5), 90f, false), (mate.Position, MathF.Round(mate.SceneObject.Euler.Y), stranger != null));
        // The mate must also occupy his cell, or the pathfinder would lead others through him.
        // Position 5 lies in cell 2.
        Assert.Equal(mate.GetPathId(), Pathfinder.Instance!.FindNodeByCell(2, 2)!.busyId);
    }

    [Fact]
    public void Who_arrives_by_car_leaves_it_where_the_road_ends()
    {
        world.Test.Write("Entities/Interactive/Van.template", """
            { "name": "Van", "BoxCollider": {}, "PathBlocker": {}, "InteractiveComponent": {}, "children": [{ "name": "OutVehiclePoint", "position": [4, 0, 0] }] }
            """);
        World.AddVehicle("Van");
        // Only a vehicle being driven is brought along to the entrance.
        World.Vehicle!.drive = true;
        Go("Yard", "EnterPoint");
        var van = App.Current.Scene.Find("PlayerVehicle")!;
        // It came from the left, so its right side shows down.
        Assert.Equal((new Vector3(6.5f, 0, 5.5f), "Yard", false), (van.Position, World.Vehicle.location, World.IsDriveVehicle));
        // The exit point, 4 to the right of the van, lies at 6.5, 1.5 after the turn; the centre
        // of that cell is 7, 1.
        Assert.Equal(new Vector3(7, 0, 1), world.Player.Position);
    }

    [Fact]
    public void A_saved_game_comes_back_in_its_level()
    {
        Go("Yard", "EnterPoint");
        World.AddVehicle("Car");
        (World.PlayerName, World.PlayerAva) = ("Ann", 3);
        // Name, picture and vehicle are changed after this, so finding the old values again shows
        // that they came from the save.
        Assert.True(SaveGameLogic.SaveGame(World, 1, false));
        Go("Cellar", "EnterPoint");
        (World.PlayerName, World.PlayerAva, World.Vehicle) = ("Bob", 1, null);
        LoadGameLogic.LoadGame(World, 1);
        Assert.True(world.Test.App.RunUntil(() => World.LevelName == "Yard" && !World.IsLevelLoading));
        world.Test.App.RunFrames(2);
        Assert.Equal(("Ann", 3, "Car", "Yard", "Box1"), (World.PlayerName, World.PlayerAva, World.Vehicle!.proto, World.Vehicle.location, Boxes()));
        var player = World.PlayerCharacter;
        // The comparison with null also tells whether the object has been destroyed, which a plain
        // reference check would not.
        Assert.Equal((false, "Player", new Vector3(7, 0, 5)), (player == null, player!.Name, player.Position));
        // Loading makes a new player; references to the one before must not be used any longer.
        Assert.NotSame(world.Player, player);
        // Cellar was visited after the save, so its progress must not leak into the loaded game.
        Assert.False(File.Exists(SaveGameLogic.GetProgressPath("Cellar.dat")));
        Assert.Empty(world.Test.Errors);
    }

    [Fact]
    public void What_belongs_to_no_level_outlives_all()
    {
        var heard = new List<string>();
        World.gameEvents.onInvetoryOpen += () => heard.Add("open");
        World.gameEvents.onStun += () => heard.Add("stun");
        World.onScrollTime.Add((ref long _) => false);
        Go("Yard", "EnterPoint");
        World.gameEvents.OnInvetoryOpen();
        World.gameEvents.OnStun();
        // Listeners for opening the inventory survive a level change, while those for stuns and
        // the scroll subscribers are removed.
        Assert.Equal(["open"], heard);
        Assert.Empty(World.onScrollTime);
        World.ReleaseCurrentLevel();
        // Releasing without loading another level leaves neither entities nor a level root.
        Assert.Equal((0, true), (Game.GetAllEntities().Length, App.Current.Scene.Find("Level") == null));
    }

    /// <summary>
    /// In the last row the path names Yard, but the entity given there carries Cellar under
    /// "__RANDOM_LEVEL", and that is what counts.
    /// </summary>
    [Theory]
    [InlineData("LevelOut", "\"levelPath\": \"Cellar\"", "Cellar")]
    [InlineData("CutSceneLevelOut", "\"levelPath\": \"Cellar\", \"cutScene\": \"Road\"", "Cellar")]
    [InlineData("LevelRandomOut", "\"levelPath\": [\"Cellar\"], \"levelEntity\": \"\"", "Cellar")]
    [InlineData("LevelRandomOut", "\"levelPath\": [\"Yard\"], \"levelEntity\": \"Box1\"", "Cellar")]
    public void An_exit_leads_on_soon_after_the_player_enters(string kind, string fields, string target)
    {
        Go("Yard", "EnterPoint");
        App.Current.Scene.Find("Box1")!.Get<EntityComponent>()!.Entity!.AddKeyValue("__RANDOM_LEVEL", "Cellar");
        var exit = world.Test.Template($$"""{ "name": "Exit", "BoxCollider": { "size": [2, 2, 2], "isTrigger": true }, "{{kind}}": { {{fields}} } }""").Instantiate(new Vector3(50, 0, 0), Quaternion.Identity);
        // The body and collider give the exit's trigger something to notice. Being kinematic, the
        // player is not moved by physics.
        world.Player.SceneObject.Add<Body>().Kinematic = true;
        world.Player.SceneObject.Add<SphereCollider>();
        // Far from the player the exit must do nothing, however long it stands there.
        world.Test.App.RunFrames(40);
        Assert.Equal("Yard", World.LevelName);
        exit.Position = world.Player.Position;
        world.Test.App.RunFrames(20);
        // The exit waits a while after the player enters, so 20 frames are not enough yet.
        Assert.Equal("Yard", World.LevelName);
        Assert.True(world.Test.App.RunUntil(() => World.LevelName == target && !World.IsLevelLoading, 3));
    }

    [Fact]
    public void Where_the_party_stood_before_means_nothing_in_the_next_level()
    {
        // Exit and fire both cover 13 to 17 on each axis, well away from the entrance. Only a
        // player still at his position from the previous level could touch them.
        Level("Trap", "", """
            , { "name": "Exit", "position": [15, 0, 15], "BoxCollider": { "size": [4, 4, 4], "isTrigger": true }, "LevelOut": { "levelPath": "Cellar" } },
            { "name": "Fire", "position": [15, 0, 15], "BoxCollider": { "size": [4, 4, 4], "isTrigger": true }, "DamageZone": { "_valuePerSec": 1, "_threshold": 0 } }
            """);
        Go("Yard", "EnterPoint");
        var player = world.Player;
        player.SceneObject.Add<Body>().Kinematic = true;
        player.SceneObject.Add<SphereCollider>();
        // Stands where the traps of the next level will be, just before changing to it.
        player.Position = new Vector3(15, 0, 15);
        world.Test.App.RunFrames(2);
        Go("Trap", "EnterPoint");
        // Sixty frames leave time for the delay of the exit, which would otherwise hide a wrong
        // trigger.
        world.Test.App.RunFrames(60);
        Assert.Equal(("Trap", 0), (World.LevelName, player.Character.ReceivedDamage.Value));
    }

    /// <summary>
    /// Lists only entities that are saved with the level, which leaves out the player.
    /// </summary>
    static string Boxes() => string.Join(",", Game.GetAllEntities().Where(x => x.GetMask() == SaveMask.Level).Select(x => x.Name));

    void Level(string name, string entities, string places = "")
    {
        // One entry for each of the 10 by 10 cells. Further places are appended behind the
        // entrance, so that text must begin with a comma.
        var cells = string.Join(",", Enumerable.Repeat("""{ "walkable": true }""", 100));
        world.Test.Write($"Levels/{name}/Level.template", $$"""
            { "name": "Level", "Pathfinder": { "width": 10, "height": 10, "map": [{{cells}}] },
              "children": [{ "name": "EnterPoint", "position": [6.5, 0, 5.5], "rotation": [0, 90, 0] }{{places}}] }
            """);
        world.Test.Write($"Levels/{name}/Entities.json", $"[{entities}]");
    }

    void Go(string level, string entrance)
    {
        World.NextLevel(level, entrance, true, false);
        // The name is checked too: a request is only taken up in a later frame, so right after the
        // call nothing is loading yet.
        Assert.True(world.Test.App.RunUntil(() => World.LevelName == level && !World.IsLevelLoading));
        world.Test.App.RunFrames(2);
    }
}
