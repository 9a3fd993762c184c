/*
 * Answers a prepared bomb with a hint at inv_ground, but only after TutorialTntLoot is done.
 */
namespace Zelk;

public sealed class TutorialTntDrop : TutorialStepBase
{
    const string _stepId = "step_tnt_drop";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.BombPrepared && !IsCompleted && TutorialTntLoot.IsDone && Show([Proxy("tnt_toground", "inv_ground")]);
}
