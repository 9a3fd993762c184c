using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class WorkFolderTests
{
    [Fact]
    public void A_second_game_leaves_the_work_of_the_first_alone()
    {
        using var test = new TestApp();
        Files.WriteText("Progress/Visited.dat", "[]");
        using (File.Open(Path.Combine(Files.DataFolder, "Progress.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            LoadGameLogic.PrepareLoadGame("");
            SaveGameLogic.SaveFogOfWar("Camp", new byte[4096]);
        }
        Assert.Equal((true, false, true), (Files.Exists("Progress/Visited.dat"), Files.Exists("Progress/Camp.fog"), Files.Exists("Progress 2/Camp.fog")));
    }
}
