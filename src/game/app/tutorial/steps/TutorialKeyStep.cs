/*
 * Explains a key when a barter or loot window opens with one in the right backpack.
 */
namespace Zelk;

public sealed class TutorialKeyStep : TutorialStepBase
{
    const string _stepId = "step_key";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e is not (TutorialEvent.BarterOpened or TutorialEvent.LootOpened) || IsCompleted)
            return false;
        var goods = Game.World.HUD.Barter.RightBackpack;
        // Demo_Key wins when both are there; Demo_Kod is looked up only without it.
        var key = goods.GetSlotByName("Demo_Key").Exists(out var found) ? found : goods.GetSlotByName("Demo_Kod");
        return key != null && Show([TutorialCells.Item("key_received", key), Text("key_use")]);
    }
}
