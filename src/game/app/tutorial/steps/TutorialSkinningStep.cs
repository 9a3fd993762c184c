/*
 * Explains skinning when it becomes available, by pointing at the meat in the right backpack.
 */
namespace Zelk;

public sealed class TutorialSkinningStep : TutorialStepBase
{
    const string _stepId = "step_skinning";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.SkinningAvailable || IsCompleted)
            return false;
        var meat = TutorialCells.Find(Game.World.HUD.Barter.RightBackpack, "meat");
        // Without a cell for meat the event is refused and Show is not called.
        return meat != null && Show([TutorialCells.Item("skinning_hint", meat)]);
    }
}
