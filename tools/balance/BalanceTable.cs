/*
 * Turns the measured outfits and weapon rows into a Markdown page with a heading, some explanation
 * and one table. Rows are written in the order given. The damage figures of a row must follow the
 * order of the outfits, since headers and cells are matched by position alone.
 */
using System.Globalization;
using System.Text;

namespace Zelk.Balance;

public static class BalanceTable
{
    public static string Write((Outfit[] Outfits, WeaponRow[] Rows) measured)
    {
        var (outfits, rows) = measured;
        var text = new StringBuilder();
        // This must stay the first line and the only heading of its level: when a file is renewed,
        // everything from the next line that starts with '# ' is kept.
        text.AppendLine("# Damage per action point");
        text.AppendLine();
        text.AppendLine("Written by `dotnet run -c Release --project tools/balance content docs/balance.md` from the weapons and armour in `content/`, by the game's own rules. Run it again after changing a number there; tests keep this page true and every weapon worth having.");
        text.AppendLine();
        text.AppendLine(CultureInfo.InvariantCulture, $"The user has a skill of {Armoury.Skill} with every weapon and the strength it asks for, and stands {Armoury.Distance} cells away by day, or face to face where the weapon reaches no further. Loading is counted in, critical hits are not.");
        text.AppendLine();
        text.AppendLine($"| price | weapon | cost | best used | reach | {string.Join(" | ", outfits.Select(x => x.Name))} |");
        text.AppendLine($"| --- | --- | ---: | --- | ---: |{string.Concat(Enumerable.Repeat(" ---: |", outfits.Length))}");
        foreach (var row in rows)
        {
            // The invariant culture keeps the decimal point, so 1.5 becomes 1.50 on every machine
            // and the page doesn't change with the locale.
            var damage = string.Join(" | ", row.Damage.Select(x => x.ToString("0.00", CultureInfo.InvariantCulture)));
            text.AppendLine(CultureInfo.InvariantCulture, $"| {row.PriceClass} | `{row.Weapon.Name}` | {row.Weapon.Cost} | {row.Mode.ToString().ToLowerInvariant()} | {row.Range} | {damage} |");
        }
        return text.ToString();
    }
}
