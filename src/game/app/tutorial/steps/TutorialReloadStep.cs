/*
 * Answers ShouldReload, until the step is completed, with the hints for reloading by button, by
 * use and by inventory, in that order.
 */
namespace Zelk;

public sealed class TutorialReloadStep : TutorialStepBase
{
    const string _stepId = "step_reload";

    readonly string[] names = ["reload_bybutton", "reload_use", "reload_byinv"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.ShouldReload && !IsCompleted && Show(Items(names));
}
