/*
 * Explains how to switch and expand quests when their page opens with at least one active; with
 * none the event is refused.
 */
namespace Zelk;

public sealed class TutorialStep9 : TutorialStepBase
{
    const string _stepId = "step_9";

    readonly string[] names = ["quests_switch", "quests_expand"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.QuestsOpened && !IsCompleted && Game.World.quest.GetActiveCount() >= 1 && Show(Items(names));
}
