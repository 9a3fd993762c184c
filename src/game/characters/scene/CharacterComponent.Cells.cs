namespace Zelk;

public sealed partial class CharacterComponent
{
    const int SightOnMap = 6;

    public PathCell GetCell => _cell;

    /// <summary>Marks the cells that the character holds.</summary>
    public int GetPathId() => SceneObject.Id;

    /// <summary>Steps onto the middle of the cell underfoot and takes it.</summary>
    public void Cell()
    {
        if (CellUnderfoot is not { } cell)
            return;
        Position = _destinationPosition = cell.GetPosition();
        SetCell(cell.x, cell.y, false);
        Game.World.HUD.MovesCells.MarkAsDirty();
        LiftFog();
    }

    /// <summary>The player sees what is around.</summary>
    void LiftFog()
    {
        if (!IsPlayer)
            return;
        var (x, y) = Pathfinder.GetCell(Position);
        Game.FogOfWarStep(x, y, SightOnMap, null);
    }

    /// <summary>
    /// Leaves the old cell and takes another. Where somebody stands, neither who walks by nor who is put there gets it, and
    /// the latter drives the other out.
    /// </summary>
    public void SetCell(int x, int y, bool moving)
    {
        if (!IsActive)
            return;
        UnCell();
        _cell.Set(x, y);
        var grid = Pathfinder.Instance;
        if (grid == null || grid.FindNodeByCell(x, y) is not { } cell)
            return;
        if (cell.busyId == 0)
            cell.busyId = GetPathId();
        else if (cell.busyId != GetPathId() && !moving)
            cell.busyId = 0;
    }

    /// <summary>Nobody stands in the character's way, or is hit by what goes off there.</summary>
    public void UnCell()
    {
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNodeByCell(_cell.X, _cell.Y) is { } cell && cell.busyId == GetPathId())
            cell.busyId = 0;
    }
}
