/*
 * Answers BarterOpened, until the step is completed, with an opening text and then the parts of
 * the barter screen that FindItems gathers.
 */
namespace Zelk;

public sealed class TutorialBarterStep : TutorialStepBase
{
    const string _stepId = "step_barter";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.BarterOpened && !IsCompleted && Show([Text("barter_opened"), .. FindItems()]);

    internal static List<ITutorialItem?> FindItems()
    {
        List<ITutorialItem?> items = [Item("barter_left"), Item("barter_right"), Item("barter_sort"), Item("barter_center")];
        // With no cells on the left there is nothing to describe; otherwise this card comes fifth,
        // just before barter_close.
        if (TutorialCells.Of(Game.World.HUD.Barter.LeftBackpack) is [var first, ..])
            items.Add(TutorialCells.Item("loot_item_info", first));
        items.Add(Item("barter_close"));
        return items;
    }
}
