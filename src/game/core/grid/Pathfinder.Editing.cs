/*
 * Changes cells while a level runs. LockNode sets lockable, which the searches ignore but
 * isLockable and FindClosestNode respect; the collider methods set walkable, which stops the
 * searches too. LockByCollider appends ids to the caller's list, and LockByCellList takes that
 * list to reverse it, leaving the clearing to the caller.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class Pathfinder
{
    const float RayDepth = 10;
    const float RayLength = 1000;

    public void ResetBusy()
    {
        foreach (var cell in Map)
            cell.busyId = 0;
    }

    public void LockNode(Vector3 point, bool value)
    {
        if (FindNode(point) is { } cell)
            cell.lockable = value;
    }

    /// <summary>Opens or closes every cell that a collider covers, and notes which.</summary>
    public void LockByCollider(Collider collider, bool walkable, List<int> lockCells)
    {
        var bounds = collider.Bounds;
        var ((left, near), (right, far)) = (GetCell(bounds.Min), GetCell(bounds.Max));
        // However large the collider is, there are no cells outside the grid.
        for (var x = Math.Max(left, 0); x <= Math.Min(right, Width - 1); x++)
        {
            for (var y = Math.Max(near, 0); y <= Math.Min(far, Height - 1); y++)
            {
                // The bounds only narrow the choice; an upward ray from below the ground tells
                // whether the collider itself is over the cell.
                if (FindNodeByCell(x, y) is not { } cell
                    || !collider.Ray(new Ray(cell.GetPosition() - new Vector3(0, RayDepth, 0), Vector3.UnitY), out _, RayLength))
                    continue;
                // A cell already closed keeps its visibility, so a low box put against a wall does
                // not open the view through it.
                if (cell.walkable)
                    cell.visibility = !walkable && bounds.Max.Y - cell.yCoord < LowCover;
                cell.walkable = walkable;
                lockCells.Add(cell.ID);
            }
        }
    }

    public void LockByCellList(List<int> lockCells, bool walkable)
    {
        foreach (var id in lockCells)
            if (FindNodeByID(id) is { } cell)
                (cell.walkable, cell.visibility) = (walkable, cell.visibility && !walkable);
    }
}
