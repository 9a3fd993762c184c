/*
 * Shows the single hint craft_open when crafting opens, as long as the step is not completed.
 */
namespace Zelk;

public sealed class TutorialStepCraft : TutorialStepBase
{
    const string _stepId = "step_craft";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.CraftOpened && !IsCompleted && Show([Item("craft_open")]);
}
