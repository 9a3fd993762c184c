/*
 * Explains the use button when it becomes active, as long as the step is not completed; other
 * events are refused.
 */
namespace Zelk;

public sealed class TutorialStep1_2 : TutorialStepBase
{
    const string _stepId = "step_1_2";

    readonly string[] names = ["use_button"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.UseButtonActivated && !IsCompleted && Show(Items(names));
}
