using System.Numerics;

namespace Zelk;

/// <summary>Dots along the way that the player's character walks, or would to the marked cell: in its turn of a battle, and seen from far above.</summary>
public sealed class CharacterPathVisualizer : Component
{
    Point3DRenderer? _lineRenderer;

    [NonSerialized]
    readonly List<CustomPointVertex> _drawPointsPath = [];

    /// <summary>Dots of earlier frames, to be used again.</summary>
    [NonSerialized]
    readonly Stack<CustomPointVertex> spare = [];

    [NonSerialized]
    readonly List<Node> offered = [];

    [NonSerialized]
    Node? offeredGoal;

    public static bool IsPointInsideTheCircle(Vector3 point, Vector3 circleCenter, float radius)
    {
        var way = new Vector2(point.X - circleCenter.X, point.Z - circleCenter.Z);
        return way.LengthSquared() <= radius * radius;
    }

    protected override void OnStep()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        var fromAbove = Game.World.cameraControl.Exists(out var camera) && camera.WorldViewMode;
        var hasTurn = Game.World.battle.InBattle && Game.World.battle.IsOwnTurn(player);
        var path = player._path.Count == 0 && hasTurn ? FindOffered(player) : player._path;
        var shown = path.Count > 0 && (fromAbove || hasTurn);
        if (!shown && _drawPointsPath.Count == 0)
            return;
        foreach (var dot in _drawPointsPath)
            spare.Push(dot);
        _drawPointsPath.Clear();
        if (shown && fromAbove)
            ParcePath(player.Position, path);
        else if (shown)
            for (var i = 0; i < path.Count - 1; i++)
                Add(path[i].GetPosition());
        if (_lineRenderer == null)
            return;
        _lineRenderer.SetVertexes(_drawPointsPath);
        _lineRenderer.Invalidate();
    }

    /// <summary>The way to the cell that the player has marked, before anybody walks it.</summary>
    IReadOnlyList<Node> FindOffered(CharacterComponent player)
    {
        var (grid, goal) = (Pathfinder.Instance, Game.World.HUD.cellMarker.GetOfferedNode);
        if (goal == offeredGoal)
            return offered;
        offeredGoal = goal;
        offered.Clear();
        if (grid != null && goal is not null)
            grid.FindPath(player.GetPathId(), player.Position, goal.GetPosition(), offered.AddRange, player.Character.AP >= 2, true, false);
        return offered;
    }

    void ParcePath(Vector3 from, IReadOnlyList<Node> path)
    {
        for (var i = 0; i < path.Count; i++)
        {
            var next = path[i].GetPosition();
            СalculateDrawPoints(from, next);
            from = next;
        }
        if (_drawPointsPath.Count > 0)
            _drawPointsPath.RemoveAt(_drawPointsPath.Count - 1);
    }

    /// <summary>A dot every cell's length, counted back from the second place, and none on top of another. (The first letter is Cyrillic.)</summary>
    void СalculateDrawPoints(Vector3 curr, Vector3 next)
    {
        const float Size = Pathfinder.CellSize;
        var way = (curr - next) with { Y = 0 };
        var length = way.Length();
        var grid = Pathfinder.Instance;
        if (length == 0 || grid == null)
            return;
        for (var back = MathF.Floor(length / Size) * Size; back >= 0; back -= Size)
        {
            var dot = next + (way / length * back);
            if (grid.FindNode(dot) is { } cell)
                dot.Y = cell.yCoord;
            if (_drawPointsPath.Count == 0 || !IsPointInsideTheCircle(dot, _drawPointsPath[^1].position, Size / 3))
                Add(dot);
        }
    }

    void Add(Vector3 place)
    {
        var dot = spare.Count > 0 ? spare.Pop() : new CustomPointVertex();
        dot.position = place;
        _drawPointsPath.Add(dot);
    }
}
