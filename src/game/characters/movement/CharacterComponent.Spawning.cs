using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const int WidestSpawn = 2;

    /// <summary>The character has its place in the level.</summary>
    [NonSerialized]
    bool _spawn;

    /// <summary>The level in which its script was begun. Being placed again there doesn't begin it anew.</summary>
    [NonSerialized]
    string? _behavesIn;

    /// <summary>Was put elsewhere, perhaps into another level, and takes its place there. Its way led through where it was.</summary>
    public void ReSpawn()
    {
        StopPath(true);
        Cell();
        _spawn = false;
        InvalidateDestination();
    }

    /// <summary>
    /// Appears at a place, or next to it where somebody stands there and that matters; aligned, in the middle of a cell.
    /// </summary>
    public void Teleport(Vector3 pos, bool align, bool checkForObstacles)
    {
        Walker.ForgetPath();
        Stop(false);
        EndHeadLook();
        var grid = Pathfinder.Instance;
        if (grid == null)
        {
            Position = pos;
            return;
        }
        var node = checkForObstacles ? grid.FindClosestNode(pos, GetPathId(), true, 1, false) ?? grid.FindClosestNode(pos, GetPathId(), true, WidestSpawn, false) : null;
        if ((node ?? grid.FindNode(pos)) is not { } cell)
            return;
        Position = align ? cell.GetPosition() : pos with { Y = cell.yCoord };
        SetCell(cell.x, cell.y, false);
    }

    /// <summary>In its first frame the character takes a cell, and its script begins.</summary>
    void Spawn()
    {
        _spawn = true;
        if (IsDead)
        {
            Footing.Lie();
            return;
        }
        if (Pathfinder.Instance == null)
            return;
        // A bed stands where it stands, not in the middle of a cell.
        if (InSleepState && Footing.Underfoot is { } bed)
            SetCell(bed.x, bed.y, false);
        else
            FindPlace();
        var level = Game.World.mLevelName ?? "";
        if (_behavesIn == level)
            return;
        _behavesIn = level;
        PlayBehavior(false);
    }

    void FindPlace()
    {
        for (var radius = 1; radius <= WidestSpawn; radius++)
        {
            FixPositionIfInObstacle(radius, out var found, out var elsewhere, out var free);
            if (elsewhere)
                Position = free;
            if (found)
                break;
        }
        Cell();
    }
}
