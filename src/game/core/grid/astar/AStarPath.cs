using Zelk;

namespace AStar;

/// <summary>What is searched, and for whom.</summary>
public struct AStarPathInitParams
{
    /// <summary>Column by column.</summary>
    public Node[] map;

    public int mapWidth;
    public int mapHeight;
    public int id;

    /// <summary>Diagonal steps may cut corners.</summary>
    public bool use_diagonal;

    /// <summary>Cells that others hold are closed.</summary>
    public bool bypass;
}

/// <summary>
/// A search for short ways that needs nothing but an array of cells. It looks through all it has seen for every cell, so
/// nothing in play may call it: <see cref="Pathfinder"/> is for that.
/// </summary>
public sealed partial class AStarPath
{
    const int Straight = 10;
    const int Diagonal = 14;

    readonly AStarHeap open = new();
    readonly AStarHeap close = new();
    int dest_x;
    int dest_y;
    AStarPathNode? dest_node;
    AStarPathInitParams init_params;

    public bool IsPathExist => dest_node is not null;

    public static bool _A_STAR_is_best_node(AStarPathNode a, AStarPathNode b) => a.g + a.h < b.g + b.h;

    /// <summary>Of equals neither comes first.</summary>
    public static int _A_STAR_cmp_nodes(AStarPathNode p1, AStarPathNode p2) => _A_STAR_is_best_node(p1, p2) ? -1 : 1;

    public void Init(AStarPathInitParams initParams)
    {
        init_params = initParams;
        open.Reset();
        close.Reset();
        Clear();
    }

    public void Clear()
    {
        open.Clear();
        close.Clear();
        dest_node = null;
    }

    public void Release()
    {
        Init(init_params with { map = [], mapWidth = 0, mapHeight = 0 });
    }

    public void ChangeMap(Node[] map, int mapWidth, int mapHeight) =>
        (init_params.map, init_params.mapWidth, init_params.mapHeight) = (map, mapWidth, mapHeight);

    public void SetCompareFunction(CompareFunction fn)
    {
        open.SetCompareFunction(fn);
        close.SetCompareFunction(fn);
    }

    public void FindPath(int orig_x, int orig_y, int dest_x, int dest_y) => Search(orig_x, orig_y, dest_x, dest_y, null);

    /// <summary>Ends at the first cell that is none of the given ones.</summary>
    public void FindPathWithLockNodes(int orig_x, int orig_y, int dest_x, int dest_y, List<Node> lockNodes) =>
        Search(orig_x, orig_y, dest_x, dest_y, lockNodes);

    /// <summary>The cells from the destination back to the origin; false when there is no way.</summary>
    public bool CreatePathList(List<Node> list)
    {
        list.Clear();
        for (var record = dest_node; record is not null; record = record.parent)
        {
            var cell = CellOf(record.x, record.y);
            if (list.Count > 0)
                cell.diagonal = cell.x != list[^1].x && cell.y != list[^1].y;
            list.Add(cell);
        }
        return IsPathExist;
    }

    /// <summary>The cells that the search has come by without going through them.</summary>
    public void CreateOpenList(List<Node> list)
    {
        list.Clear();
        for (var i = 0; i < open.GetTop; i++)
            list.Add(CellOf(open.GetNode(i).x, open.GetNode(i).y));
    }

    void Search(int fromX, int fromY, int toX, int toY, List<Node>? locked)
    {
        (dest_x, dest_y) = (toX, toY);
        Clear();
        SetCompareFunction(_A_STAR_cmp_nodes);
        Offer(fromX, fromY, null);
        while (open.Pop() is { } best)
        {
            close.Push(best);
            if (locked is not null && !locked.Exists(x => x.ID == CellOf(best.x, best.y).ID))
            {
                dest_node = best.parent is null ? null : best;
                return;
            }
            if (best.x == toX && best.y == toY)
            {
                dest_node = best;
                return;
            }
            Expand(best);
        }
    }

    Node CellOf(int x, int y) => init_params.map[y + (x * init_params.mapHeight)];

    bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < init_params.mapWidth && y < init_params.mapHeight;

    bool IsPassable(int x, int y) => IsInside(x, y) && CellOf(x, y).CanWalkable(init_params.id, init_params.bypass);
}
