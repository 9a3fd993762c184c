/*
 * Points to the quests button when a talk ends and at least two quests are active; with one quest
 * the step keeps waiting.
 */
namespace Zelk;

public sealed class TutorialQuestsButtonStep : TutorialStepBase
{
    const string _stepId = "step_8";

    readonly string[] names = ["game_openquests"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.DialogFinished && !IsCompleted && Game.World.quest.GetActiveCount() >= 2 && Show(Items(names));
}
