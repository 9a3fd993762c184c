/*
 * Ties a row to one primary statistic, where points change the character's own value directly.
 * Measure sets that value beside the final one, and Show hands both to the pips. The hint is built
 * from the same two numbers: a description, the modifier if there is one, and a closing line
 * chosen by the final value.
 */
using System.Globalization;
using static Zelk.CharacterProtoStats;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>One of the seven primary statistics.</summary>
public sealed class StatValueHUD : ValueRowHUD
{
    const int Most = 11;
    const int LastValueLine = 10;
    const string GainedColor = "4DC616ff";
    const string LostColor = "EC3416ff";

    public Primary statType;

    /// <summary>Points may be taken until one is left, also those that the character came with. For add-ons that make characters.</summary>
    public bool canNegative;

    Pips? _pips;

    protected override Points FreePoints => Stats.FreeStatPointsObservable;

    protected override int Room => Most - GetValue();

    /// <summary>
    /// Unless canNegative is set, the floor is the present value itself.
    /// </summary>
    protected override int Least => canNegative ? 1 : GetValue();

    public override int GetValue() => Stats.GetPrimaryValue(statType);

    public override void SetValue(int value) => Stats.SetPrimaryValue(statType, value);

    /// <summary>
    /// A final value of 7 over an own value of 5 gives 2; a loss is negative.
    /// </summary>
    public int GetModifierValue() => Shown.Stats.GetPrimaryValue(statType) - GetValue();

    public override void ShowInfo()
    {
        if (_info == null)
            return;
        var character = CharacterSelectorHUD.GetCurrent();
        // Characters that aren't human are looked up under the name of their object first, and
        // fall back to the common text of the statistic.
        var key = "stats." + (character.IsHuman ? "" : character.SceneObject.Name + "_") + statType;
        var text = $"{StatHint.Caption("stats." + statType)} - {StatHint.Quiet}{Localization.LocalizeOrDefault(key + "_info", $"stats.{statType}_info")}";
        var (own, modifier) = (GetValue(), GetModifierValue());
        if (modifier != 0)
            text += "\n\n" + Game.Format(Localization.Localize("playerinfo.basevalue"), own)
                + "\n" + Game.Format(Localization.Localize("playerinfo.modvalue"), GameUtils.GetColorModifier(modifier, GainedColor, LostColor));
        // The texts are numbered from 0 to 9 for values 1 to 10. An own 9 with a modifier of 3
        // makes 12, is held to 10 and reads "_value.9"; zero or less reads "_value.0".
        var line = string.Create(CultureInfo.InvariantCulture, $"_value.{Math.Clamp(own + modifier, 1, LastValueLine) - 1}");
        _info.ShowAt(SceneObject, text + "</color>", Localization.LocalizeOrDefault(key + line, $"stats.{statType}{line}"));
    }

    protected override (int Final, int Base) Measure() => (Shown.Stats.GetPrimaryValue(statType), GetValue());

    protected override void Show(int final, int own)
    {
        base.Show(final, own);
        if (_pips != null)
            (_pips.Value, _pips.Base) = (final, own);
    }
}
