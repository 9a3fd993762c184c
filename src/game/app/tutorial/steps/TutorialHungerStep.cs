/*
 * Shows two texts, hunger_1 and then hunger_2, on a BecomeHunger event, unless the step is already
 * completed.
 */
namespace Zelk;

public sealed class TutorialHungerStep : TutorialStepBase
{
    const string _stepId = "step_hunger";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.BecomeHunger && !IsCompleted && Show([Text("hunger_1"), Text("hunger_2")]);
}
