/*
 * Ties a row to one skill: the value that is changed is the bonus bought with points, while the
 * value shown comes from Stats.GetSkill. Measure compares the skill with everything applied to the
 * character's own, and Show passes the pair on and fills the bar. Skills that a team mate can't
 * use are faded and explained with a refusal.
 */
using static Zelk.CharacterProtoStats;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>One skill. Points are spent on what the character learned, and its value follows by the skill's formula.</summary>
public sealed class SkillValueHUD : ValueRowHUD
{
    const int Most = 199;
    const float UnavailableAlpha = 0.5f;

    public Skill skillType;

    Bar? _bar;

    [NonSerialized]
    float alpha = 1;

    protected override Points FreePoints => Stats.FreeSkillPointsObservable;

    /// <summary>
    /// Measured on the resulting skill, not on the points spent: a skill of 190 leaves room for 9.
    /// </summary>
    protected override int Room => Most - GetFinalValue();

    public override int GetValue() => Stats.GetSkillBonus(skillType);

    public override void SetValue(int value) => Stats.SetSkillBonus(skillType, value);

    public int GetFinalValue() => Stats.GetSkill(skillType);

    /// <summary>Team mates leave some things to the player, and animals most.</summary>
    public static bool IsAvailableStat(Skill skill, bool human, bool teammate)
    {
        if (!teammate)
            return true;
        if (human)
            return skill is not (Skill.Crafting or Skill.Steal or Skill.Speech or Skill.Barter or Skill.Gambling);
        // The last pattern compares enum values, so a skill declared after Gambling with a higher
        // value is open to animals too; the order of the enum matters here.
        return skill is Skill.Unarmed or Skill.FirstAid or Skill.Sneak or Skill.Alertness or Skill.NoUse or > Skill.Gambling;
    }

    public override void ShowInfo()
    {
        if (_info == null)
            return;
        var key = "skills." + skillType;
        if (IsAvailable)
        {
            _info.ShowAt(SceneObject, StatHint.Describe(key));
            return;
        }
        // The key carries the name of the character's object in lower case, so one member can have
        // a reason of their own; without such a text the common one is used.
        var own = $"skills.{CharacterSelectorHUD.GetCurrent().SceneObject.Name.ToLowerInvariant()}_{skillType}_info";
        _info.ShowAt(SceneObject, StatHint.Refuse(key, Localization.LocalizeOrDefault(own, "skills.teammate_info")));
    }

    protected override (int Final, int Base) Measure()
    {
        Fade(IsAvailable ? 1 : UnavailableAlpha);
        return (Shown.Stats.GetSkill(skillType), GetFinalValue());
    }

    protected override void Show(int final, int own)
    {
        base.Show(final, own);
        // A skill of 100 gives 1, and one of 150 gives 1.5.
        if (_bar != null)
            _bar.Value = final / 100f;
    }

    bool IsAvailable => CharacterSelectorHUD.GetCurrent() is var character && IsAvailableStat(skillType, character.IsHuman, character.IsTeamMate);

    void Fade(float wanted)
    {
        // Searching the children for labels is done only when the availability changes.
        if (alpha == wanted)
            return;
        alpha = wanted;
        foreach (var text in SceneObject.GetAllInChildren<Label>(inactiveToo: true))
            text.Color = text.Color.WithAlpha(wanted);
    }
}
