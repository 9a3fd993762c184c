using System.Numerics;

namespace Zelk;

/// <summary>What a body bumps into that leaves the middles of the cells.</summary>
static class Obstacles
{
    const float BodyRadius = 0.5f;
    const float HalfCell = Pathfinder.CellSize / 2;

    // One character walks after the other, and each test begins anew.
    static readonly List<Node> _checkCollisionIntersected = new(3);

    /// <summary>How far a step gets: it slides along cells that cannot be entered.</summary>
    public static Vector3 CheckCollision(int id, Vector3 position, Vector3 newPos)
    {
        var move = Distances.Flat(newPos - position);
        var grid = Pathfinder.Instance;
        if (move == Vector3.Zero || grid == null || grid.FindNode(position) is not { } center)
            return position;
        FindBlockedAround(grid, id, center, newPos);
        if (!center.walkable)
            move = SlideOut(position, move, center);
        else if (!CanSlipThrough(grid, id, center))
            move = Cut(position, move, center);
        return position + move;
    }

    /// <summary>A member of the party makes room; everybody else and shut doors don't.</summary>
    public static bool CanPlayerPass(Node center, Node? n, int id, bool skipObstacleTest)
    {
        var grid = Pathfinder.Instance;
        if (grid == null || n is null || (!n.walkable && !skipObstacleTest) || !grid.CheckClimbFalldownLimits(center, n) || n.lockable)
            return false;
        return n.busyId == 0 || n.busyId == id || (Game.World.FindCharacterById(n.busyId).Exists(out var other) && other.IsTeamMate);
    }

    /// <summary>The rectangle begins at its corner.</summary>
    public static bool CircleIntersectRectangle(float cX, float cY, float cR, float rX, float rY, float rW, float rH)
    {
        var (x, y) = (cX - Math.Clamp(cX, rX, rX + rW), cY - Math.Clamp(cY, rY, rY + rH));
        return (x * x) + (y * y) < cR * cR;
    }

    static void FindBlockedAround(Pathfinder grid, int id, Node center, Vector3 newPos)
    {
        _checkCollisionIntersected.Clear();
        for (var x = -1; x <= 1; x++)
        {
            for (var y = -1; y <= 1; y++)
            {
                var cell = grid.FindNodeByCellClamped(center.x + x, center.y + y);
                if ((x != 0 || y != 0)
                    && CircleIntersectRectangle(newPos.X, newPos.Z, BodyRadius, cell.xCoord - HalfCell, cell.zCoord - HalfCell, Pathfinder.CellSize, Pathfinder.CellSize)
                    && !CanPlayerPass(center, cell, id, false))
                    _checkCollisionIntersected.Add(cell);
            }
        }
    }

    /// <summary>Between two blocked cells that meet at a corner the way may be free.</summary>
    static bool CanSlipThrough(Pathfinder grid, int id, Node center)
    {
        if (_checkCollisionIntersected.Count != 2)
            return false;
        var (a, b) = (_checkCollisionIntersected[0], _checkCollisionIntersected[1]);
        if (a.x == b.x || a.y == b.y)
            return false;
        var (beside, above) = a.y == center.y ? (a, b) : (b, a);
        return CanPlayerPass(center, grid.FindNodeByCell(beside.x, above.y), id, false);
    }

    /// <summary>Takes from a move what leads into blocked cells; the side that it meets last decides.</summary>
    static Vector3 Cut(Vector3 position, Vector3 move, Node center)
    {
        var left = move;
        foreach (var cell in _checkCollisionIntersected)
        {
            // Along a border there is no meeting, which must not count as the later one.
            var zIsLast = !(FirstMeeting(cell.zCoord, position.Z, move.Z) <= FirstMeeting(cell.xCoord, position.X, move.X));
            if (zIsLast && cell.x == center.x)
                left.Z = 0;
            else if (cell.y == center.y)
                left.X = 0;
        }
        return left;
    }

    static float FirstMeeting(float middle, float from, float move) =>
        MathF.Min((middle - HalfCell - from) / move, (middle + HalfCell - from) / move);

    /// <summary>Whoever stands in an obstacle may leave it or go around its middle.</summary>
    static Vector3 SlideOut(Vector3 position, Vector3 move, Node center)
    {
        var offset = Distances.Flat(position - center.GetPosition());
        if (Vector3.Dot(offset, move) >= 0)
            return move;
        var along = Maths.Normalize(new Vector3(offset.Z, 0, -offset.X));
        return along * Vector3.Dot(move, along);
    }
}
