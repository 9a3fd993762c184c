/*
 * Spoils saves, folders and input on purpose, and checks that the game refuses them or carries on
 * in a usable state. The constructor starts the real content in the main menu, saves to slot 5
 * (Whole) and lays the same save out as an open folder in slot 6 (Damaged). Tests change texts in
 * slot 6 with Spoil, then call LoadGame where they expect a refusal, or Load, which runs frames
 * until the level stands. Going back to the main menu makes another Game, so World is read anew
 * each time, and tests that wait for the change keep the old one in "before".
 */
using System.IO.Compression;
using System.Numerics;
using System.Text;
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Tests;

/// <summary>What disks, hands and lost add-ons make of files. The running game outlives it, or the player is told.</summary>
public sealed class DamageTests : IDisposable
{
    const int Whole = 5;
    const int Damaged = 6;

    readonly App app;

    public DamageTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        app.RunFrames(2);
        // The save below needs a player who is set up, which takes some frames after the scene is
        // loaded.
        Assert.True(app.RunUntil(HasMenu, 5));
        // The save is made in the main menu but bears the name of a real level, so loading it
        // leads there.
        World.mLevelName = "Camp";
        // Differs from the 1 and 2 of the perk point test, so that a value that comes from this
        // save can be recognised.
        World.freePerkPoints.Set(7);
        // Saving also leaves its files unpacked in ProgressPath. The copy made of them next is
        // what Spoil can edit as plain text.
        Assert.True(SaveGameLogic.SaveGame(World, Whole, false));
        // Slots were once folders, which are easier to spoil.
        Files.CopyFolder(SaveGameLogic.ProgressPath, SaveGameLogic.GetSaveGamePath(Damaged));
    }

    static Game World => Game.World;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Each row breaks one thing a load can't do without: the player's class, mark or proto, the
    /// closing brackets, or the level. Of the three false level names one has no file, one is the
    /// name of another file in the save, and one is a path.
    /// </summary>
    [Theory]
    [InlineData("player.dat", "\"class\":\"Character\"", "\"class\":\"Nobody\"")]
    [InlineData("player.dat", "\"caps\":\"Player\"", "\"caps\":\"Anybody\"")]
    [InlineData("player.dat", "\"proto\":", "\"lost\":")]
    [InlineData("player.dat", " ]", "")]
    [InlineData("save.dat", "\"level\":\"Camp\"", "\"level\":\"Sunken\"")]
    [InlineData("save.dat", "\"level\":\"Camp\"", "\"level\":\"player\"")]
    [InlineData("save.dat", "\"level\":\"Camp\"", "\"level\":\"Camp/Save\"")]
    public void A_save_that_nobody_could_play_is_refused(string file, string old, string now)
    {
        Spoil(file, old, now);
        Assert.False(LoadGameLogic.LoadGame(World, Damaged));
        // A load that had begun in spite of the refusal would show within these frames. The
        // running game has to keep its level and its player.
        app.RunFrames(3);
        Assert.Equal(("Camp", false, false), (World.LevelName, World.IsLevelLoading, World.PlayerCharacter == null));
    }

    /// <summary>
    /// Times below the range become 0, those above it WorldTime.End.
    /// </summary>
    [Theory]
    [InlineData("-2147483648", 0)]
    [InlineData("9223372036854775807", WorldTime.End)]
    public void Time_stays_within_what_the_clock_can_show(string saved, long read)
    {
        Spoil("save.dat", $"\"worldTime\":\"{World.worldTime.Time}\"", $"\"worldTime\":\"{saved}\"");
        var slot = SaveGameLogic.GetSaveGameMetaInfo(Damaged);
        // The limit has to hold already in the data shown for a slot, before anything is loaded,
        // and the date made from it must not be empty.
        Assert.Equal((read, false), (slot.time, Game.GetDateByTime(slot.time, Game.DayTimeFormat.FullDayName).Length == 0));
        Load(Damaged);
        // The clock goes on while frames run, hence the hour allowed on top.
        Assert.InRange(World.worldTime.Time, read, read + WorldTime.HourInMs);
        // Added to the current time, these values could overflow. The test asks no more than that
        // both calls return and that a game can be loaded afterwards.
        World.ScrollTime(long.MaxValue, false);
        World.ScrollTime(long.MinValue, false);
        Load(Whole);
    }

    [Fact]
    public void Free_perk_points_belong_to_the_saved_game()
    {
        World.freePerkPoints.Set(1);
        Load(Whole);
        Assert.Equal(7, World.freePerkPoints.Value);
        // Under another name the field is missing for the loader. The points then come out as 2,
        // not as the 7 that the running game still has from the load before.
        Spoil("player.dat", "freePerkPoints", "unknown");
        Load(Damaged);
        Assert.Equal(2, World.freePerkPoints.Value);
    }

    [Fact]
    public void Nobody_plays_without_the_player()
    {
        // The player has to be switched on after the load, whatever the save says.
        Spoil("player.dat", "\"active\":\"true\"", "\"active\":\"false\"");
        Load(Damaged);
        Assert.True(World.PlayerCharacter!.SceneObject.Active);
    }

    [Fact]
    public void What_cant_be_deleted_neither_stops_a_load_nor_comes_along()
    {
        File.WriteAllText(SaveGameLogic.GetProgressPath("Visited.dat"), "[]");
        // Nobody can name what lies at the end of this.
        var deep = string.Join('/', Enumerable.Repeat(new string('x', 250), 9));
        // Nine names of 250 characters make 2,258 with the slashes, so two such chains exceed the
        // 4,096 that Linux allows for a path. It can't be created in one go, so the second chain
        // is made elsewhere and moved below the first.
        Directory.CreateDirectory(Path.Combine(Files.DataFolder, "Progress", deep));
        Directory.CreateDirectory(Path.Combine(Files.DataFolder, "Other", deep));
        Directory.Move(Path.Combine(Files.DataFolder, "Other"), Path.Combine(Files.DataFolder, "Progress", deep, "Other"));
        try
        {
            // Old progress that can't be deleted must not make the load fail, and its Visited.dat
            // must not show up among the files of the loaded game.
            Assert.True(LoadGameLogic.LoadGame(World, Whole));
            Assert.Equal(["Camp.dat", "Camp.fog", "player.dat", "save.dat"], InWork());
            Assert.True(LoadGameLogic.PrepareLoadGame(""));
            Assert.Empty(InWork());
        }
        finally
        {
            // The folder may have been renamed by now, so it is looked for under all names that
            // begin with Progress. Moving the inner chain out makes both paths short enough to be
            // deleted, also when an assertion has failed.
            var left = Directory.GetDirectories(Files.DataFolder, "Progress*").Select(x => Path.Combine(x, deep, "Other")).Single(Directory.Exists);
            Directory.Move(left, Path.Combine(Files.DataFolder, "Other"));
        }

        // A missing folder counts as empty, and the screenshot is left out of the comparison.
        static IEnumerable<string?> InWork() =>
            Directory.Exists(SaveGameLogic.ProgressPath) ? Directory.GetFileSystemEntries(SaveGameLogic.ProgressPath).Select(Path.GetFileName).Where(x => x != "Screenshot.png").Order() : [];
    }

    [Fact]
    public void A_save_that_vanishes_while_it_is_taken_up_leads_to_the_main_menu()
    {
        var before = World;
        Assert.True(LoadGameLogic.LoadGame(World, Whole));
        // LoadGame has answered true, but the files are read in later frames, so they can still
        // vanish in between.
        Directory.Delete(SaveGameLogic.ProgressPath, true);
        // A menu alone would prove little. A different Game object shows that the main menu was
        // really loaded anew.
        Assert.True(app.RunUntil(() => !ReferenceEquals(before, World) && HasMenu(), 5));
        Assert.True(World.HUD.InfoMessage.IsShown);
        Load(Whole);
    }

    [Fact]
    public void Who_saves_after_the_other_levels_were_lost_is_told()
    {
        Load(Whole);
        // The first save was made in the main menu, which has no such folder.
        World.HUD.Log.Clear();
        var lost = Localization.Localize("notification.levels_lost");
        Assert.True(SaveGameLogic.SaveGame(World, 7, true));
        Assert.DoesNotContain(lost, World.HUD.Log.Lines);
        // The folder holds what the game knows of other levels. Without it the save still
        // succeeds, so the return value tells nothing and the notice has to.
        Directory.Delete(SaveGameLogic.ProgressPath, true);
        Assert.True(SaveGameLogic.SaveGame(World, 7, true));
        Assert.Contains(lost, World.HUD.Log.Lines);
    }

    [Fact]
    public void Who_left_before_the_first_lesson_gets_it_in_the_loaded_game()
    {
        Load(Whole);
        // The save was made before the lesson was shown, so it has to come up by itself after the
        // load. Hiding it counts as having done it.
        Assert.True(app.RunUntil(() => World.HUD.TutorialOverlay.IsShown, 10));
        World.HUD.TutorialOverlay.Hide();
        Assert.True(TutorialStep1.IsDone);
    }

    [Fact]
    public void Who_has_one_life_leaves_after_a_save_or_knowing_what_is_lost()
    {
        Load(Whole);
        var before = World;
        World.SetGameDifficult(Game.GameDifficult.Survive);
        // A folder with the name the save needs for itself makes each save to this slot fail until
        // it is deleted.
        var obstacle = SaveGameLogic.GetSaveGamePath(CircleSavesController.SurviveSlot) + ".progress";
        Directory.CreateDirectory(obstacle);
        Leave();
        // The failed save keeps the player in the level. As this slot holds nothing yet, the
        // question says that all would be lost.
        Assert.Equal(("Camp", Localization.Localize("notification.save_error_4")), (World.LevelName, World.HUD.Log.Lines[^1]));
        Assert.Equal(Localization.Localize("exitmenu.all_lost"), Question());
        World.HUD.m_MsgBox.OnNo();
        Assert.Equal((false, false), (World.HUD.m_MsgBox.IsShown, World.HUD.m_Menu.Active));
        Directory.Delete(obstacle);
        Assert.True(SaveGameLogic.SaveGame(World, CircleSavesController.SurviveSlot, false));
        // With a save 75 minutes old and the next one failing, the question names the span that
        // would be lost, 1 h 15 min, written with no-break spaces.
        File.SetLastWriteTime(SaveGameLogic.GetSaveGamePath(CircleSavesController.SurviveSlot) + ".sg", DateTime.Now.AddMinutes(-75));
        Directory.CreateDirectory(obstacle);
        Leave();
        Assert.Contains("1\u00a0h 15\u00a0min", Question(), StringComparison.Ordinal);
        World.HUD.m_MsgBox.OnYes();
        Assert.True(app.RunUntil(() => !ReferenceEquals(before, World) && HasMenu(), 5));
        Directory.Delete(obstacle);
        Load(Whole);
        // Loading the main menu has replaced the Game, so the one to compare with has to be taken
        // again.
        before = World;
        World.SetGameDifficult(Game.GameDifficult.Survive);
        Leave();
        Assert.True(app.RunUntil(() => !ReferenceEquals(before, World) && HasMenu(), 5));
        // The file was dated 75 minutes back above, so a fresh time proves that leaving has
        // written it.
        Assert.True(DateTime.Now - File.GetLastWriteTime(SaveGameLogic.GetSaveGamePath(CircleSavesController.SurviveSlot) + ".sg") < TimeSpan.FromMinutes(5));

        // In the main menu there is nothing to save, whatever was chosen there.
        World.SetGameDifficult(Game.GameDifficult.Survive);
        SaveGameLogic.RemoveSave(CircleSavesController.SurviveSlot);
        // True means here that the player may leave, not that something was written.
        Assert.True(World.HUD.TrySaveOnlyLife());
        Assert.False(SaveGameLogic.SaveExist(CircleSavesController.SurviveSlot));
        Load(Whole);
        World.SetGameDifficult(Game.GameDifficult.Survive);
        // Closing the window asks no question, so the save has to be made on the way out.
        app.Quit();
        Assert.True(SaveGameLogic.SaveExist(CircleSavesController.SurviveSlot), "who closes the window loses what happened");

        // One message box serves for two questions. OnYes confirms leaving, and within the three
        // frames the save is tried and, if it fails, the second question appears.
        void Leave()
        {
            World.HUD.ToMainMenu();
            World.HUD.m_MsgBox.OnYes();
            app.RunFrames(3);
        }

        static string Question() => World.HUD.m_MsgBox.SceneObject.GetInChildren<Label>()!.Text;
    }

    [Fact]
    public void The_menu_opens_without_a_player_too()
    {
        Load(Whole);
        // An open modal could take the key for itself, so the test waits until there is none.
        Assert.True(app.RunUntil(() => !World.HUD.HasModal, 10));
        World.PlayerCharacter!.SceneObject.DestroyNow();
        app.Get<InputSource>().Play().Tap(KeyCode.Escape).Run();
        app.RunFrames(2);
        Assert.True(World.HUD.m_Menu.Active);
    }

    [Fact]
    public void Nothing_is_deeper_or_larger_than_a_machine_can_bear()
    {
        // A parser that calls itself for each bracket would run out of stack, which ends the
        // process and can't be caught. A FormatException shows that the depth is limited.
        const int depth = 200_000;
        Assert.Throws<FormatException>(() => JParser.Parse(new string('[', depth)));
        Assert.Throws<FormatException>(() => new TableBuilder().Build(string.Concat(Enumerable.Repeat("{\"a\":", depth))));

        var archive = Path.Combine(Files.DataFolder, "Bomb.sg");
        using (var packed = new BinaryWriter(new GZipStream(File.Create(archive), CompressionLevel.Fastest)))
        {
            packed.Write("save.dat".Length);
            packed.Write(Encoding.Unicode.GetBytes("save.dat"));
            // Announces 2,147,483,647 bytes and delivers none. The record has to be refused for
            // its length, before memory is taken for it.
            packed.Write(int.MaxValue);
        }
        Assert.Throws<InvalidDataException>(() => ZIPHelper.DecompressToFileBytes(archive, "save.dat"));
    }

    [Fact]
    public void No_name_finds_nothing_and_the_largest_chest_covers_no_more_than_the_level()
    {
        Assert.Null(GameUtils.FindHierarchicalObject(""));
        var grid = TestWorld.Level(8, walkable: true);
        // The level has 8 × 8 = 64 cells and the box reaches far beyond them. Its range has to be
        // cut to the grid before the cells are gone through.
        var chest = new SceneObject("Chest") { LocalScale = new Vector3(int.MaxValue) }.Add<BoxCollider>();
        var cells = new List<int>();
        grid.LockByCollider(chest, false, cells);
        Assert.InRange(cells.Count, 0, 64);
    }

    /// <summary>
    /// False as well while there is no World or no player, so it can be asked in any frame of a
    /// change of scene.
    /// </summary>
    static bool HasMenu() => World is { PlayerCharacter.IsInited: true } && World.MainMenuStorage != null;

    /// <summary>
    /// Replaces every occurrence. The check beforehand makes a test fail here when the form of
    /// saves has changed, instead of going on with an unspoilt save.
    /// </summary>
    static void Spoil(string file, string old, string now)
    {
        var path = Path.Combine(SaveGameLogic.GetSaveGamePath(Damaged), file);
        var text = File.ReadAllText(path);
        Assert.Contains(old, text, StringComparison.Ordinal);
        File.WriteAllText(path, text.Replace(old, now, StringComparison.Ordinal));
    }

    /// <summary>
    /// LoadGame only starts the load. The level's name can't show the end of it, since the running
    /// game may be called Camp already, so the loading flag is waited for too.
    /// </summary>
    void Load(int slot)
    {
        Assert.True(LoadGameLogic.LoadGame(World, slot));
        Assert.True(app.RunUntil(() => World.LevelName == "Camp" && !World.IsLevelLoading, 10));
        app.RunFrames(3);
        Assert.NotNull(World.PlayerCharacter);
    }
}
