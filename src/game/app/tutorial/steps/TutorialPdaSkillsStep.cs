/*
 * Explains the skills page of the PDA when it opens, until the step is completed: a general text
 * first, then points, cost, link and learning.
 */
namespace Zelk;

public sealed class TutorialPdaSkillsStep : TutorialStepBase
{
    const string _stepId = "step_pda_skills";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.PdaSkillsOpen && !IsCompleted && Show([Text("pda_skills_main"), Item("pda_skills_freepoints"), Item("pda_skills_cost"), Item("pda_skills_link"), Item("pda_skills_learn")]);
}
