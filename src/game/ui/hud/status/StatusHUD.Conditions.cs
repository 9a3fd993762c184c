/*
 * Fills the list for one refresh: ShowConditions goes through the conditions in a fixed order, and
 * what is worth showing passes through Line or Always to AddItem, so the order of calls is the
 * order of lines. Conditions with a _prev field also raise a popup when their level differs from
 * the one stored there. The first pass after Reset raises none and only fills these fields.
 */
using static Zelk.CharacterStats;

namespace Zelk;

// The lines, in their order.
public sealed partial class StatusHUD
{
    const int Resistant = 49;
    const int Immune = 100;

    static readonly long LongBlindness = WorldTime.ToTime(12, WorldTime.TimeMode.Hour);

    [NonSerialized]
    ConditionLevel _prevHungerLevel;

    [NonSerialized]
    ConditionLevel _prevWeightPenaltyLevel;

    [NonSerialized]
    ConditionLevel _prevWeakLevel;

    /// <summary>
    /// Starts at the worst level because protection counts the other way round: reaching 50 is then
    /// a change from Critical to Warning, and is told.
    /// </summary>
    [NonSerialized]
    ConditionLevel _prevRadLevel = ConditionLevel.Critical;

    [NonSerialized]
    ConditionLevel _prevDrunkLevel;

    [NonSerialized]
    ConditionLevel _prevCureLevel;

    [NonSerialized]
    ConditionLevel _prevAlcoLevel;

    [NonSerialized]
    ConditionLevel _prevDrugLevel;

    void ShowConditions(CharacterComponent cc)
    {
        var character = cc.Character;
        // The value is the world time at which blindness ends, so the difference is what remains:
        // 13 hours give Critical, exactly 12 give Warning, zero or less gives no line.
        if (character.BlindLeft.Value - Game.World.worldTime.Time is > 0 and var blind)
            Line(blind > LongBlindness ? ConditionLevel.Critical : ConditionLevel.Warning, "condition.blind");
        Line(LevelOf(character.Hallucinating), "condition.hallucinating");
        Line(LevelOf(character.ZooMan), "condition.zooman");
        words.Poisoned(cc);
        Line(LevelOf(character.Toxic), "condition.toxic");
        Line(LevelOf(character.Radiation), "condition.radiation");

        var burden = LevelOf(character.WeightPenalty);
        // An overburdened character is halted at any refresh that finds it with a path.
        if (burden == ConditionLevel.Critical && cc.Path.Count > 0)
            cc.Stop(false);
        Line(cc, burden, ref _prevWeightPenaltyLevel, "condition.weightpenalty");
        Line(cc, LevelOf(character.HungerAddiction), ref _prevHungerLevel, "condition.hungeraddiction");
        Line(LevelOf(character.Rolling), "condition.rolling");
        ShowEffects(cc);

        words.Cough(cc);
        ShowAddictions(cc);
        if (cc.HasPerk(Perk.Possessed))
        {
            words.Possessed(cc);
            Line(ConditionLevel.Critical, "condition.possessed");
        }
    }

    void ShowEffects(CharacterComponent cc)
    {
        var (weak, drunk, cured) = (0, false, false);
        foreach (var effect in cc.Character.Effects)
        {
            // What makes strong at first may take it back hours later.
            if (effect.Active && effect.Proto.Icon.Get().Exists(out var icon) && icon.Name.Equals("weak", StringComparison.OrdinalIgnoreCase))
                weak++;
            // Drink and drugs count until they are done, even while not active, unlike the
            // weakening effects.
            drunk |= !effect.Done && effect.Proto._addiction == EffectProto.AddictionEffect.Alcoholic;
            cured |= !effect.Done && effect.Proto._addiction == EffectProto.AddictionEffect.Drug;
        }
        // The number of weakening effects is itself cast to a level, so this relies on the numeric
        // order of ConditionLevel; the cap keeps larger numbers at Critical.
        Line(cc, (ConditionLevel)Math.Min(weak, (int)ConditionLevel.Critical), ref _prevWeakLevel, "condition.weak");

        // The better the protection, the calmer the colour: here the normal level is the best one.
        var resistance = cc.Character.Stats.RadiationResistance;
        // 49 gives no line, 50 to 99 give Warning and 100 gives Normal, which Line would drop,
        // hence Always.
        if (resistance > Resistant)
            Always(cc, resistance == Immune ? ConditionLevel.Normal : ConditionLevel.Warning, ref _prevRadLevel, "condition.radx", 0);
        else
            _prevRadLevel = ConditionLevel.Critical;

        Line(cc, drunk ? ConditionLevel.Warning : ConditionLevel.Normal, ref _prevDrunkLevel, "condition.drunk");
        Line(cc, cured ? ConditionLevel.Warning : ConditionLevel.Normal, ref _prevCureLevel, "condition.cure");
    }

    void ShowAddictions(CharacterComponent cc)
    {
        var drugs = LevelOf(cc.Character.DrugAddiction);
        Line(cc, drugs, ref _prevDrugLevel, drugs == ConditionLevel.Critical ? "condition.withdrawal" : "condition.drugaddiction", 1);
        words.Hallucinate(cc);
        words.Withdrawal(cc);

        var alcohol = LevelOf(cc.Character.AlcoholAddiction);
        if (alcohol == ConditionLevel.Critical)
            Always(cc, alcohol, ref _prevAlcoLevel, "condition.hangover", 1);
        else
            Line(alcohol, "condition.alcoholaddiction");
        // Stored for milder levels too, which get a line but no popup: after Critical, Warning,
        // Critical the hangover is told again.
        _prevAlcoLevel = alcohol;
        words.Hangover(cc);
    }

    static ConditionLevel LevelOf(Condition? condition) => condition?.Level ?? ConditionLevel.Normal;

    void Line(ConditionLevel level, string key)
    {
        if (level != ConditionLevel.Normal)
            AddItem(level, Localization.Localize(key), 0);
    }

    /// <summary>A line whose changes are told. Nobody is told that it has gone.</summary>
    void Line(CharacterComponent cc, ConditionLevel level, ref ConditionLevel before, string key, float wait = 0)
    {
        if (level != ConditionLevel.Normal)
            Always(cc, level, ref before, key, wait);
        // Normal is stored as well, so that the same trouble coming back counts as a change.
        before = level;
    }

    void Always(CharacterComponent cc, ConditionLevel level, ref ConditionLevel before, string key, float wait)
    {
        AddItem(level, Localization.Localize(key), 0);
        // Compares with the old level, so it must run before the new one is stored.
        ShowConditionPopup(cc, before, level, key, wait);
        before = level;
    }
}
