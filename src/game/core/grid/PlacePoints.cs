using System.Numerics;

namespace Zelk;

/// <summary>Where to stand to use an object; a door has other places while it is open.</summary>
public sealed class PlacePoints : Component
{
    SceneObject[] _points = [];
    SceneObject[] _altPoints = [];

    public int Count(bool alt) => GetPoints(alt).Length;

    public SceneObject[] GetPoints(bool alt) => alt && _altPoints.Length > 0 ? _altPoints : _points;

    public SceneObject Get(int index, bool alt) => GetPoints(alt)[index];

    /// <summary>The nearest place that can be stood on; the object itself when there is none, none without places.</summary>
    public SceneObject? GetNearest(Vector3 point, bool alt)
    {
        var points = GetPoints(alt);
        if (points.Length < 2)
            return points.Length == 0 ? null : points[0];
        var grid = Pathfinder.Instance;
        SceneObject? nearest = null;
        var best = float.PositiveInfinity;
        foreach (var place in points)
        {
            var distance = Vector3.DistanceSquared(place.Position, point);
            if (distance >= best || grid == null || grid.FindNode(place.Position) is not { walkable: true })
                continue;
            (nearest, best) = (place, distance);
        }
        return nearest == null ? SceneObject : nearest;
    }
}
