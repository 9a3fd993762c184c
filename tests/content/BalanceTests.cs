/*
 * Measures every weapon against the outfits in the real content, then checks the written table and
 * the balance between the weapons.
 */
using Xunit;
using Zelk.Balance;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed class BalanceTests
{
    [Fact]
    public void Every_weapon_is_worth_having_and_all_armour_helps()
    {
        var measured = Armoury.Measure(ProjectFolder.Content);
        // The document may go on after the table, so just its beginning is compared.
        Assert.True(
            File.ReadAllText(Path.Combine(ProjectFolder.Path, "docs/balance.md")).StartsWith(BalanceTable.Write(measured).TrimEnd(), StringComparison.Ordinal),
            "docs/balance.md is out of date. Its first lines say how to write it anew.");
        var (outfits, rows) = measured;
        Assert.True(outfits.Length >= 3 && rows.Length >= 10);
        Assert.Empty(from row in rows from other in rows where row != other && other.Beats(row) select $"{row.Weapon.Name} is no better than {other.Weapon.Name} in anything");
        // Each outfit must take at least a little over 5 percent off the damage of the one before:
        // from 100 to 94 passes, to 95 doesn't.
        Assert.All(rows, row => Assert.True(row.Damage.Zip(row.Damage.Skip(1)).All(x => x.Second < x.First * 0.95), $"armour hardly helps against {row.Weapon.Name}"));
        // The best damage against the first outfit must not fall from one price class to the next,
        // in the order in which the rows bring the classes.
        var best = rows.GroupBy(x => x.PriceClass).Select(x => x.Max(row => row.Damage[0])).ToArray();
        Assert.Equal(best.Order(), best);
    }
}
