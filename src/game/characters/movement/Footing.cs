using System.Numerics;

namespace Zelk;

/// <summary>The cell that a character holds, and the ground under its feet.</summary>
sealed class Footing(CharacterComponent owner)
{
    const int SightOnMap = 6;

    readonly PathCell _cell = new();

    public PathCell Own => _cell;

    public Node? Underfoot => Pathfinder.Instance.Exists(out var grid) ? grid.FindNode(owner.Position) : null;

    /// <summary>A free cell to stand on: the one underfoot or one of the ring with that radius.</summary>
    public void FixPositionIfInObstacle(int radius, out bool result, out bool changePosition, out Vector3 newPos)
    {
        (result, changePosition, newPos) = (false, false, owner.Position);
        var grid = Pathfinder.Instance;
        if (grid == null || grid.FindClosestNode(owner.Position, owner.GetPathId(), true, radius, false) is not { } free)
            return;
        (result, changePosition, newPos) = (true, free != grid.FindNode(owner.Position), free.GetPosition());
    }

    /// <summary>Steps onto the middle of the cell underfoot and takes it.</summary>
    public void Cell()
    {
        if (Underfoot is not { } cell)
            return;
        owner.Position = cell.GetPosition();
        SetCell(cell.x, cell.y, false);
        Game.World.HUD.MovesCells.MarkAsDirty();
        LiftFog();
    }

    /// <summary>The dead remember where they lie, and are in nobody's way.</summary>
    public void Lie()
    {
        if (Underfoot is { } grave)
            _cell.Set(grave.x, grave.y);
    }

    /// <summary>The player sees what is around.</summary>
    public void LiftFog()
    {
        if (!owner.IsPlayer)
            return;
        var (x, y) = Pathfinder.GetCell(owner.Position);
        Game.FogOfWarStep(x, y, SightOnMap, null);
    }

    /// <summary>
    /// Leaves the old cell and takes another. Where somebody stands, neither who walks by nor who is put there gets it, and
    /// the latter drives the other out.
    /// </summary>
    public void SetCell(int x, int y, bool moving)
    {
        if (!owner.IsActive)
            return;
        UnCell();
        _cell.Set(x, y);
        var grid = Pathfinder.Instance;
        if (grid == null || grid.FindNodeByCell(x, y) is not { } cell)
            return;
        if (cell.busyId == 0)
            cell.busyId = owner.GetPathId();
        else if (cell.busyId != owner.GetPathId() && !moving)
            cell.busyId = 0;
    }

    /// <summary>Nobody stands in the character's way, or is hit by what goes off there.</summary>
    public void UnCell()
    {
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNodeByCell(_cell.X, _cell.Y) is { } cell && cell.busyId == owner.GetPathId())
            cell.busyId = 0;
    }
}
