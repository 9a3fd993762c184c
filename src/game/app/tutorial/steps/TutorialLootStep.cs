/*
 * Explains the loot window once the left backpack has at least two cells, so that both hints about
 * things have a cell to point at.
 */
namespace Zelk;

public sealed class TutorialLootStep : TutorialStepBase
{
    const string _stepId = "step_4";

    public static readonly string[] ItemNames = ["loot_left", "loot_right", "loot_center", "loot_sorting", "loot_takeall", "loot_exit"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.LootOpened || IsCompleted || TutorialCells.Of(Game.World.HUD.Barter.LeftBackpack).Count < 2)
            return false;
        return Show([Text("loot_open"), .. FindItems()]);
    }

    /// <summary>The controls, and before the last of them the player's first two things.</summary>
    internal static List<ITutorialItem?> FindItems()
    {
        // The counts are tested again below because this method can also be called without the
        // check in OnEvent.
        var items = Items(ItemNames);
        var cells = TutorialCells.Of(Game.World.HUD.Barter.LeftBackpack);
        // Each insert goes just before the last entry: with six controls the first cell gets index
        // 5, the second 6, and loot_exit stays last.
        if (cells.Count > 0)
            items.Insert(Math.Max(items.Count - 1, 0), TutorialCells.Item("loot_item_info", cells[0]));
        if (cells.Count > 1)
            items.Insert(Math.Max(items.Count - 1, 0), TutorialCells.Item("loot_item_use", cells[1]));
        return items;
    }
}
