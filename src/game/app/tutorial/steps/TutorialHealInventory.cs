/*
 * Continues TutorialHeal inside the inventory: only after that step is done does opening it point
 * out inv_mainzone and inv_mainslots.
 */
namespace Zelk;

public sealed class TutorialHealInventory : TutorialStepBase
{
    const string _stepId = "step_heal_inv";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.InventoryOpened && !IsCompleted && TutorialHeal.IsDone && Show([Proxy("heal_stimpack", "inv_mainzone"), Proxy("heal_slots", "inv_mainslots")]);
}
