using System.Numerics;

namespace Zelk;

public sealed partial class Pathfinder
{
    public const int NoPath = -1;

    /// <summary>The search took too long to be worth it.</summary>
    public const int TooFar = -2;

    /// <summary>
    /// The action points of the way between two cells, within so many cells looked at. A cache takes what it costs to get
    /// to each cell on the way.
    /// </summary>
    public int FindPathCost(int pathId, int x, int y, int ex, int ey, int maxRange, Dictionary<int, int>? cache, bool useMapCostIfExist)
    {
        if (FindNodeByCell(x, y) is not { } start || FindNodeByCell(ex, ey) is not { } goal || !start.CanWalkable(pathId, true) || !goal.CanWalkable(pathId, true))
            return NoPath;
        Begin(pathId, start, true, true, useMapCostIfExist);
        while (sortedOpenList.Count > 0)
        {
            var record = Next();
            if (record.ID == goal.ID)
                return CostTo(record, cache);
            if (--maxRange <= 0)
                return TooFar;
            Expand(record, goal);
        }
        return NoPath;
    }

    /// <summary>The nearest cell that is none of the given ones, for somebody who has to get out of the way; none when the start is no such cell.</summary>
    public Node? FindFirstFree(int pathId, Vector3 startPos, IReadOnlyCollection<Node> _lockNodes, bool diagonal, bool bypass, bool useMapCostIfExist)
    {
        if (CheckClosestNode(startPos) is not { } start)
            return null;
        Begin(pathId, start, diagonal, bypass, useMapCostIfExist);
        while (sortedOpenList.Count > 0)
        {
            var record = Next();
            if (!Holds(_lockNodes, record.ID))
                return record.ID == start.ID ? null : Map[record.ID];
            Expand(record, null);
        }
        return null;
    }

    /// <summary>The cell under a place, or else the first one on the ring with that radius where the owner can stand.</summary>
    public Node? FindClosestNode(Vector3 pos, int pathid, bool bypass, int radius, bool ownerIsObstacleToo)
    {
        var owner = ownerIsObstacleToo ? 0 : pathid;
        if (FindNode(pos) is not { } under)
            return null;
        if (IsFree(under))
            return under;
        for (var y = under.y - radius; y <= under.y + radius; y++)
        {
            var step = Math.Abs(y - under.y) == radius ? 1 : 2 * radius;
            for (var x = under.x - radius; x <= under.x + radius; x += step)
                if (FindNodeByCell(x, y) is { } cell && IsFree(cell))
                    return cell;
        }
        return null;

        bool IsFree(Node cell) => cell.CanWalkable(owner, bypass) && !cell.lockable;
    }

    /// <summary>The last search decides for whom and whether others count.</summary>
    public bool IsTheClosestNodeWalkable(Vector3 pos) => FindNode(pos) is { } cell && cell.CanWalkable(mPathId, mByPass);

    /// <summary>Where a search from a place would begin.</summary>
    public Vector3 FindStartPoint(Vector3 pos) => CheckClosestNode(pos) is { } cell ? cell.GetPosition() : pos;

    int CostTo(WalkNode goal, Dictionary<int, int>? cache)
    {
        var total = 0;
        for (var record = goal; record.parent is not null; record = record.parent)
            total += CostOf(record);
        var left = total;
        for (var record = goal; record.parent is not null; record = record.parent)
        {
            cache?.TryAdd(record.ID, left);
            left -= CostOf(record);
        }
        return total;
    }

    static int CostOf(WalkNode step) => step.diagonal ? 2 : 1;

    static bool Holds(IReadOnlyCollection<Node> cells, int id)
    {
        foreach (var cell in cells)
            if (cell.ID == id)
                return true;
        return false;
    }
}
