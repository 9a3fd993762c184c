/*
 * Once TutorialTntLoot is done, opening the inventory with TNT in the backpack brings a hint at
 * inv_status; without TNT the event is refused.
 */
namespace Zelk;

public sealed class TutorialTntUse : TutorialStepBase
{
    const string _stepId = "step_tnt_use";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.InventoryOpened && !IsCompleted && TutorialTntLoot.IsDone && Game.World.HUD.Inventory.Backpack.GetSlotByName("TNT") != null
        && Show([Proxy("tnt_dragsetup", "inv_status")]);
}
