/*
 * Follows TutorialDogFeedPrepareStep: once that is done and while the dog is still unfed, opening
 * the inventory points out inv_mainslots.
 */
namespace Zelk;

public sealed class TutorialDogFeedEquipStep : TutorialStepBase
{
    const string _stepId = "step_dog_feed_equip";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.InventoryOpened && !IsCompleted && TutorialDogFeedPrepareStep.IsDone && TutorialDogFeedPrepareStep.IsNeeded && Show([Proxy("dog_feed_equip", "inv_mainslots")]);
}
