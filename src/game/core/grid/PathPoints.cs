/*
 * Marks the cells under a set of points as shut or open and answers questions about them. Lock
 * changes only lockable, not walkable, and does not ask CanLock, so a caller who cares about
 * occupants has to ask first.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The cells that a door sweeps.</summary>
public sealed class PathPoints : Component
{
    public SceneObject[] Points = [];

    public SceneObject Get(int index) => Points[index];

    public void Lock(bool value)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        foreach (var point in Points)
            grid.LockNode(point.Position, value);
    }

    public bool In(Vector3 pos)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return false;
        // Compares cells and not distances, so anywhere within a point's cell counts.
        var cell = grid.FindNode(pos);
        foreach (var point in Points)
            if (grid.FindNode(point.Position) == cell)
                return true;
        return false;
    }

    /// <summary>Nobody stands there.</summary>
    public bool CanLock()
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return true;
        foreach (var point in Points)
            if (grid.FindNode(point.Position) is { busyId: not 0 })
                return false;
        return true;
    }
}
