/*
 * Puts into words what consumables and their effects do. TellConsumable goes through the effects
 * that apply to the reader's sex and lets GetEffectDesc append each one to the same text. That
 * method tells the changes to stats with their delay and duration, then the applyers, which have
 * delays and amounts of their own.
 */
using static Zelk.EffectApplyer;
using static Zelk.EffectProto;

namespace Zelk;

static partial class ItemTexts
{
    const int HourInMin = 60;

    /// <param name="itemMode">With titles and times, as something that can still be taken; otherwise only what it changes.</param>
    public static void GetEffectDesc(EffectProto e, ref string desc, bool itemMode)
    {
        var changes = ListModifiers(e.Modifiers);
        if (!itemMode)
        {
            // The line break is added even when there are no changes, and applyers are not told in
            // this mode.
            desc += changes + "\n";
            return;
        }
        // TellDelay and TellTime take a Max over the modifiers, which throws on an empty array, so
        // they are called only when there are changes to tell.
        if (changes.Length > 0)
            desc += TellDelay(e.Modifiers) + TellTime(e, changes);
        desc += Section("playerinfo.applyers", ListApplyers(e.Applyers));
    }

    public static string GetApplyerName(ApplyerType type) =>
        type is ApplyerType.None or ApplyerType.Hangover ? $"{type}" : Localization.Localize($"params.{type}");

    static string TellConsumable(ConsumableProto proto, CharacterComponent reader)
    {
        var text = "";
        var addictions = new HashSet<AddictionEffect>();
        foreach (var reference in proto.Effects)
        {
            var effect = reference.Get();
            // A reference that leads to no effect is skipped, as is an effect meant for the other
            // sex only; neither adds to the addictions.
            if (effect == null || effect._genderRestriction == (reader.IsMale ? GenderRestriction.ForFemale : GenderRestriction.ForMale))
                continue;
            GetEffectDesc(effect, ref text, true);
            if (effect._addiction != AddictionEffect.None)
                addictions.Add(effect._addiction);
        }
        // What is both is told as neither.
        if (addictions.Count == 1)
            text += Fill("playerinfo.addiction", Localization.Localize(addictions.Contains(AddictionEffect.Drug) ? "condition.drugaddiction" : "condition.alcoholaddiction"));
        return proto.canUseInBattle ? text : text + Localization.Localize("playerinfo.cantuseinbattle");
    }

    static string TellDelay(EffectModifier[] modifiers)
    {
        // One modifier that works at once silences the delay for all: 0 and 90 give nothing, while
        // 30 and 90 give the longest, 90.
        if (!Array.TrueForAll(modifiers, x => x.DelayInMin > 0))
            return "";
        var delay = modifiers.Max(x => x.DelayInMin);
        return FillDelay("playerinfo.effect_delay", delay);
    }

    /// <summary>
    /// Whole hours only: 90 minutes are told as 1 hour. A key passed here needs a twin ending in
    /// _h.
    /// </summary>
    static string FillDelay(string key, int minutes) => minutes > HourInMin ? Fill(key + "_h", minutes / HourInMin) : Fill(key, minutes);

    static string TellTime(EffectProto e, string changes)
    {
        // A negative duration is told as 0.
        var duration = Math.Max(0, e.Modifiers.Max(x => x.DurationInMin));
        var (time, unit) = duration >= HourInMin ? (duration / HourInMin, "_h") : (duration, "");
        // The chance comes first in its template, which moves time and changes one place on
        // compared with the other.
        return e._chance > 0
            ? Fill("playerinfo.effect_chance" + unit, e._chance, time, changes)
            : Fill("playerinfo.effect_time" + unit, time, changes);
    }

    static string ListApplyers(EffectApplyer[] applyers)
    {
        var list = "";
        foreach (var applyer in applyers)
        {
            var delay = applyer.DelayInMin > 0 ? FillDelay("playerinfo.delay", applyer.DelayInMin) : "";
            // Some things happen or don't, so their number says nothing.
            if ($"params.does.{applyer.Type}" is var does && Localization.HasKey(does))
            {
                AddLine(ref list, delay + Localization.Localize(does));
                continue;
            }
            // Several values are joined as a range, so 5 and 10 read 5-10; a single one goes
            // through its own template.
            var amount = applyer.Value.Length == 1 ? Fill("playerinfo.value", applyer.Value[0]) : string.Join('-', applyer.Value);
            AddLine(ref list, Fill("playerinfo.applyer", delay + amount, GetApplyerName(applyer.Type)));
        }
        return list;
    }
}
