/*
 * Explains poison after the player has taken some, with the camera locked on the nearest poison
 * zone.
 */
namespace Zelk;

public sealed class TutorialPoisonStep : TutorialStepBase
{
    const string _stepId = "step_poison";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.PoisonTaken || IsCompleted || MustWait(e))
            return false;
        var zone = Tutorial3dMultyItem.GetNearestToPlayer("poison_zone");
        if (zone == null)
            return false;
        // The lock comes only after a zone is found, because unlocking is left to the callback
        // given to Show.
        LockCamera(zone.Position);
        return Show([zone, Text("poison_protect"), Text("poison_remove")], UnlockCamera);
    }
}
