/*
 * Each step measures the character chosen in CharacterSelectorHUD into the array now, and rewrites
 * the text only if a number differs from those in shown. Measure fills fixed slots first and then
 * a pair for each entry of Derived; Write reads the same slots back, so the two must agree on the
 * layout. The experience bar is set while measuring and so moves without waiting for that
 * comparison.
 */
using System.Text;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Level, experience and what follows from the statistics, a line each.</summary>
public sealed class CharacterInfoHUD : Component
{
    const string HigherColor = "33840eff";
    const string LowerColor = "bd250cff";
    /// <summary>
    /// Slots 0 to 9 are fixed; entry i of Derived has its final value at 10 + 2i and its own value
    /// right after. A new fixed slot has to raise this number, or it overwrites the first pair.
    /// </summary>
    const int FirstDerived = 10;

    static readonly (string Key, Stat Stat)[] Derived =
    [
        ("characterinfohud.melledamage", Stat.MeleeDamage),
        ("characterinfohud.skillrate", Stat.SkillRate),
        ("characterinfohud.radiationresistance", Stat.RadiationResistance),
        ("characterinfohud.toxicresistance", Stat.ToxicResistance),
        ("characterinfohud.sequence", Stat.Sequence),
        ("characterinfohud.healingrate", Stat.HealingRate),
        ("characterinfohud.criticalchance", Stat.CriticalChance),
    ];

    /// <summary>The widest that the long line of experience may be.</summary>
    public float MAX_EXP_STRING_WIDE = 230.5f;

    public Label textValue = null!;

    /// <summary>Has the level to itself, which is in the text otherwise.</summary>
    Label? _level;

    /// <summary>The way from this level to the next.</summary>
    Bar? _experience;

    // What the text tells: it is written anew only when that changes.
    readonly int[] shown = new int[FirstDerived + (2 * Derived.Length)];
    readonly int[] now = new int[FirstDerived + (2 * Derived.Length)];

    /// <summary>
    /// A level of 1 or more differs from the zeroes, so the next step writes the text even if
    /// nothing changed meanwhile.
    /// </summary>
    protected override void OnEnable() => Array.Clear(shown);

    protected override void OnStep()
    {
        Measure(CharacterSelectorHUD.GetCurrent());
        if (now.AsSpan().SequenceEqual(shown))
            return;
        now.CopyTo(shown, 0);
        textValue.Text = Write();
    }

    void Measure(CharacterComponent component)
    {
        var character = component.Character;
        var (own, final) = (character.GetProtoStats()!, character.Stats);
        var level = own.GetValueObservable(Stat.Level).Value;
        // The perk goes into both thresholds, of this level and of the one before; otherwise the
        // bar would start and end on different scales.
        var fast = component.HasPerk(Perk.ChildProdigy);
        (now[0], now[1], now[2]) = (level, own.ExperiencePointsObservable.Value, Game.CalcUpLevelXP(level, fast));
        (now[3], now[4], now[5]) = (Math.Max(character.HP, 0), final.HitPoints, own.GetValueObservable(Stat.HitPoints).Value);
        (now[6], now[7], now[8]) = (component.DodgeClass, final.ActionPoints, own.GetValueObservable(Stat.ActionPoints).Value);
        now[9] = final.CarryWeight;
        for (var i = 0; i < Derived.Length; i++)
        {
            now[FirstDerived + (2 * i)] = final.GetValue(Derived[i].Stat).Value;
            now[FirstDerived + (2 * i) + 1] = own.GetValueObservable(Derived[i].Stat).Value;
        }
        // At level 1 there is no earlier threshold, so the bar starts from 0 points.
        if (_experience != null)
            _experience.Value = Share(now[1], level > 1 ? Game.CalcUpLevelXP(level - 1, fast) : 0, now[2]);
    }

    string Write()
    {
        // The label itself serves as the ruler: the long line is put in to read its width, and a
        // shorter wording is taken if it is too wide. OnStep then replaces it with the whole text.
        textValue.Text = Line("characterinfohud.exppoints", now[1], now[2]);
        var experience = textValue.PreferredWidth <= MAX_EXP_STRING_WIDE ? textValue.Text : Line("playerinfo.exppoints", now[1], now[2]);
        var most = Colored(now[4], now[5]);
        var level = Line("characterinfohud.level", now[0]);
        // With a label of its own the level loses its trailing white space and is left out of the
        // text.
        if (_level != null)
            (_level.Text, level) = (level.TrimEnd(), "");
        // Hit points at their maximum are written once: 30 of 30 gives "30", 12 of 30 gives
        // "12/30".
        var text = new StringBuilder(level)
            .Append(experience)
            .Append("<size=8>\n</size>")
            .Append(Line("characterinfohud.hitpoints", now[3] == now[4] ? most : $"{now[3]}/{most}"))
            .Append(Line("characterinfohud.armorclass", now[6]))
            .Append(Line("characterinfohud.actionpoints", Colored(now[7], now[8])))
            .Append(Line("characterinfohud.carryweight", Game.GramsToKg(now[9])));
        for (var i = 0; i < Derived.Length; i++)
            text.Append(Line(Derived[i].Key, Colored(now[FirstDerived + (2 * i)], now[FirstDerived + (2 * i) + 1])));
        return text.ToString();
    }

    static string Line(string key, params object[] values) => Game.Format(Localization.Localize(key), values);

    static string Colored(int final, int own) => GameUtils.GetColorValue(final, own, HigherColor, LowerColor);

    /// <summary>
    /// From 1000 to 3000, 1500 points give 0.25. An empty or reversed span gives 0 instead of
    /// dividing by zero.
    /// </summary>
    static float Share(int value, int from, int to) => to > from ? (value - from) / (float)(to - from) : 0;
}
