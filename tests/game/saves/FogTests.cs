/*
 * Checks the fog of war: how a step uncovers cells, and how the fog of each level is stored in and
 * read from the work folder. The fog is a flat array of 64 rows by 64 columns, in which 0 means
 * seen and 255 unseen. The constructor makes a walkable level 32 cells wide and counts change
 * events, which the first test compares with the cells uncovered.
 */
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class FogTests : IDisposable
{
    readonly TestWorld world = new();
    readonly byte[] fog = new byte[4096];
    int changes;

    public FogTests()
    {
        TestWorld.Level(32, walkable: true);
        world.Game.OnFoWChanged.Add(() => changes++, world.Game);
        // A new array holds zeros, which would count as seen everywhere, so it is cleared before
        // any step.
        Game.FogOfWarClear(fog);
    }

    public void Dispose() => world.Dispose();

    // The level has half as many cells a side as the fog.
    [Theory]
    [InlineData(16, 8, 2, 13, "16,30 18,32 15,31 16,34")]
    [InlineData(0, 0, 2, 6, "0,0 0,2 2,0 1,1")]
    [InlineData(31, 31, 2, 11, "62,62 63,63 60,62")]
    [InlineData(16, 8, 0, 1, "16,32")]
    [InlineData(16, 8, -1, 0, "")]
    [InlineData(-9, 70, 3, 0, "")]
    public void Steps_reveal_a_disc(int x, int y, int radius, int count, string rowsAndColumns)
    {
        Game.FogOfWarStep(x, y, radius, fog);
        Game.FogOfWarStep(x, y, radius, fog);
        // The same step is taken twice but may report a change once. Cell 16,8 lies at row 16,
        // column 32 of the fog, and radius 2 uncovers 13 cells there; in the corner at 0,0 the
        // edges leave 6.
        Assert.Equal((count, count > 0 ? 1 : 0), (fog.Count(b => b == 0), changes));
        foreach (var place in rowsAndColumns.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Assert.Equal(0, fog[(int.Parse(place.Split(',')[0]) * 64) + int.Parse(place.Split(',')[1])]);
    }

    [Fact]
    public void Each_level_keeps_its_fog()
    {
        Game.FogOfWarStep(16, 8, 6, fog);
        SaveGameLogic.SaveFogOfWar("Camp", fog);
        Assert.Equal(fog, world.Game.LoadFogOfWar("Camp"));
        Assert.Equal(4096, world.Game.LoadFogOfWar("Elsewhere").Count(x => x == 255));
        // A short file: what it lacks was not seen.
        Files.WriteBytes("Progress/Camp.fog", new byte[100]);
        Assert.Equal((4096, 100), (world.Game.LoadFogOfWar("Camp").Length, world.Game.LoadFogOfWar("Camp").Count(x => x == 0)));
        Game.ResetLevel("Camp");
        // The second reset finds nothing left to remove and must still pass.
        Game.ResetLevel("Camp");
        Assert.Equal(4096, world.Game.LoadFogOfWar("Camp").Count(x => x == 255));
    }

    [Fact]
    public void A_level_named_after_another_folder_stays_in_the_work_folder()
    {
        Files.WriteText("Precious.dat", "x");
        Game.ResetLevel("../Precious");
        SaveGameLogic.SaveFogOfWar("../../Evil", fog);
        // Taken as a path from Progress, "../Precious" would lead to the file written above, which
        // has to survive.
        Assert.Equal(["Precious.dat", "Progress", "Progress.lock"], Directory.GetFileSystemEntries(Files.DataFolder).Select(Path.GetFileName).Order());
    }
}
