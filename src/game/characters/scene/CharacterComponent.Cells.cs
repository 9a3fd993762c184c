namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Marks the cells that the character holds.</summary>
    public int GetPathId() => SceneObject.Id;

    /// <summary>Steps onto the middle of the cell underfoot and takes it.</summary>
    public void Cell()
    {
        var (x, y) = Pathfinder.GetCell(Position);
        SetCell(x, y, false);
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNodeByCell(x, y) is { walkable: true } cell)
            Position = cell.GetPosition();
    }

    /// <summary>Leaves the old cell and takes another, unless somebody stands there.</summary>
    public void SetCell(int x, int y, bool moving)
    {
        UnCell();
        _cell.Set(x, y);
        var grid = Pathfinder.Instance;
        if (grid != null && !IsDead && grid.FindNodeByCell(x, y) is { busyId: 0 } cell)
            cell.busyId = GetPathId();
    }

    /// <summary>Nobody stands in the character's way, or is hit by what goes off there.</summary>
    public void UnCell()
    {
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNodeByCell(_cell.X, _cell.Y) is { } cell && cell.busyId == GetPathId())
            cell.busyId = 0;
    }
}
