/*
 * Thins a found path to the cells where its direction must change. Straighten compares the cells
 * one by one with the last corner kept, and IsStraight tests each line in both directions through
 * CheckApproxMovmentLine. MoveTo calls it outside battles with at least two cells, so the first
 * and last entries exist.
 */
namespace Zelk;

sealed partial class Walker
{
    /// <summary>The cells of a straight line can all be crossed. Climbs are measured from its beginning.</summary>
    public static bool CheckApproxMovmentLine(int busyId, int x0, int y0, int x1, int y1, bool check)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return true;
        var start = check ? grid.FindNodeByCell(x0, y0) : null;
        foreach (var (x, y) in new CellLine(x0, y0, x1, y1))
        {
            if (grid.FindNodeByCell(x, y) is not { } cell)
                continue;
            // A cell held under busyId itself does not block, so the character's own cell never
            // stops its line.
            if (!cell.walkable || cell.lockable || (cell.busyId != 0 && cell.busyId != busyId) || (start is not null && !grid.CheckClimbFalldownLimits(start, cell)))
                return false;
        }
        return true;
    }

    /// <summary>Leaves only the corners of the path, so that people don't walk like chessmen.</summary>
    void Straighten(Pathfinder grid, bool walked)
    {
        if (grid.FindNode(owner.Position) is not { } from)
            return;
        var corners = new List<Node>();
        if (walked && !IsStraight(from, _path[0]))
            Turn(_path[0]);
        // With cells B, C and D, if D is not straight from the start, C becomes the corner and
        // later cells are measured from C.
        for (var i = 1; i < _path.Count; i++)
            if (!IsStraight(from, _path[i]))
                Turn(_path[i - 1]);
        corners.Add(_path[^1]);
        _path.Clear();
        _path.AddRange(corners);

        void Turn(Node corner)
        {
            corners.Add(corner);
            from = corner;
        }
    }

    bool IsStraight(Node a, Node b) =>
        CheckApproxMovmentLine(owner.GetPathId(), a.x, a.y, b.x, b.y, true) && CheckApproxMovmentLine(owner.GetPathId(), b.x, b.y, a.x, a.y, false);
}
