namespace Zelk;

/// <summary>Begins at the first cell with an item. Where there is none, another control has to do.</summary>
public sealed class CellSelection : WindowSelection
{
    Selectable? otherwise;

    protected override Selectable? GetElement()
    {
        var cells = Game.World.slotSelector;
        if (cells.GetSelected() == null)
            cells.SelectFirstItem(true);
        return cells.GetSelected().Exists(out var cell) ? cell.Get<Selectable>() : otherwise;
    }
}
