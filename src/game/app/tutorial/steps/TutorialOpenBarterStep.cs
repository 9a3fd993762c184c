/*
 * When barter becomes available, and until the step is completed, shows a hint at the open dialog,
 * then the barter button.
 */
namespace Zelk;

public sealed class TutorialOpenBarterStep : TutorialStepBase
{
    const string _stepId = "step_open_barter";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.BarterAvailable && !IsCompleted && Show([Proxy("barter_dialog_variants", "dialog_open"), Item("barter_button")]);
}
