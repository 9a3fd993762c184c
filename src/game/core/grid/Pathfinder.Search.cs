/*
 * The search that the other queries of Pathfinder share. Begin resets everything and opens the
 * first cell; then the caller loops, taking the cheapest open cell with Next, testing it, and
 * passing it to Expand, which offers its neighbours. A cell is open, closed or not yet met, and a
 * closed one is not opened again. The state lives in fields and the records in a static pool, so
 * searches must not overlap, not even on two grids.
 */
namespace Zelk;

public sealed partial class Pathfinder
{
    const int StraightCost = 10;
    const int DiagonalCost = 14;

    static readonly List<WalkNode> _nodePool = [];
    static int pooled;

    [NonSerialized]
    readonly OpenCells sortedOpenList = new();

    /// <summary>
    /// Indexed by cell ID and null for a cell that is not open; it spares Offer a walk through the
    /// heap.
    /// </summary>
    [NonSerialized]
    WalkNode?[] openList = [];

    [NonSerialized]
    WalkNode?[] closedList = [];

    [NonSerialized]
    bool mByPass = true;

    [NonSerialized]
    int mPathId;

    [NonSerialized]
    bool MoveDiagonal = true;

    [NonSerialized]
    bool useMapCost;

    public bool IsCostTextureExists => _pathData != null;

    public static int GetMovementCost(int x, int y, int j, int i) => x == j || y == i ? StraightCost : DiagonalCost;

    /// <summary>A step out of cell (x, y), on heavy ground a dear one.</summary>
    public int GetTextureMovementCost(int x, int y, int j, int i, bool useCost) => GetMovementCost(x, y, j, i) * (useCost ? GetCostKoef(x, y) : 1);

    /// <summary>
    /// Falls back to 1 without cost data, off the grid, and for cells beyond the end of a short
    /// array.
    /// </summary>
    public byte GetCostKoef(int x, int y) =>
        _pathData != null && FindNodeIDByCell(x, y) is >= 0 and var id && id < _pathData.CostData.Length ? _pathData.CostData[id] : (byte)1;

    /// <summary>Without a diagonal short cut, which makes paths hug rows and columns.</summary>
    public int GetHeuristics(Node a, Node b)
    {
        // With HeuristicAggression at 0 or below, a cell 3 columns and 2 rows away is put at 50,
        // though two diagonal steps and a straight one cost 38.
        var weight = (10f * Math.Max(0, HeuristicAggression)) + 10;
        return (int)(weight * Math.Abs(a.x - b.x)) + (int)(weight * Math.Abs(a.y - b.y));
    }

    /// <summary>Whether a step between neighbours is low enough.</summary>
    public bool CheckClimbFalldownLimits(Node from, Node to)
    {
        var climb = to.yCoord - from.yCoord;
        return (climb >= 0 && climb < ClimbLimit) || (climb <= 0 && -climb < MaxFalldownHeight);
    }

    void Begin(int pathId, Node first, bool diagonal, bool bypass, bool mapCost)
    {
        (mPathId, MoveDiagonal, mByPass) = (pathId, diagonal, bypass);
        useMapCost = mapCost && IsCostTextureExists;
        // Both arrays are indexed by cell ID, so they have to follow the size of the map.
        if (openList.Length != Map.Length)
            (openList, closedList) = (new WalkNode?[Map.Length], new WalkNode?[Map.Length]);
        Array.Clear(openList);
        Array.Clear(closedList);
        sortedOpenList.Clear();
        // Frees all records of the last search for reuse, so it must come before Take.
        pooled = 0;
        Open(Take(first.ID, null));
    }

    /// <summary>The cheapest cell left; it is done with.</summary>
    WalkNode Next()
    {
        var next = sortedOpenList.TakeLowest();
        openList[next.ID] = null;
        closedList[next.ID] = next;
        return next;
    }

    void Open(WalkNode record)
    {
        openList[record.ID] = record;
        sortedOpenList.Add(record);
    }

    /// <summary>Looks at the cells around; without a target all of them are equally promising.</summary>
    void Expand(WalkNode record, Node? target)
    {
        var from = Map[record.ID];
        for (var y = from.y - 1; y <= from.y + 1; y++)
        {
            for (var x = from.x - 1; x <= from.x + 1; x++)
            {
                var diagonal = x != from.x && y != from.y;
                if ((x == from.x && y == from.y) || (diagonal && !MoveDiagonal) || FindNodeByCell(x, y) is not { } cell)
                    continue;
                if (closedList[cell.ID] is not null || !cell.CanWalkable(mPathId, mByPass) || !CheckClimbFalldownLimits(from, cell))
                    continue;
                // The cell being left sets the price. Search runs from the goal, so there a walker
                // pays for heavy ground on entering it.
                Offer(record, cell, GetTextureMovementCost(from.x, from.y, x, y, useMapCost), target);
            }
        }
    }

    void Offer(WalkNode from, Node cell, int step, Node? target)
    {
        var cost = from.G + step;
        var known = openList[cell.ID];
        // At equal cost the earlier parent stays; only a cheaper way, such as 20 against 24,
        // replaces it.
        if (known is not null && known.G <= cost)
            return;
        var record = known ?? Take(cell.ID, from);
        var before = Map[from.ID];
        (record.parent, record.diagonal, record.G) = (from, cell.x != before.x && cell.y != before.y, cost);
        // H depends on the cell and the target alone, so a cheaper way leaves it as it is.
        if (known is null)
            record.H = target is null ? 0 : GetHeuristics(cell, target);
        // The heap orders by F, so this has to be set before Open or Rise.
        record.F = record.G + record.H;
        if (known is null)
            Open(record);
        else
            sortedOpenList.Rise(record);
    }

    // Records stay until the next search, which uses them again.
    static WalkNode Take(int id, WalkNode? parent)
    {
        // pooled is never above the count, so a new record lands exactly at that index.
        if (pooled == _nodePool.Count)
            _nodePool.Add(new WalkNode(id, parent));
        else
            _nodePool[pooled].Init(id, parent);
        return _nodePool[pooled++];
    }
}
