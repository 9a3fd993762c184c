/*
 * Tables that tell how skills and derived values grow out of other stats. Each entry's Growth asks
 * for its inputs through a lookup function handed to it, so one formula serves any set of values.
 * From lists the stats that Growth reads and is kept by hand: a formula that gains an input needs
 * it there too. Least and Most are only carried along; Growth itself does not apply them.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// How a skill or a derived value follows from others. Base statistics feed it with bare points, final ones with
/// final primaries; the limits are those of the final value.
/// </summary>
sealed record StatFormula(Stat Stat, Func<Func<Stat, int>, int> Growth, Stat[] From, int Least = int.MinValue, int Most = int.MaxValue)
{
    public const int LeastPrimary = 1;
    public const int MostPrimary = 11;
    /// <summary>
    /// Skill() gives these two limits to each entry of Skills.
    /// </summary>
    public const int LeastSkill = 1;
    public const int MostSkill = 199;

    /// <summary>To these the points of the skill itself are added.</summary>
    public static readonly StatFormula[] Skills =
    [
        Skill(Stat.SmallGuns, x => (4 * x(Stat.Agility)) + x(Stat.Perception) + 5, Stat.Agility, Stat.Perception),
        Skill(Stat.BigGuns, x => x(Stat.Strength) + x(Stat.Agility) + x(Stat.Perception), Stat.Strength, Stat.Agility, Stat.Perception),
        Skill(Stat.AutomaticFirearms, x => (2 * x(Stat.Agility)) + x(Stat.Perception), Stat.Agility, Stat.Perception),
        Skill(Stat.Unarmed, x => ((x(Stat.Strength) + x(Stat.Agility)) / 2) + 55, Stat.Strength, Stat.Agility),
        Skill(Stat.MeleeWeapons, x => ((x(Stat.Strength) + x(Stat.Agility)) / 2) + 40, Stat.Strength, Stat.Agility),
        Skill(Stat.Throwing, x => 2 * (x(Stat.Agility) + x(Stat.Strength)), Stat.Agility, Stat.Strength),
        Skill(Stat.FirstAid, x => ((x(Stat.Perception) + x(Stat.Intelligence)) / 2) + 35, Stat.Perception, Stat.Intelligence),
        Skill(Stat.Crafting, x => ((x(Stat.Perception) + x(Stat.Intelligence)) / 2) + 20, Stat.Perception, Stat.Intelligence),
        Skill(Stat.Sneak, x => x(Stat.Agility) + 25, Stat.Agility),
        Skill(Stat.Lockpick, x => ((x(Stat.Perception) + x(Stat.Agility)) / 2) + 20, Stat.Perception, Stat.Agility),
        Skill(Stat.Steal, x => x(Stat.Agility) + 25, Stat.Agility),
        Skill(Stat.Alertness, x => ((x(Stat.Perception) + x(Stat.Agility)) / 2) + 20, Stat.Perception, Stat.Agility),
        Skill(Stat.Science, x => (2 * x(Stat.Intelligence)) + 25, Stat.Intelligence),
        Skill(Stat.Speech, x => x(Stat.Intelligence) + (2 * x(Stat.Charisma)) + 20, Stat.Intelligence, Stat.Charisma),
        Skill(Stat.Barter, x => x(Stat.Intelligence) + (2 * x(Stat.Charisma)) + 15, Stat.Intelligence, Stat.Charisma),
        Skill(Stat.Gambling, x => x(Stat.Luck) + 5, Stat.Luck),
        Skill(Stat.Outdoorsman, x => 2 * (x(Stat.Endurance) + x(Stat.Intelligence)), Stat.Endurance, Stat.Intelligence),
    ];

    /// <summary>
    /// An entry that names no limit is open on that side. Agility 7 gives floor(3.5) + 5 = 8 action
    /// points, and Strength 5 gives (80 + 16) / 2 * 1000 = 48000 of carry weight. A Math.Max inside
    /// a formula bounds only the growth, while Least bounds the final value: healing grows by at
    /// least 1, yet its final value may be 0.
    /// </summary>
    public static readonly StatFormula[] Derived =
    [
        new(Stat.ActionPoints, x => (int)MathF.Floor(x(Stat.Agility) * 0.5f) + 5, [Stat.Agility]),
        new(Stat.ArmorClass, x => x(Stat.Agility), [Stat.Agility]),
        new(Stat.CarryWeight, x => ((16 * x(Stat.Strength)) + 16) / 2 * 1000, [Stat.Strength], Least: 5000),
        new(Stat.CriticalChance, x => x(Stat.Luck) + 1, [Stat.Luck], Least: 1),
        new(Stat.HealingRate, x => Math.Max(5 * x(Stat.Endurance), 1), [Stat.Endurance], Least: 0),
        new(Stat.HitPoints, HitPoints, [Stat.Endurance, Stat.Level, Stat.Strength]),
        new(Stat.MeleeDamage, x => Math.Max(x(Stat.Strength) - 5, 1), [Stat.Strength]),
        new(Stat.ToxicResistance, x => (3 * x(Stat.Endurance)) + 5, [Stat.Endurance], Most: 100),
        new(Stat.RadiationResistance, x => (2 * x(Stat.Endurance)) + 5, [Stat.Endurance], Most: 100),
        new(Stat.Sequence, x => x(Stat.Perception) + x(Stat.Agility), [Stat.Perception, Stat.Agility]),
        new(Stat.SkillRate, x => (2 * x(Stat.Intelligence)) + 5, [Stat.Intelligence]),
    ];

    /// <summary>Protection that comes from what is worn alone.</summary>
    public static readonly Stat[] Protections =
    [
        Stat.DamageResistance, Stat.DamageResistanceHead, Stat.DamageResistanceShield, Stat.DamageThreshold, Stat.DamageThresholdHead,
    ];

    /// <summary>
    /// The stats after the formula become From, so they must name what the formula asks for.
    /// </summary>
    static StatFormula Skill(Stat stat, Func<Func<Stat, int>, int> growth, params Stat[] from) => new(stat, growth, from, LeastSkill, MostSkill);

    static int HitPoints(Func<Stat, int> x)
    {
        // Endurance is halved with the remainder dropped: 5 gives 3 per level. The minimum of 1
        // keeps a very low Endurance, such as -4, from making hit points shrink with each level.
        var perLevel = Math.Max((x(Stat.Endurance) / 2) + 1, 1);
        // Level 1 earns no level gain yet. Endurance 5 and Strength 6 give 0 + 10 + 6 + 16 = 32
        // there, and 9 more, 41, at level 4.
        return (perLevel * (x(Stat.Level) - 1)) + (2 * x(Stat.Endurance)) + x(Stat.Strength) + 16;
    }
}
