using System.Numerics;

namespace Zelk.Engine;

/// <summary>Corners and points. On an overlay canvas a world point is a screen pixel, origin lower left.</summary>
public sealed partial class RectNode
{
    /// <summary>The lower left corner in the rectangle's own space.</summary>
    public Vector2 LocalMin => -pivot * Size;

    public Vector2 LocalMax => (Vector2.One - pivot) * Size;

    /// <summary>Lower left, upper left, upper right and lower right, in the world.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var (min, max, world) = (LocalMin, LocalMax, SceneObject.World);
        corners[0] = Vector3.Transform(new Vector3(min, 0), world);
        corners[1] = Vector3.Transform(new Vector3(min.X, max.Y, 0), world);
        corners[2] = Vector3.Transform(new Vector3(max, 0), world);
        corners[3] = Vector3.Transform(new Vector3(max.X, min.Y, 0), world);
    }

    /// <summary>A screen point in the rectangle's own space, also outside it; false where the rectangle is flat.</summary>
    public bool TryGetLocalPoint(Vector2 screen, out Vector2 local)
    {
        local = default;
        if (!Matrix4x4.Invert(SceneObject.World, out var inverse))
            return false;
        var point = Vector3.Transform(new Vector3(screen, 0), inverse);
        local = new Vector2(point.X, point.Y);
        return true;
    }

    public bool ContainsScreenPoint(Vector2 screen)
    {
        if (!TryGetLocalPoint(screen, out var local))
            return false;
        var (min, max) = (LocalMin, LocalMax);
        return local.X >= min.X && local.Y >= min.Y && local.X <= max.X && local.Y <= max.Y;
    }
}
