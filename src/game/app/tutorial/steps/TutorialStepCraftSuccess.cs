/*
 * Points to the way out of crafting after a success, as long as the step is not completed.
 */
namespace Zelk;

public sealed class TutorialStepCraftSuccess : TutorialStepBase
{
    const string _stepId = "step_craft_success";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.CraftSuccess && !IsCompleted && Show([Item("craft_exit")]);
}
