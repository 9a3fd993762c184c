namespace AStar;

public sealed partial class AStarPath
{
    /// <summary>Diagonal steps are taken either way; only with leave do they pass between two closed cells.</summary>
    void Expand(AStarPathNode from)
    {
        for (var dy = -1; dy <= 1; dy++)
        {
            // Straight up or down comes first where corners count, so that equal ways bend the same way everywhere.
            if (!init_params.use_diagonal && dy != 0)
                Offer(from.x, from.y + dy, from);
            for (var dx = -1; dx <= 1; dx++)
                if ((dx != 0 || (dy != 0 && init_params.use_diagonal)) && (init_params.use_diagonal || dy == 0 || IsCornerFree(from, dx, dy)))
                    Offer(from.x + dx, from.y + dy, from);
        }
    }

    bool IsCornerFree(AStarPathNode from, int dx, int dy) => IsPassable(from.x, from.y + dy) && IsPassable(from.x + dx, from.y);

    /// <summary>Opens a cell, or takes the better way to one that is open.</summary>
    void Offer(int x, int y, AStarPathNode? parent)
    {
        if (!IsPassable(x, y) || close.Find(x, y) >= 0)
            return;
        var record = new AStarPathNode { x = x, y = y, parent = parent, h = (Math.Abs(x - dest_x) + Math.Abs(y - dest_y)) * Straight };
        if (parent is not null)
            record.g = parent.g + (x == parent.x || y == parent.y ? Straight : Diagonal);
        var known = open.Find(x, y);
        if (known < 0)
        {
            open.Push(record);
            return;
        }
        if (!_A_STAR_is_best_node(record, open.GetNode(known)))
            return;
        (open.GetNode(known).parent, open.GetNode(known).g) = (parent, record.g);
        open.Rearrange(known);
    }
}
