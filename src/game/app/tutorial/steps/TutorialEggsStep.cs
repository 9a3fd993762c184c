/*
 * Explains spider eggs with a text and a highlighted item on EggSpawnSpider. The camera is locked
 * on the player before Show, which gets UnlockCamera as its callback.
 */
namespace Zelk;

public sealed class TutorialEggsStep : TutorialStepBase
{
    const string _stepId = "step_eggs";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.EggSpawnSpider || IsCompleted || MustWait(e))
            return false;
        LockCamera(Game.World.PlayerCharacter!.Position);
        return Show([Text("spider_eggs_1"), Item("spider_eggs_2")], UnlockCamera);
    }
}
