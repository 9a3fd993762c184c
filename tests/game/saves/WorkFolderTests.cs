/*
 * Checks that two games running on the same data folder keep their work apart. Whoever holds
 * Progress.lock open owns the folder Progress; a game that finds it taken works in another folder.
 * Open plays the part of the other game by holding that file.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class WorkFolderTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_second_game_leaves_the_work_of_the_first_alone(bool first)
    {
        using var test = new TestApp();
        // Before the very first game there is no folder yet.
        Files.DeleteFolder(Files.DataFolder);
        var work = Path.Combine(Files.DataFolder, "Progress");
        if (!first)
            Files.WriteText("Progress/Visited.dat", "[]");
        // The lock must be taken before the first call that needs the work folder.
        using var other = first ? null : Open();
        LoadGameLogic.PrepareLoadGame("");
        SaveGameLogic.SaveFogOfWar("Camp", new byte[4096]);
        // The second game gets another path, writes no fog into Progress and leaves Visited.dat
        // there.
        Assert.Equal((first, first, !first), (SaveGameLogic.ProgressPath == work, File.Exists(work + "/Camp.fog"), File.Exists(work + "/Visited.dat")));
        if (first)
            Assert.Throws<IOException>(Open);
    }

    [Fact]
    public void A_start_removes_its_own_leftovers_and_no_copy_of_the_player_s()
    {
        using var test = new TestApp();
        string[] copies = ["Progress copy", "Progress.old", "Progress.2 copy", "Progress2"];
        foreach (var folder in copies.Append("Progress.1").Append("Progress.12"))
            Files.WriteText(folder + "/Camp.dat", "[]");
        LoadGameLogic.PrepareLoadGame("");
        // Just the names ending in a dot and a number are cleared away. The pattern asks for at
        // least one more character, so Progress itself is not listed.
        Assert.Equal(copies.Order(), Directory.GetDirectories(Files.DataFolder, "Progress?*").Select(Path.GetFileName).Order());
    }

    static FileStream Open() => File.Open(Path.Combine(Files.DataFolder, "Progress.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
}
