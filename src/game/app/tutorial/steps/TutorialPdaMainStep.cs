/*
 * Goes through the main PDA page when it opens, until the step is completed, and adds a hint about
 * free points on devices other than phones.
 */
namespace Zelk;

public sealed class TutorialPdaMainStep : TutorialStepBase
{
    const string _stepId = "step_2";

    readonly string[] names =
    [
        "pda_ava", "pda_effects", "pda_status", "pda_tospecs", "pda_torest", "pda_tomap", "pda_toinv", "pda_tochars", "pda_toskills", "pda_tostatistic", "pda_close",
    ];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.PdaOnened || IsCompleted)
            return false;
        // The points go in before the last entry: with all eleven names found that is index 10,
        // and pda_close still ends the round.
        var items = Items(names);
        // A phone shows them on a page of its own.
        if (!DeviceMetrics.IsDevicePhone)
            items.Insert(Math.Max(items.Count - 1, 0), FreePoints());
        return Show(items);
    }

    /// <summary>Most levels bring points for skills only, and nobody is told to spend none.</summary>
    static ITutorialItem? FreePoints()
    {
        const string Points = "pda_char_points", SkillPoints = "pda_skills_freepoints";
        var stats = CharacterSelectorHUD.GetCurrent().Character.GetProtoStats()!;
        // With 0 stat points and 2 skill points the hint moves to the skill points, if that item
        // is found; with 1 and 2 it stays at its own.
        return stats.FreeStatPointsObservable.Value == 0 && stats.FreeSkillPointsObservable.Value > 0 && Items([SkillPoints]).Count > 0
            ? Proxy(Points, SkillPoints)
            : Item(Points);
    }
}
