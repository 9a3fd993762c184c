/*
 * Answers the choice of a receipt with the single hint craft_switchingr, as long as the step is
 * not completed.
 */
namespace Zelk;

public sealed class TutorialStepReceipt : TutorialStepBase
{
    const string _stepId = "step_receipt";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.ReceiptSelected && !IsCompleted && Show([Item("craft_switchingr")]);
}
