/*
 * Drives CharacterResults by its own calls, then through a JSON record, to pin which counters add
 * up, which keep a maximum, and what loading does to the values already there.
 */
using JSon;
using Xunit;
using Data = Zelk.CharacterResults.Data;

namespace Zelk.Tests;

public sealed class ResultsTests
{
    [Fact]
    public void Counters_add_up_and_survive_a_record()
    {
        var results = new CharacterResults();
        Assert.Null(results.GetBestWeapon());
        // Knife and Pistol tie at two attacks each, and the tie must go to Pistol, before and
        // after the round trip.
        foreach (var weapon in new[] { "Knife", "Pistol", "Knife", "Pistol", "Stone" })
            results.Attack(weapon, 1);
        results.Kill("rat", 3);
        // Too large for a 32-bit integer, so the counter and its record have to hold a long.
        results.AddData(Data.JoinTime, 5_000_000_000);
        results.AddDataMax(Data.DamageMax, 15);
        results.AddDataMax(Data.DamageMax, 12);
        Assert.Equal("Pistol", results.GetBestWeapon());
        var node = new JObject();
        results.Serialize(node);
        var read = new CharacterResults();
        read.Deserialize(JParser.Parse(node.ToString())!);
        Assert.Equal((5_000_000_000, 15, 3, "Pistol"), (read.GetData(Data.JoinTime), read.GetData(Data.DamageMax), read.Kills["rat"], read.GetBestWeapon()));
    }

    [Theory]
    [InlineData(20, 0)]
    [InlineData(30, 1)]
    public void Counters_of_other_versions_load(int count, long last)
    {
        var results = new CharacterResults();
        results.Kill("rat", 1);
        // The record is a list by position. Twenty entries end before CollectAmmo, which then
        // reads 0; thirty reach it. The record names no kills, so the earlier rat must be gone.
        results.Deserialize(JParser.Parse($$"""{"results_data":[{{string.Join(",", Enumerable.Repeat("\"1\"", count))}}]}""")!);
        Assert.Equal((1, last, 0), (results.GetData(Data.AmmoCount), results.GetData(Data.CollectAmmo), results.Kills.Count));
    }
}
