using System.Numerics;

namespace Zelk;

public sealed partial class Pathfinder
{
    /// <summary>How many rings around a goal where nobody can stand are searched for a better one.</summary>
    const int MostRings = 5;

    /// <summary>
    /// Hands over the cells from the first step to the goal; none when there is no way. Callers are always answered,
    /// before this returns.
    /// </summary>
    public void FindPath(int pathId, Vector3 startPos, Vector3 endPos, Action<List<Node>> listMethod, bool diagonal, bool bypass, bool useMapCostIfExist)
    {
        var start = CheckClosestNode(startPos);
        var path = start is null || FindGoal(start, endPos) is not { } goal ? [] : Search(pathId, start, goal, diagonal, bypass, useMapCostIfExist);
        listMethod(path);
        mPathId = 0;
    }

    /// <summary>The first of some cells that can be reached.</summary>
    public Node? FindPathDijkstra(int pathId, Vector3 startPos, IReadOnlyCollection<Node> _endNodes, bool diagonal, bool bypass, bool useMapCostIfExist) =>
        _endNodes.Count == 0 ? null : FindNearest(pathId, startPos, x => Holds(_endNodes, x.ID), diagonal, bypass, useMapCostIfExist);

    /// <summary>The first cell that will do, asked only of those that can be reached, nearest first. No other search may begin meanwhile.</summary>
    public Node? FindNearest(int pathId, Vector3 startPos, Predicate<Node> isGood, bool diagonal, bool bypass, bool useMapCostIfExist)
    {
        if (CheckClosestNode(startPos) is not { } start)
            return null;
        Begin(pathId, start, diagonal, bypass, useMapCostIfExist);
        while (sortedOpenList.Count > 0)
        {
            var record = Next();
            if (isGood(Map[record.ID]))
                return Map[record.ID];
            Expand(record, null);
        }
        return null;
    }

    /// <summary>The cell under a place, when it or one beside it can be stood on.</summary>
    public Node? CheckClosestNode(Vector3 pos)
    {
        if (FindNode(pos) is not { } cell)
            return null;
        return cell.walkable || Ring(cell.x, cell.y, 1).Any() ? cell : null;
    }

    /// <summary>Searches backwards, so that the path reads forwards along the parents.</summary>
    List<Node> Search(int pathId, Node start, Node goal, bool diagonal, bool bypass, bool mapCost)
    {
        Begin(pathId, goal, diagonal, bypass, mapCost);
        while (sortedOpenList.Count > 0)
        {
            var record = Next();
            if (record.ID == start.ID)
                return Trace(record, goal);
            Expand(record, start);
        }
        return [];
    }

    List<Node> Trace(WalkNode start, Node goal)
    {
        var path = new List<Node>();
        var before = Map[start.ID];
        for (var record = start.parent; record is not null; record = record.parent)
        {
            var cell = Map[record.ID];
            if (record.parent is not null || goal.walkable)
                path.Add(new Node(cell, cell.x != before.x && cell.y != before.y));
            before = cell;
        }
        return path;
    }

    /// <summary>The cell under the goal, or the nearest ring's cell that lies best for who comes.</summary>
    Node? FindGoal(Node start, Vector3 endPos)
    {
        var goal = FindNode(endPos);
        if (goal is { walkable: true })
            return goal;
        var (x, y) = GetCell(endPos);
        for (var radius = 1; radius <= MostRings; radius++)
            if (Ring(x, y, radius).MinBy(cell => GetHeuristics(start, cell)) is { } near)
                return near;
        return goal;
    }

    IEnumerable<Node> Ring(int x, int y, int radius)
    {
        for (var row = y - radius; row <= y + radius; row++)
            for (var column = x - radius; column <= x + radius; column++)
                if (Math.Max(Math.Abs(column - x), Math.Abs(row - y)) == radius && FindNodeByCell(column, row) is { walkable: true } cell)
                    yield return cell;
    }
}
