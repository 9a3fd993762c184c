/*
 * Explains resting when its PDA page opens, until the step is completed: a general text, the
 * stats, the choice of time, then hunger.
 */
namespace Zelk;

public sealed class TutorialPdaRestStep : TutorialStepBase
{
    const string _stepId = "step_pda_rest";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.PdaRestOpen && !IsCompleted && Show([Text("pda_rest_main"), Item("pda_rest_stats"), Item("pda_rest_choose_time"), Text("pda_rest_hunger")]);
}
