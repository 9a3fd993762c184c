using System.Numerics;

namespace Zelk;

/// <summary>Things are aimed at, reached and hurt at the places beside them where one can stand.</summary>
static class TargetPlaces
{
    /// <summary>The place beside an object that is nearest to a point, or the object's own.</summary>
    public static Vector3 Nearest(SceneObject target, Vector3 center)
    {
        var places = target.Get<PlacePoints>();
        var nearest = places == null ? null : places.GetNearest(center, false);
        return nearest == null ? target.Position : nearest.Position;
    }

    public static Vector3 NearestToPlayer(SceneObject target) =>
        Nearest(target, Game.World.PlayerCharacter.Exists(out var player) ? player.Position : target.Position);

    public static PathCell CellOf(Vector3 position)
    {
        var (x, y) = Pathfinder.GetCell(position);
        return new PathCell(x, y);
    }

    /// <summary>Whether a blast with that squared radius in cells reaches the object or a place beside it.</summary>
    public static bool IsInBlast(SceneObject target, Vector3 center, int r2)
    {
        var reach = Pathfinder.CellSize * Pathfinder.CellSize * r2;
        return Vector3.DistanceSquared(Nearest(target, center), center) < reach || Vector3.DistanceSquared(target.Position, center) < reach;
    }
}
