/*
 * Plays the shipped game without a screen and checks that saving, loading and changing levels
 * bring back what was there. The constructor writes two small levels into the data folder, opens
 * them as a bundle, and then creates the game and its player. Most tests call Begin, change the
 * world, save or travel, and wait in Arrive until the level stands. World and Lines turn the state
 * into text for comparison, while Look checks the live scene. Errors from the log gather in a list
 * that several tests expect to be empty at the end.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk.Tests;

/// <summary>Plays with what the game ships, in two levels of its own.</summary>
public sealed class PlayTests : IDisposable
{
    /// <summary>A cell of the fog.</summary>
    const int SeenInBeginning = (32 * Game.FogOfWarMapX) + 32;

    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly List<string> errors = [];
    readonly Game game;
    Vector3 fallen;

    public PlayTests()
    {
        // The event is static, so Dispose must remove this handler, or it would go on collecting
        // messages from later tests.
        Log.Written += Remember;
        Localization.Setup("en", true);
        Level("Beginning", """
            { "class": "Chest", "proto": "Chest", "name": "Chest", "lockLevel": 0, "inventory": [{ "class": "Item", "proto": "Rope", "count": 2 }, { "class": "Item", "proto": "Tape" }], "transform": { "pos": [5, 0, 5] } },
            { "class": "Door", "proto": "PlankDoor", "name": "Door", "transform": { "pos": [11, 0, 12] } },
            { "class": "Door", "proto": "PlankDoor", "name": "Weak door", "transform": { "pos": [21, 0, 12] } },
            { "class": "Item", "proto": "Wrench", "name": "Wrench", "transform": { "pos": [9, 0, 5], "rot": [0, 30, 0] } },
            { "class": "Character", "proto": "Man", "character": "Settler", "fraction": "wardens", "name": "Victim", "inventory": [{ "class": "Item", "proto": "Matches" }], "transform": { "pos": [25, 0, 25] } },
            { "class": "Character", "proto": "Woman", "character": "Settler", "fraction": "wardens", "name": "Witness", "transform": { "pos": [31, 0, 31] } },
            { "class": "Character", "proto": "Dog", "character": "Dog", "fraction": "player", "name": "Rex", "transform": { "pos": [9, 0, 9] } }
            """);
        Level("Cellar", """{ "class": "Item", "proto": "Rope", "name": "Rope", "transform": { "pos": [5, 0, 5] } }""");
        // Both levels are written before the bundle is opened, and the bundle is added before the
        // game that will look for them is created.
        ResourceManager.AddBundle("levels", AssetBundle.Open(Files.DataFolder));
        game = ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<Game>()!;
        var player = ResourceManager.Load<CreatureProto>("Entities/Creature/Woman", ResourceManager.EXT_ASSET)!.Template!.Instantiate();
        player.Name = "Player";
        player.Get<CharacterComponent>()!.LoadEntity("""{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""");
        app.RunFrames(5);
        // Messages from starting up are dropped, so that the tests judge what happens afterwards.
        errors.Clear();
    }

    CharacterComponent Player => game.PlayerCharacter!;

    public void Dispose()
    {
        Log.Written -= Remember;
        ResourceManager.RemoveBundles();
        app.Dispose();
    }

    [Fact]
    public void A_played_game_comes_back_as_it_was_twice()
    {
        Begin();
        Play();
        // The first round loads slot 5 as SaveGame wrote it. The second loads slot 6, a plain copy
        // of the work folder, and so covers the older folder form.
        for (var round = 0; round < 2; round++)
        {
            // The game stands still, so the text taken by World and the save describe the same
            // moment.
            game.SetPaused(true);
            var (before, time) = (World(), game.worldTime.Time);
            Assert.True(SaveGameLogic.SaveGame(game, 5, true));
            // Slots were once folders.
            if (round == 1)
                Files.CopyFolder(SaveGameLogic.ProgressPath, SaveGameLogic.GetSaveGamePath(6));
            // The running game is spoiled on purpose: if loading left any of this alone, the
            // comparison below would fail.
            Player.Character.Inventory.Clear();
            Find<ChestComponent>("Chest").SceneObject.DestroyNow();
            game.quest.ResetQuest("WATER");
            LoadGameLogic.LoadGame(game, 5 + round);
            Arrive("Beginning");
            // A loaded game goes on at once.
            Assert.InRange(game.worldTime.Time - time, 0, 200);
            // The clock has moved on a little while the level was loading. It is part of the
            // header text, so it is set back before the texts are compared.
            game.worldTime.SetStartWorldTime(time);
            Assert.Equal(before, World());
            game.SetPaused(false);
            // Some time passes before the scene is checked, so faults that show up after a few
            // frames are caught too.
            app.RunFrames(200);
            Look();
        }
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void A_level_that_was_left_is_found_again_also_through_a_save()
    {
        Begin();
        Play();
        // The fog is copied, since it is compared much later, after two changes of level and a
        // load.
        var (level, fog) = (Lines(SaveMask.Level), game.FogOfWar.ToArray());
        Go("Cellar", "BackDoor");
        // The team mate came along, the player stands at the BackDoor entrance, and the cell is
        // unseen because the cellar has its own fog.
        Assert.Equal(("Rex", new Vector3(3, 0, 3), 255), (game.GetAllTeamMates().Single().Name, Player.Position, game.FogOfWar[SeenInBeginning]));
        // Taking the rope away changes the cellar, so the save must also remember what is missing
        // from a level.
        Find<ItemComponent>("Rope").SceneObject.DestroyNow();
        Assert.True(SaveGameLogic.SaveGame(game, 5, false));
        // This empties the work folder, so the level left behind can come back from the slot
        // alone.
        LoadGameLogic.PrepareLoadGame("");
        LoadGameLogic.LoadGame(game, 5);
        Arrive("Cellar");
        Assert.Null(App.Current.Scene.Find("Rope"));
        Go("Beginning", "BackDoor");
        Assert.Equal(level, Lines(SaveMask.Level));
        // Seen is 0 and unseen 255, so a value that rose would mean a forgotten cell. Falling
        // values are allowed, because arriving may uncover more.
        Assert.DoesNotContain(fog.Zip(game.FogOfWar), x => x.First < x.Second);
        Look();
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void A_fight_goes_on_where_it_was_saved()
    {
        Begin();
        var enemy = Find<CharacterComponent>("Victim");
        // With a relationship of 0 the two are enemies before both are put into the battle.
        game.relationship.Set(Player, enemy, 0);
        game.battle.ToBattle(Player, false);
        game.battle.ToBattle(enemy, false);
        app.RunFrames(5);
        // An odd number of points shows that the turn goes on as it was and is not begun afresh.
        Player.Character.AP = 3;
        Assert.True(SaveGameLogic.SaveGame(game, 5, false));
        LoadGameLogic.LoadGame(game, 5);
        Arrive("Beginning");
        // Loading must not end the fight and start another, which would leave this line in the
        // log.
        Assert.DoesNotContain(game.HUD.Log.Lines, x => x.Contains(Localization.Localize("notification.battle.end")));
        Assert.Equal((true, true, 3), (game.battle.InBattle, game.battle.IsOwnTurn(Player), Player.Character.AP));
        Assert.True(game.battle.InBattleQueue(Find<CharacterComponent>("Victim")));
        Assert.False(game.battle.InBattleQueue(Find<CharacterComponent>("Witness")));
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void Half_a_level_is_never_saved()
    {
        Begin();
        Assert.True(SaveGameLogic.SaveGame(game, 5, false));
        game.NextLevel("Cellar", "BackDoor", false, false);
        app.RunFrames(1);
        // One frame is too short to finish loading, and a save is refused in that state. The tuple
        // reads the loading flag first, then tries to save.
        Assert.Equal((true, false), (game.IsLevelLoading, SaveGameLogic.SaveGame(game, 5, false)));
        Arrive("Cellar");
        LoadGameLogic.LoadGame(game, 5);
        // Loading a slot blocks saving in the same way, from the moment LoadGame returns until the
        // level has arrived.
        Assert.False(SaveGameLogic.SaveGame(game, 5, false));
        Arrive("Beginning");
        Assert.True(SaveGameLogic.SaveGame(game, 5, false));
    }

    [Fact]
    public void Nobody_leaves_a_level_that_cannot_be_kept()
    {
        Begin();
        app.RunFrames(100);
        // A folder that is not empty takes the place of the level's file, so writing the level
        // must fail.
        Directory.CreateDirectory(SaveGameLogic.GetProgressPath("Beginning.dat") + "/inner");
        game.NextLevel("Cellar", "BackDoor", true, false);
        app.RunFrames(200);
        // The journey is called off completely: the old level stays, and neither the loading flag
        // nor the waiting state is left behind.
        Assert.Equal(("Beginning", false, false), (game.LevelName, game.IsLevelLoading, game.HUD.HasWaitState));
        Assert.Contains(Localization.Localize("notification.save_error_1"), game.HUD.Log.Lines);
        Assert.False(Find<CharacterComponent>("Witness").IsDead);
        Directory.Delete(SaveGameLogic.GetProgressPath("Beginning.dat"), true);
        // With the obstacle gone the same journey succeeds, so the failed attempt has left nothing
        // that blocks it.
        Go("Cellar", "BackDoor");
    }

    void Begin()
    {
        // Every test starts from a new game. Errors logged up to the arrival are dropped.
        game.NewGame(skipTutorial: true);
        Arrive("Beginning");
        errors.Clear();
    }

    void Go(string level, string entrance)
    {
        game.NextLevel(level, entrance, true, false);
        Arrive(level);
    }

    /// <summary>A bit of everything.</summary>
    void Play()
    {
        Player.Character.MainItem[0] = (Item)ResourceManager.Load<WeaponProto>("Entities/Weapon/Revolver", ResourceManager.EXT_ASSET)!.CreateEntity()!;
        Player.Character.Armor = (Uniform)ResourceManager.Load<UniformProto>("Entities/Uniform/Jacket", ResourceManager.EXT_ASSET)!.CreateEntity()!;
        Player.InvalidateWeapon(false, null);
        Player.InvalidateAllSlots(false);
        var chest = Find<ChestComponent>("Chest");
        ChestComponent.LootChest(chest);
        // The first stack in the chest is the two ropes. Moving it leaves the tape, hence the one
        // stack in the chest and the two ropes on the player that Look expects.
        var rope = chest.chest!.Inventory.GetItems()[0];
        chest.chest.Inventory.Remove(rope);
        Player.Character.Inventory.Add(rope, true);
        Find<DoorComponent>("Door").OpenOrClose();
        Find<ChestComponent>("Safe").Open();
        // This much damage destroys the door, so it must be absent after loading, unlike the first
        // door, which is merely open.
        Find<DoorComponent>("Weak door").ApplyDamage(1000);
        var victim = Find<CharacterComponent>("Victim");
        victim.Damage(1000, Player.Position, Player, CharacterComponent.Aim.Torso, false, false, 0, false, 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
        Find<CharacterComponent>("Rex").Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Player.BeginEffect(ResourceManager.Load<EffectProto>("Entities/Effect/poison", ResourceManager.EXT_ASSET)!, null);
        // A 120th of an hour is half a minute, enough to move the clock away from its starting
        // value.
        game.ScrollTime(WorldTime.HourInMs / 120, false);
        game.quest.StartQuest("WATER");
        Game.FogOfWarStep(10, 10, 4, null);
        // Until the dead lie still.
        app.RunFrames(700);
        // The resting place is noted after the body has settled; taken earlier, it would differ
        // from what Look measures.
        fallen = HipsOf("Victim");
    }

    /// <summary>What stands in the saves is also seen in the scene.</summary>
    void Look()
    {
        Assert.Equal((true, 1), (Find<ChestComponent>("Chest").chest!.open, Find<ChestComponent>("Chest").chest!.Inventory.GetItems().Count));
        // This one is part of the level itself.
        Assert.Equal((true, 7), (Find<ChestComponent>("Safe").chest!.open, Find<ChestComponent>("Safe").chest!.pinCode));
        Assert.Equal((true, true), (Find<DoorComponent>("Door").IsOpen, App.Current.Scene.Find("Weak door") == null));
        Assert.Equal((true, false), (Find<CharacterComponent>("Victim").IsDead, Find<CharacterComponent>("Witness").IsDead));
        // The pose is left out of the compared texts, so the body's place is checked here with a
        // small tolerance.
        Assert.InRange(Vector3.Distance(fallen, HipsOf("Victim")), 0, 0.01f);
        Assert.Equal(["Rex"], game.GetAllTeamMates().Select(x => x.Name));
        Assert.Equal((true, 2), (Player.Character.Inventory.FindByName("Rope") is not null, Player.Character.Inventory.FindByName("Rope")!.Count));
        Assert.Single(Player.Character.Effects);
        Assert.Equal(("Revolver", "Jacket"), (Player.Character.MainItem[0]!.Prototype!.Name, Player.Character.Armor!.Prototype!.Name));
        // Rex is missing because he now belongs to the team and not to the level, and the weak
        // door because it was destroyed.
        Assert.Equal(["Chest", "Door", "Safe", "Victim", "Witness", "Wrench"], Game.GetAllEntities().Where(x => x.GetMask() == SaveMask.Level && x.Entity is not null).Select(x => x.Name).Order());
        Assert.Equal(Quest.Status.Active, game.quest.GetStatus("WATER"));
        // A disc of radius 4 covers 49 cells, which the lower limit allows for. The upper limit,
        // under half of the 4096 cells, rules out a fog that was lost and reads as seen
        // everywhere.
        Assert.InRange(game.FogOfWar.Count(x => x == 0), 40, 2000);
    }

    /// <summary>All that is saved.</summary>
    string World() => string.Join("\n\n", game.SerializeHeader().ToString(), Lines(SaveMask.Player), Lines(SaveMask.Level), Convert.ToHexString(game.FogOfWar));

    /// <summary>
    /// Each record gets a line of its own, so a failed comparison points to the thing that differs.
    /// </summary>
    static string Lines(SaveMask mask) => string.Join("\n", Game.SerializeItems(mask).Childs.Select(WithoutPose));

    /// <summary>Bones come back to a hair's breadth, so <see cref="Look"/> sees to them.</summary>
    static string WithoutPose(JNode record)
    {
        record.Remove("ragdollStateV2");
        return record.ToString();
    }

    static Vector3 HipsOf(string name) => Find<CharacterComponent>(name).Skeleton!.HipsLink!.Position;

    /// <summary>
    /// A missing name ends in a null reference, so a test for absence has to ask the scene
    /// directly, as Look does for the weak door.
    /// </summary>
    static T Find<T>(string name) where T : Component => App.Current.Scene.Find(name)!.Get<T>()!;

    void Arrive(string level)
    {
        // The name alone is not enough: when the current level is loaded again, it matches from
        // the start.
        Assert.True(app.RunUntil(() => game.LevelName == level && !game.IsLevelLoading));
        app.RunFrames(5);
    }

    void Remember(LogEntry entry)
    {
        // Warnings and lesser entries are ignored. The text is kept, so a failing test shows what
        // was logged.
        if (entry.Kind >= LogKind.Error)
            errors.Add(entry.Message);
    }

    static void Level(string name, string entities)
    {
        // The map needs 20 by 20 entries, hence 400. The collider spans 40 units, two per cell,
        // and its top lies at height 0, where everything stands.
        var cells = string.Join(",", Enumerable.Repeat("""{ "walkable": true }""", 400));
        var folder = $"assets/resources/Levels/{name}/";
        // The safe sits in the level template and not in the entity list. Its data is JSON inside
        // a JSON string, so its quotes must stay escaped.
        Files.WriteText(folder + "Level.template", $$"""
            { "name": "Level", "Pathfinder": { "width": 20, "height": 20, "map": [{{cells}}] }, "BoxCollider": { "center": [20, -1, 20], "size": [40, 2, 40] },
              "children": [{ "name": "EnterPoint", "position": [7, 0, 7], "rotation": [0, 90, 0] }, { "name": "BackDoor", "position": [3, 0, 3] },
                { "name": "Safe", "template": "Entities/Chest/Chest", "position": [35, 0, 35], "ChestComponent": { "mEntityData": "{\"class\":\"Chest\", \"proto\":\"Chest\", \"pin\":\"7\"}" } }] }
            """);
        // The brackets are added here, so callers pass records separated by commas, with none
        // after the last.
        Files.WriteText(folder + "Entities.json", $"[{entities}]");
    }
}
