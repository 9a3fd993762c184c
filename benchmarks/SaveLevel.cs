/*
 * Compares a full save of a big level with a plain job of similar size: serialising the records of
 * that save, packing them with gzip and writing the result. Run has to save once before it
 * measures, since Pack takes its records from the progress file read after that save.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json.Nodes;
using Zelk.Engine;
using Zelk.SaveLoad;
using Zelk.Tests;

namespace Zelk.Benchmarks;

/// <summary>The game saves by itself while it is played, so nobody may notice: all of it happens within one frame.</summary>
sealed class SaveLevel : Benchmark
{
    public override string Says => "time to save a level of 1,860 entities, to writing and packing as much text with the library";

    public override double Limit => 4;

    public override double Run()
    {
        DataTypes.Add(typeof(Localization).Assembly);
        using var level = new BigLevel();
        Save();
        var records = JsonNode.Parse(Files.ReadText("Progress/Big.dat")!)!;
        return Measure.Ratio(Save, Pack);

        void Save() => SaveGameLogic.SaveGame(level.Game, 1, false);

        void Pack()
        {
            // The inner using closes the gzip stream before ToArray, because its last bytes only
            // reach the archive then.
            using var archive = new MemoryStream();
            using (var packed = new GZipStream(archive, CompressionLevel.Fastest))
                packed.Write(Encoding.UTF8.GetBytes(records.ToJsonString()));
            Files.WriteBytes("Other.sg", archive.ToArray());
        }
    }
}
