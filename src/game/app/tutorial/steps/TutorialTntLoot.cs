/*
 * Explains how to take TNT when loot opens with some in the right backpack; TutorialTntDrop and
 * TutorialTntUse wait for this step.
 */
namespace Zelk;

public sealed class TutorialTntLoot : TutorialStepBase
{
    const string _stepId = "step_tnt_loot";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.LootOpened || IsCompleted)
            return false;
        var tnt = TutorialCells.Find(Game.World.HUD.Barter.RightBackpack, "tnt");
        // Both hints point at the same cell.
        return tnt != null && Show([TutorialCells.Item("tnt_take", tnt), TutorialCells.Item("tnt_toinv", tnt)]);
    }
}
