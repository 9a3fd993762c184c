/*
 * Answers the opening of the inventory with a round through its controls, as long as the step is
 * not completed.
 */
namespace Zelk;

public sealed class TutorialInventoryStep : TutorialStepBase
{
    const string _stepId = "step_5";

    readonly string[] _names = ["inv_status", "inv_tocraft", "inv_tochars", "inv_mainslots", "inv_armorslots", "inv_sorting", "inv_maxweight", "inv_mainzone", "inv_ground", "inv_getinfo", "inv_use", "inv_loadammo", "inv_changeammo", "inv_close"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    /// <summary>
    /// The tests stop at the first that fails, so other events look up no items.
    /// </summary>
    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.InventoryOpened && !IsCompleted && Show(Items(_names));
}
