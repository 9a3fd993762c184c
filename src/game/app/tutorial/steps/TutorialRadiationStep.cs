/*
 * Explains radiation after the player has taken some, with the camera locked on the nearest
 * radiation zone.
 */
namespace Zelk;

public sealed class TutorialRadiationStep : TutorialStepBase
{
    const string _stepId = "step_10";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.RadiationTaken || IsCompleted || MustWait(e))
            return false;
        var zone = Tutorial3dMultyItem.GetNearestToPlayer("radiation_zone");
        if (zone == null)
            return false;
        // Every refusal returns before this line, since a locked camera relies on Show to get
        // UnlockCamera.
        LockCamera(zone.Position);
        return Show([zone, Text("radiation_protect"), Text("radiation_rewmove")], UnlockCamera);
    }
}
