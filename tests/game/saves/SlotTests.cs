/*
 * Checks the save slots: what a slot tells about itself, what remains after a failed save, and how
 * damaged archives are refused. The constructor gives the test world a level name and no real
 * level, so saving and loading work on small data. The tests then look at the files in the data
 * folder, the slot's info and the last line the player sees in the log. A slot is an archive
 * ending in .sg, but a folder of the same name without that ending is still read.
 */
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class SlotTests : IDisposable
{
    readonly TestWorld world = new();

    public SlotTests()
    {
        world.Game.mLevelName = "Camp";
        world.Test.Forget();
    }

    static string Folder => Files.DataFolder;

    static string Archive => Path.Combine(Folder, "Save_3_v10.sg");

    string LastLine => world.Game.HUD.Log.Lines.LastOrDefault() ?? "";

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_slot_tells_what_it_holds()
    {
        var game = world.Game;
        Assert.True(SaveGameLogic.GetSaveGameMetaInfo(3).IsEmpty);
        game.worldTime.SetStartWorldTime(90_000);
        // Quotes and letters beyond ASCII must survive in the slot's info as well.
        game.PlayerName = "Ann \"Ёж\"";
        game.SetGameDifficult(Game.GameDifficult.Expert);
        world.Player.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.ChildProdigy);
        Assert.True(SaveGameLogic.SaveGame(game, 3, true));
        var slot = SaveGameLogic.GetSaveGameMetaInfo(3);
        Assert.Equal(("Camp", 90_000L, "Ann \"Ёж\"", (int)Game.GameDifficult.Expert, 5, true), (slot.locationId, slot.time, slot.playerName, slot.difficult, slot.strength, slot.childprodigy));
        Assert.Null(slot.teamMates);
        // Asking again without a new save returns the very same object, so the archive is not read
        // anew.
        Assert.Same(slot, SaveGameLogic.GetSaveGameMetaInfo(3));

        TestWorld.Character("Dog").Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // The archive is made a day old, so the next save surely bears another time, and the info
        // remembered above has to give way to one that lists the dog.
        File.SetLastWriteTime(Archive, DateTime.Now.AddDays(-1));
        Assert.True(SaveGameLogic.SaveGame(game, 3, true));
        Assert.Equal(["Dog"], SaveGameLogic.GetSaveGameMetaInfo(3).teamMates!);
        SaveGameLogic.RemoveSave(3);
        Assert.Equal((false, true), (SaveGameLogic.SaveExist(3), SaveGameLogic.GetSaveGameMetaInfo(3).IsEmpty));
        Assert.Empty(world.Test.Errors);
    }

    /// <summary>Something else lies where a file should go, which stands for a full disk and all other faults.</summary>
    [Theory]
    [InlineData("Progress", "save_error_1")]
    [InlineData("Save_3_v10.progress", "save_error_4")]
    [InlineData("Save_3_v10.sg", "save_error_3")]
    public void A_failed_save_harms_nothing(string obstacle, string message)
    {
        // The slot already holds a save in the folder form. Its level, Old, is what must still be
        // readable after the failure.
        Directory.CreateDirectory(Path.Combine(Folder, "Save_3_v10"));
        File.WriteAllText(Path.Combine(Folder, "Save_3_v10/save.dat"), """{"level":"Old"}""");
        // Where a folder is needed a file is put, and where a file is needed a folder with
        // something in it, so that it cannot simply be replaced.
        if (obstacle == "Progress")
            File.WriteAllText(Path.Combine(Folder, obstacle), "");
        else
            Directory.CreateDirectory(Path.Combine(Folder, obstacle, "inner"));
        Assert.False(SaveGameLogic.SaveGame(world.Game, 3, true));
        Assert.Equal(Localization.Localize("notification." + message), LastLine);
        Assert.Equal("Old", SaveGameLogic.GetSaveGameMetaInfo(3).locationId);

        FileOrFolderGone(Path.Combine(Folder, obstacle));
        Assert.True(SaveGameLogic.SaveGame(world.Game, 3, true));
        // Once a save succeeds, the archive takes over and the old folder is removed.
        Assert.Equal(("Camp", false), (SaveGameLogic.GetSaveGameMetaInfo(3).locationId, Directory.Exists(Path.Combine(Folder, "Save_3_v10"))));
        Assert.Equal(["Progress", "Save_3_v10.sg"], Names());
    }

    [Fact]
    public void The_last_save_is_the_newest_also_when_the_clock_was_set_back()
    {
        Assert.True(SaveGameLogic.SaveGame(world.Game, 5, false));
        // The newest archive is dated an hour ahead, as if the clock had since been set back. The
        // next save must still get a later time, or slot 5 would pass for the last one.
        File.SetLastWriteTimeUtc(SaveGameLogic.GetSaveGamePath(5) + ".sg", DateTime.UtcNow.AddHours(1));
        Assert.True(SaveGameLogic.SaveGame(world.Game, 3, false));
        Assert.True(SaveGameLogic.GetSaveMetaSlotWriteTime(5, out var before) && SaveGameLogic.GetSaveMetaSlotWriteTime(3, out var last) && last > before);
        // Local time has one hour twice in autumn.
        Assert.Equal(DateTimeKind.Utc, before.Kind);
    }

    [Fact]
    public void The_dead_save_nothing()
    {
        world.Player.Character.InDead = true;
        Assert.False(SaveGameLogic.SaveGame(world.Game, 3, true));
        // Not even the work folder may appear, so the refusal comes before anything is written.
        Assert.Empty(Names());
    }

    [Fact]
    public void A_damaged_save_is_refused_and_the_game_goes_on()
    {
        Assert.True(SaveGameLogic.SaveGame(world.Game, 3, false));
        var whole = File.ReadAllBytes(Archive);
        // This file stands for the progress of the running game. If a refused load had already
        // replaced the work folder, it would be gone.
        File.WriteAllText(Path.Combine(Folder, "Progress/Visited.dat"), "[]");
        // A fixed seed gives the same damage on each run, so a failing round can be repeated.
        var random = new Random(3);
        for (var round = 0; round < 60; round++)
        {
            // Even rounds cut the archive short, round 0 down to nothing. Odd rounds keep the
            // length and overwrite four bytes in a row with one value.
            var bytes = whole.ToArray();
            // The first bytes hold a date and the like, which make no difference.
            if (round % 2 == 0)
                bytes = bytes[..(round == 0 ? 0 : random.Next(bytes.Length))];
            else
                bytes.AsSpan(random.Next(12, bytes.Length - 4), 4).Fill((byte)random.Next(256));
            File.WriteAllBytes(Archive, bytes);
            LoadGameLogic.LoadGame(world.Game, 3);
            Assert.Equal("Camp", world.Game.mLevelName);
            Assert.True(File.Exists(Path.Combine(Folder, "Progress/Visited.dat")), $"round {round}");
            Assert.Equal(Localization.Localize("notification.load_error"), LastLine);
        }
        Assert.Equal(["Progress", "Save_3_v10.sg"], Names());
        // Slot 4 was never saved; loading it must leave the work folder alone too.
        LoadGameLogic.LoadGame(world.Game, 4);
        Assert.True(File.Exists(Path.Combine(Folder, "Progress/Visited.dat")));
        // An empty name means starting without a save, which does clear the work folder.
        Assert.True(LoadGameLogic.PrepareLoadGame(""));
        Assert.False(Directory.Exists(Path.Combine(Folder, "Progress")));
    }

    /// <summary>All but the sign that a game runs here.</summary>
    static IEnumerable<string?> Names() => Directory.GetFileSystemEntries(Folder).Select(Path.GetFileName).Where(x => x != "Progress.lock").Order();

    static void FileOrFolderGone(string path)
    {
        // The obstacle may be either kind. A folder is deleted with its contents, since it holds
        // another one.
        if (File.Exists(path))
            File.Delete(path);
        else
            Directory.Delete(path, true);
    }
}
