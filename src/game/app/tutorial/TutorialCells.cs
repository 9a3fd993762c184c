namespace Zelk;

/// <summary>Finds cells of the item screens for the tutorial to point out.</summary>
static class TutorialCells
{
    /// <summary>Those with something in them, in the order of the grid.</summary>
    public static List<InventorySlot> Of(BackpackHUD? grid) => grid == null ? [] : grid.GetAllSlots().FindAll(x => x.Item is not null);

    /// <summary>Whatever the letter case of its name.</summary>
    public static InventorySlot? Find(BackpackHUD? grid, string name) =>
        Of(grid).Find(x => x.Item!.Prototype.Exists(out var proto) && proto.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public static ITutorialItem Item(string id, InventorySlot cell) => new TutorialCustomUIRectItem(id, RectNode.Of(cell.SceneObject)!);
}
