/*
 * Fixes the numbers and names by which statistics are addressed. The numbers of Stat index arrays
 * and bound loops, while the names pair its members with those of Primary and Skill. Reordering or
 * renaming a member therefore reaches well beyond these lists.
 */
namespace Zelk;

public static partial class CharacterStats
{
    /// <summary>Everything a character is measured by: seven primaries, seventeen skills, then what follows from them.</summary>
    public enum Stat
    {
        /// <summary>
        /// Strength to Luck must stay first and unbroken: loops run over this range, and
        /// GetFreePoints treats whatever is above Luck as paid with skill points.
        /// </summary>
        Strength,
        Perception,
        Endurance,
        Charisma,
        Intelligence,
        Agility,
        Luck,
        SmallGuns,
        BigGuns,
        AutomaticFirearms,
        Unarmed,
        MeleeWeapons,
        Throwing,
        FirstAid,
        Crafting,
        Sneak,
        Lockpick,
        Steal,
        Alertness,
        Science,
        Speech,
        Barter,
        Gambling,
        Outdoorsman,
        ActionPoints,
        ArmorClass,
        CarryWeight,
        CriticalChance,
        DamageResistance,
        DamageResistanceHead,
        DamageResistanceShield,
        DamageThreshold,
        DamageThresholdHead,
        HealingRate,
        HitPoints,
        MeleeDamage,
        ToxicResistance,
        RadiationResistance,
        Sequence,
        SkillRate,
        NotUsed,
        /// <summary>
        /// Must stay last, since arrays indexed by Stat are sized as Level + 1.
        /// </summary>
        Level,
    }

    public enum Primary
    {
        Strength,
        Perception,
        Endurance,
        Charisma,
        Intelligence,
        Agility,
        Luck,
    }

    /// <summary>
    /// Not a shifted Stat: NoUse sits in between, so SmallGuns is 0 here and 7 there, but Speech is
    /// 14 here and 20 there. Convert through the bindings, not by a cast.
    /// </summary>
    public enum Skill
    {
        SmallGuns,
        BigGuns,
        AutomaticFirearms,
        Unarmed,
        MeleeWeapons,
        Throwing,
        FirstAid,
        Crafting,
        Sneak,
        Lockpick,
        Steal,
        Alertness,
        Science,
        NoUse,
        Speech,
        Barter,
        Gambling,
        Outdoorsman,
        Max,
    }
}
