using System.Numerics;

namespace Zelk;

/// <summary>Dots along the way that the player's character walks: in its turn of a battle, and seen from far above.</summary>
public sealed class CharacterPathVisualizer : Component
{
    Point3DRenderer? _lineRenderer;

    [NonSerialized]
    readonly List<CustomPointVertex> _drawPointsPath = [];

    public static bool IsPointInsideTheCircle(Vector3 point, Vector3 circleCenter, float radius)
    {
        var way = new Vector2(point.X - circleCenter.X, point.Z - circleCenter.Z);
        return way.LengthSquared() <= radius * radius;
    }

    protected override void OnStep()
    {
        var player = Game.World.PlayerCharacter;
        var fromAbove = Game.World.cameraControl is var camera && camera != null && camera.WorldViewMode;
        var shown = player != null && player._path.Count > 0 && (fromAbove || (Game.World.battle.InBattle && Game.World.battle.IsOwnTurn(player)));
        if (!shown && _drawPointsPath.Count == 0)
            return;
        _drawPointsPath.Clear();
        if (shown && fromAbove)
            ParcePath(player!);
        else if (shown)
            for (var i = 0; i < player!._path.Count - 1; i++)
                _drawPointsPath.Add(new CustomPointVertex(player._path[i].GetPosition()));
        if (_lineRenderer == null)
            return;
        _lineRenderer.SetVertexes(_drawPointsPath);
        _lineRenderer.Invalidate();
    }

    void ParcePath(CharacterComponent player)
    {
        var from = player.Position;
        foreach (var cell in player._path)
        {
            СalculateDrawPoints(from, cell.GetPosition());
            from = cell.GetPosition();
        }
        if (_drawPointsPath.Count > 0)
            _drawPointsPath.RemoveAt(_drawPointsPath.Count - 1);
    }

    /// <summary>A dot every cell's length, counted back from the second place, and none on top of another.</summary>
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
                _drawPointsPath.Add(new CustomPointVertex(dot));
        }
    }
}
