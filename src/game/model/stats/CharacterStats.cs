/*
 * Translates between Stat, Primary, Skill and ModifyType. The dictionaries are built once, by
 * matching member names, with hand-made entries for members that have no namesake. The two
 * ToModifyType methods go by number instead, and so depend on the order of the enums.
 */
using static Zelk.Modifier;

namespace Zelk;

/// <summary>The vocabulary of statistics, and how its lists answer each other.</summary>
public static partial class CharacterStats
{
    /// <summary>
    /// Indexed by Skill, with None holding the place of NoUse. A skill inserted into the enum needs
    /// its entry at the same position.
    /// </summary>
    static readonly ModifyType[] SkillToModifyType =
    [
        ModifyType.SmallGuns, ModifyType.BigGuns, ModifyType.AutomaticFirearms, ModifyType.Unarmed, ModifyType.MeleeWeapons,
        ModifyType.Throwing, ModifyType.FirstAid, ModifyType.Crafting, ModifyType.Sneak, ModifyType.Lockpick, ModifyType.Steal,
        ModifyType.Alertness, ModifyType.Science, ModifyType.None, ModifyType.Speech, ModifyType.Barter, ModifyType.Gambling,
        ModifyType.Outdoorsman,
    ];

    public static IReadOnlyDictionary<Stat, Primary> StatToPrimaryBinding { get; } = SameNames<Stat, Primary>();

    public static IReadOnlyDictionary<Primary, Stat> PrimaryToStatBinding { get; } = SameNames<Primary, Stat>();

    public static IReadOnlyDictionary<Stat, Skill> StatToSkillValueBinding { get; } = SameNames<Stat, Skill>();

    /// <summary>
    /// NoUse has no namesake in Stat and is led to NotUsed. Max gets no entry, so indexing with it
    /// throws.
    /// </summary>
    public static IReadOnlyDictionary<Skill, Stat> SkillToStatValueBinding { get; } =
        new Dictionary<Skill, Stat>(SameNames<Skill, Stat>()) { [Skill.NoUse] = Stat.NotUsed };

    public static IReadOnlyDictionary<Stat, ModifyType> StatToModifyTypeBinding { get; } = SameNames<Stat, ModifyType>();

    /// <summary>
    /// A quantity without a Stat of its name stays out, and CharacterFinalStats.GetFinalValue then
    /// returns its summed modifications instead of a statistic.
    /// </summary>
    public static IReadOnlyDictionary<ModifyType, Stat> ModifyTypeToStatBinding { get; } =
        new Dictionary<ModifyType, Stat>(SameNames<ModifyType, Stat>())
        {
            [ModifyType.None] = Stat.NotUsed,
            [ModifyType.NoName] = Stat.NotUsed,
            [ModifyType.Unused] = Stat.NotUsed,
            [ModifyType.Unused2] = Stat.NotUsed,
        };

    /// <summary>
    /// As uint a negative number becomes huge, so one comparison guards both ends; Max, which is
    /// 18, gives None.
    /// </summary>
    public static ModifyType ToModifyType(Skill skill) =>
        (uint)skill < SkillToModifyType.Length ? SkillToModifyType[(int)skill] : ModifyType.None;

    /// <summary>
    /// Relies on ModifyType holding the primaries in the same order, one number higher: Strength
    /// goes from 0 to 1, Luck from 6 to 7.
    /// </summary>
    public static ModifyType ToModifyType(Primary primary) =>
        primary is >= Primary.Strength and <= Primary.Luck ? (ModifyType)((int)primary + 1) : ModifyType.None;

    // A quantity bears the same name in every list that has it.
    static Dictionary<TFrom, TTo> SameNames<TFrom, TTo>()
        where TFrom : struct, Enum
        where TTo : struct, Enum
    {
        var pairs = new Dictionary<TFrom, TTo>();
        // Names decide, not numbers, and a member without a namesake is skipped. Two names for one
        // number in TFrom would make Add throw.
        foreach (var from in Enum.GetValues<TFrom>())
            if (Enum.TryParse<TTo>(from.ToString(), out var to))
                pairs.Add(from, to);
        return pairs;
    }
}
