/*
 * Gives the final statistics as plain numbers. Properties that have a Stat ask GetValue and keep
 * nothing themselves; FireResistance and DamageThresholdShield have none and read their slot of
 * _finalModifications. MaxCarryWeight is worked out from CarryWeight at each call: 20000 gives
 * 24000, while 4000 would give 4800 and is raised to 5000. It multiplies before it divides,
 * because 120 / 100 alone is 1 in whole numbers.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class CharacterFinalStats
{
    public int ActionPoints => GetValue(Stat.ActionPoints).Value;

    public int ArmorClass => GetValue(Stat.ArmorClass).Value;

    /// <summary>
    /// In grams. A change here moves MaxCarryWeight along with it, except where the floor of 5000
    /// holds.
    /// </summary>
    public int CarryWeight => GetValue(Stat.CarryWeight).Value;

    public int CriticalChance => GetValue(Stat.CriticalChance).Value;

    public int DamageResistance => GetValue(Stat.DamageResistance).Value;

    public int DamageResistanceHead => GetValue(Stat.DamageResistanceHead).Value;

    public int DamageResistanceShield => GetValue(Stat.DamageResistanceShield).Value;

    public int DamageThreshold => GetValue(Stat.DamageThreshold).Value;

    public int DamageThresholdHead => GetValue(Stat.DamageThresholdHead).Value;

    public int HealingRate => GetValue(Stat.HealingRate).Value;

    public int HitPoints => GetValue(Stat.HitPoints).Value;

    public int MeleeDamage => GetValue(Stat.MeleeDamage).Value;

    public int ToxicResistance => GetValue(Stat.ToxicResistance).Value;

    public int RadiationResistance => GetValue(Stat.RadiationResistance).Value;

    public int Sequence => GetValue(Stat.Sequence).Value;

    public int SkillRate => GetValue(Stat.SkillRate).Value;

    public int SmallGuns => GetValue(Stat.SmallGuns).Value;

    public int BigGuns => GetValue(Stat.BigGuns).Value;

    public int AutomaticFirearms => GetValue(Stat.AutomaticFirearms).Value;

    public int Unarmed => GetValue(Stat.Unarmed).Value;

    public int MeleeWeapons => GetValue(Stat.MeleeWeapons).Value;

    public int Throwing => GetValue(Stat.Throwing).Value;

    public int FirstAid => GetValue(Stat.FirstAid).Value;

    public int Crafting => GetValue(Stat.Crafting).Value;

    public int Sneak => GetValue(Stat.Sneak).Value;

    public int Lockpick => GetValue(Stat.Lockpick).Value;

    public int Steal => GetValue(Stat.Steal).Value;

    public int Alertness => GetValue(Stat.Alertness).Value;

    public int Science => GetValue(Stat.Science).Value;

    public int Speech => GetValue(Stat.Speech).Value;

    public int Barter => GetValue(Stat.Barter).Value;

    public int Gambling => GetValue(Stat.Gambling).Value;

    public int Outdoorsman => GetValue(Stat.Outdoorsman).Value;

    /// <summary>
    /// A primary statistic: base value plus modification, kept in range by ClampStat. The loops
    /// over the primary ones run from here to Luck in enum order, so a member put between the two
    /// would be treated as primary too.
    /// </summary>
    public int Strength => GetValue(Stat.Strength).Value;

    public int Perception => GetValue(Stat.Perception).Value;

    public int Endurance => GetValue(Stat.Endurance).Value;

    public int Charisma => GetValue(Stat.Charisma).Value;

    public int Intelligence => GetValue(Stat.Intelligence).Value;

    public int Agility => GetValue(Stat.Agility).Value;

    public int Luck => GetValue(Stat.Luck).Value;

    /// <summary>
    /// Base value plus modification, without the clamping that the primary statistics get.
    /// </summary>
    public int Level => GetValue(Stat.Level).Value;

    /// <summary>Percent. No statistic stands for it, so it reads 0 until any other value was read.</summary>
    public int FireResistance => _finalModifications[(int)ModifyType.FireResistance].Value;

    /// <summary>
    /// The bare modification, with no limits applied. It goes past GetValue as FireResistance does,
    /// so the same holds for reading it first.
    /// </summary>
    public int DamageThresholdShield => _finalModifications[(int)ModifyType.DamageThresholdShield].Value;

    /// <summary>Grams that can be carried at all; from <see cref="CarryWeight"/> on it is a burden.</summary>
    public int MaxCarryWeight => Math.Max(5000, CarryWeight * 120 / 100);
}
