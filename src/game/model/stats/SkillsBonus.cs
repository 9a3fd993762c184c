/*
 * Keeps one whole number per skill, reachable by field name or by position. Stats, the fields and
 * the indexer share one order: the stat at position i of Stats names the field that index i
 * returns, so code that walks Stats can read or write the matching points. A skill that is added
 * or moved therefore has to change in all three places at once, or points end up under the wrong
 * skill.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The points of each skill, as prototypes store them.</summary>
public sealed class SkillsBonus
{
    /// <summary>The skills in the order of the fields, which saves keep too.</summary>
    public static readonly Stat[] Stats =
    [
        Stat.SmallGuns, Stat.BigGuns, Stat.AutomaticFirearms, Stat.Unarmed, Stat.MeleeWeapons, Stat.Throwing, Stat.FirstAid, Stat.Crafting,
        Stat.Sneak, Stat.Lockpick, Stat.Steal, Stat.Alertness, Stat.Science, Stat.Speech, Stat.Barter, Stat.Gambling, Stat.Outdoorsman,
    ];

    public int SmallGuns;
    public int BigGuns;
    public int AutomaticFirearms;
    public int Unarmed;
    public int MeleeWeapons;
    public int Throwing;
    public int FirstAid;
    public int Crafting;
    public int Sneak;
    public int Lockpick;
    public int Steal;
    public int Alertness;
    public int Science;
    public int Speech;
    public int Barter;
    public int Gambling;
    public int Outdoorsman;

    /// <summary>
    /// Hands out the field itself and not a copy, so adding 5 to index 3 raises Unarmed in place;
    /// no setter is needed.
    /// </summary>
    internal ref int this[int index]
    {
        get
        {
            switch (index)
            {
                case 0:
                    return ref SmallGuns;
                case 1:
                    return ref BigGuns;
                case 2:
                    return ref AutomaticFirearms;
                case 3:
                    return ref Unarmed;
                case 4:
                    return ref MeleeWeapons;
                case 5:
                    return ref Throwing;
                case 6:
                    return ref FirstAid;
                case 7:
                    return ref Crafting;
                case 8:
                    return ref Sneak;
                case 9:
                    return ref Lockpick;
                case 10:
                    return ref Steal;
                case 11:
                    return ref Alertness;
                case 12:
                    return ref Science;
                case 13:
                    return ref Speech;
                case 14:
                    return ref Barter;
                case 15:
                    return ref Gambling;
                case 16:
                    return ref Outdoorsman;
                // Valid positions run from 0 to 16. A reference has to point at some field, so -1
                // or 17 throws.
                default:
                    throw new ArgumentOutOfRangeException(nameof(index));
            }
        }
    }
}
