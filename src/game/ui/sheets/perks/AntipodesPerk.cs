/*
 * Lists which perks exclude each other and finds, for one perk, the partners from all its pairs.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Perks that nobody has together.</summary>
static class AntipodesPerk
{
    /// <summary>
    /// Each pair is written once and holds in both directions. A perk may stand in several: Goon
    /// yields Shifty, MorphineDoctor and ChildProdigy, while Pathfinder yields MinionFortune and
    /// then BlackBelt.
    /// </summary>
    static readonly (Perk, Perk)[] Pairs =
    [
        (Perk.BlackBelt, Perk.FrequentShooter),
        (Perk.Technophobe, Perk.HobbyEngineer),
        (Perk.Diplomat, Perk.Jaeger),
        (Perk.Ascetic, Perk.Glutton),
        (Perk.LoneWolf, Perk.Leader),
        (Perk.Goreyka, Perk.MinionFortune),
        (Perk.Goon, Perk.Shifty),
        (Perk.Pathfinder, Perk.MinionFortune),
        (Perk.BlackBelt, Perk.Pathfinder),
        (Perk.Goon, Perk.MorphineDoctor),
        (Perk.Goon, Perk.ChildProdigy),
    ];

    /// <summary>All that a perk excludes.</summary>
    public static IEnumerable<Perk> Of(Perk perk)
    {
        foreach (var (one, other) in Pairs)
        {
            if (one == perk)
                yield return other;
            else if (other == perk)
                yield return one;
        }
    }
}
