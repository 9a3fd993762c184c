using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// Level, experience and what follows from the statistics. A text whose format has a tab fills two columns: the part
/// before it goes to the names, the rest to the values.
/// </summary>
public sealed class CharacterInfoHUD : Component
{
    const string HigherColor = "33840eff";
    const string LowerColor = "bd250cff";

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
    Label? _values;

    /// <summary>Level and experience, for sheets that tell them beside the portrait.</summary>
    Label? _standing;

    /// <summary>The way from this level to the next.</summary>
    Bar? _experience;

    // What the texts tell: they are written anew only when it changes.
    readonly int[] shown = new int[10 + (2 * Derived.Length)];
    readonly int[] now = new int[10 + (2 * Derived.Length)];

    protected override void OnEnable() => Array.Clear(shown);

    protected override void OnStep()
    {
        var character = CharacterSelectorHUD.GetCurrent();
        Measure(character);
        if (now.AsSpan().SequenceEqual(shown))
            return;
        now.CopyTo(shown, 0);
        ShowStanding();
        ShowValues();
    }

    void Measure(CharacterComponent component)
    {
        var character = component.Character;
        var (own, final) = (character.GetProtoStats()!, character.Stats);
        var level = own.GetValueObservable(Stat.Level).Value;
        var fast = component.HasPerk(Perk.ChildProdigy);
        (now[0], now[1], now[2]) = (level, own.ExperiencePointsObservable.Value, Game.CalcUpLevelXP(level, fast));
        (now[3], now[4], now[5]) = (character.HP, final.HitPoints, own.GetValueObservable(Stat.HitPoints).Value);
        (now[6], now[7], now[8]) = (component.DodgeClass, final.ActionPoints, own.GetValueObservable(Stat.ActionPoints).Value);
        now[9] = final.CarryWeight;
        for (var i = 0; i < Derived.Length; i++)
            (now[10 + (2 * i)], now[11 + (2 * i)]) = (final.GetValue(Derived[i].Stat).Value, own.GetValueObservable(Derived[i].Stat).Value);
        if (_experience != null)
            _experience.Value = Share(now[1], level > 1 ? Game.CalcUpLevelXP(level - 1, fast) : 0, now[2]);
    }

    void ShowStanding()
    {
        var label = _standing == null ? textValue : _standing;
        label.Text = Text("characterinfohud.exppoints", now[1], now[2]);
        var experience = label.PreferredWidth <= MAX_EXP_STRING_WIDE ? label.Text : Text("playerinfo.exppoints", now[1], now[2]);
        label.Text = Text("characterinfohud.level", now[0]) + experience;
    }

    void ShowValues()
    {
        var (names, values) = (new System.Text.StringBuilder(), new System.Text.StringBuilder());
        if (_standing == null)
            names.Append(textValue.Text).Append("<size=8>\n</size>");
        var most = Colored(now[4], now[5]);
        Add("characterinfohud.hitpoints", now[3] == now[4] ? most : $"{now[3]}/{most}");
        Add("characterinfohud.armorclass", now[6]);
        Add("characterinfohud.actionpoints", Colored(now[7], now[8]));
        Add("characterinfohud.carryweight", Game.GramsToKg(now[9]));
        for (var i = 0; i < Derived.Length; i++)
            Add(Derived[i].Key, Colored(now[10 + (2 * i)], now[11 + (2 * i)]));
        textValue.Text = names.ToString();
        if (_values != null)
            _values.Text = values.ToString();

        void Add(string key, object value)
        {
            var line = Text(key, value);
            var tab = _values == null ? -1 : line.IndexOf('\t', StringComparison.Ordinal);
            if (tab < 0)
            {
                names.Append(line);
                return;
            }
            names.Append(line, 0, tab).Append('\n');
            values.Append(line, tab + 1, line.Length - tab - 1);
        }
    }

    static string Text(string key, params object[] values) => Game.Format(Localization.Localize(key), values);

    static string Colored(int final, int own) => GameUtils.GetColorValue(final, own, HigherColor, LowerColor);

    static float Share(int value, int from, int to) => to > from ? (value - from) / (float)(to - from) : 0;
}
