/*
 * Points to the open dialog once it has at least two answers, through a short routine instead of
 * at once.
 */
namespace Zelk;

/// <summary>Waits until all answers of a talk are there.</summary>
public sealed class TutorialStep3 : TutorialStepBase
{
    const string _stepId = "step_3";

    readonly string[] names = ["dialog_open"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.DialogAnswerAdded || IsCompleted || Game.World.HUD.Dialog.AnswersCount < 2)
            return false;
        // The event counts as handled before Show has run, so the result of Show plays no part
        // here.
        Begin(ShowSoon());
        return true;
    }

    /// <summary>
    /// The pause gives further answers time to arrive before the items are looked up.
    /// </summary>
    IEnumerator<Wait> ShowSoon()
    {
        yield return Wait.Seconds(0.3);
        Show(Items(names));
    }
}
