namespace Zelk;

/// <summary>Comes over the wheels of the lock, which have the screen until the player leaves them.</summary>
public sealed class TutorialSafeStep : TutorialStepBase
{
    const string _stepId = "step_safe";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.TryOpenByCode || IsCompleted)
            return false;
        Overlay.SetCinematic(true);
        return Show([Item("safe_1"), Text("safe_2")], () => Overlay.SetCinematic(false));
    }
}
