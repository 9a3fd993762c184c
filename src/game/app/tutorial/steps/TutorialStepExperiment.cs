/*
 * Answers the choice of an experiment with the single hint craft_dragingr, as long as the step is
 * not completed.
 */
namespace Zelk;

public sealed class TutorialStepExperiment : TutorialStepBase
{
    const string _stepId = "step_experiment";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.ExpeimentSelected && !IsCompleted && Show([Item("craft_dragingr")]);
}
