using System.Numerics;

namespace Zelk.UI.Utils;

public static class CameraExtension
{
    /// <summary>What points of the view, each from 0 to 1, cover of it: x, y, width and height. Outside it they cover nothing.</summary>
    public static Vector4 ToScreenBoundRect(this Vector3[] points)
    {
        var (low, high) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var point in points)
            (low, high) = (Vector2.Min(low, new(point.X, point.Y)), Vector2.Max(high, new(point.X, point.Y)));
        low = Vector2.Max(low, Vector2.Zero);
        var size = Vector2.Max(Vector2.Min(high, Vector2.One) - low, Vector2.Zero);
        return new Vector4(low, size.X, size.Y);
    }
}
