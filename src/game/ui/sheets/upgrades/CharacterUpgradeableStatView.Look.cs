/*
 * Draws a row for a statistic that can be raised, and its explanation. Setup redraws everything
 * that depends on the value: number, pips, bar, wording, buttons and fading. It needs shown to be
 * set, which Bind does before calling it. SetCaptions writes the texts that depend on the
 * statistic alone. ShowInfo and HideInfo use the row's own _about object if there is one, else the
 * hint found below the storage.
 */
using System.Globalization;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterUpgradeableStatView
{
    const float UnavailableAlpha = 0.5f;

    LocText _text = null!;
    Label _value = null!;

    /// <summary>What a value like this one is called.</summary>
    LocText? _name;

    LocText? _description;
    Label? _modifications;
    SceneObject? _modificationsSeparator;
    Pips? _pips;
    Bar? _bar;

    /// <summary>Tells all this beside the row. Without one the panel of the screen does.</summary>
    SceneObject? _about;

    [NonSerialized]
    StatInfoHUD? _hint;

    /// <summary>For a pointer that comes by.</summary>
    public void ShowInfo()
    {
        if (_about != null)
            _about.SetActive(true);
        else if (FindHint().Exists(out var hint))
            hint.ShowAt(_text.SceneObject, $"{StatHint.Describe(KeyOf(Stat))}\n{(_modifications == null ? "" : _modifications.Text)}".TrimEnd(), last: RectNode.Of(_pips == null ? _value.SceneObject : _pips.SceneObject));
    }

    public void HideInfo()
    {
        if (_about != null)
            _about.SetActive(false);
        else if (FindHint().Exists(out var hint))
            hint.HideAt(_text.SceneObject);
    }

    public void Setup()
    {
        var (stat, character) = (Stat, shown!);
        var own = Stats.GetValueObservable(stat);
        own.Invalidate();
        var (final, of) = (character.Character.Stats.GetValue(stat).Value, own.Value);
        _value.Text = final.ToString(CultureInfo.InvariantCulture);
        // Bold marks a value that differs from the character's own, so modifiers are at work.
        _value.Bold = final != of;
        if (_pips != null)
            (_pips.Value, _pips.Base) = (final, of);
        if (_bar != null)
            _bar.Value = final / 100f;
        Describe(KeyOf(stat), final);
        ExplainDifference(final, of);
        _incButton.Interactable = CanInc;
        // Only points recorded in _changes can be taken back, so this is off once they have been
        // applied.
        _decButton.Interactable = _changes!.GetValue(character, stat) > 0;
        // Both buttons vanish when the whole kind has nothing to spend or take back; otherwise
        // they stay visible, and merely go inactive where this row cannot move.
        var changes = CanChange;
        _incButton.SceneObject.SetActive(changes);
        _decButton.SceneObject.SetActive(changes);
        if (StatToSkillValueBinding.TryGetValue(stat, out var skill))
            skillType = skill;
        // A primary statistic passes before the skill test is reached, so whatever skillType holds
        // does not fade it.
        Fade(_model.IsPrimary || IsAvailableStat(skillType, character.IsHuman, character.IsTeamMate) ? 1 : UnavailableAlpha);
    }

    /// <summary>
    /// Looked up on first use and kept. Inactive objects are searched too, since the hint may be
    /// hidden at that time.
    /// </summary>
    StatInfoHUD? FindHint() => _hint == null ? _hint = _storage!.SceneObject.GetInChildren<StatInfoHUD>(inactiveToo: true) : _hint;

    /// <summary>
    /// Relies on the order of the enum: everything up to Luck is primary. Luck gives "stats.luck",
    /// and whatever comes after it gets "skills.".
    /// </summary>
    static string KeyOf(Stat stat) => (stat <= Stat.Luck ? "stats." : "skills.") + stat.ToString().ToLowerInvariant();

    void SetCaptions(Stat stat)
    {
        var key = KeyOf(stat);
        _text.SetKeyValues(key);
        // A skill keeps this caption; for a primary statistic, Describe replaces it with a word
        // for the value.
        if (_name != null)
            _name.SetKeyValues(key);
        if (_description != null)
            _description.SetKeyValues(key + "_info");
    }

    /// <summary>People and animals have words of their own for how strong or clever somebody is.</summary>
    void Describe(string key, int value)
    {
        if (_name == null || !_model.IsPrimary)
            return;
        var whose = shown!.IsHuman ? "" : shown.SceneObject.Name + "_";
        // Ten wordings are numbered 0 to 9. A human's luck of 11 is clamped to 10 and gives
        // "stats.luck_value.9"; 0 is clamped to 1 and gives index 0.
        _name.SetKeyValues(string.Create(CultureInfo.InvariantCulture, $"{whose}{key}_value.{Math.Clamp(value, 1, 10) - 1}"));
    }

    void ExplainDifference(int final, int own)
    {
        if (_modificationsSeparator != null)
            _modificationsSeparator.SetActive(final != own);
        if (_modifications == null)
            return;
        // An own value of 5 and a final one of 7 give a line with 5 and a line with "+2"; a final
        // 3 gives "-2". ShowInfo trims the last line break.
        _modifications.Text = final == own ? "" :
            $"{Game.Format(Localization.Localize("playerinfo.basevalue"), own)}\n{Game.Format(Localization.Localize("playerinfo.modvalue"), (final - own).ToString("+0;-0;+0", CultureInfo.InvariantCulture))}\n";
    }

    void Fade(float alpha)
    {
        // Setup runs on every change of points, so labels that already have this alpha are not
        // written again.
        foreach (var text in SceneObject.GetAllInChildren<Label>(inactiveToo: true))
            if (text.Color.A != alpha)
                text.Color = text.Color.WithAlpha(alpha);
    }
}
