/*
 * Compares two nodes by the upright boxes around their corners, so a turned node counts with its
 * whole box.
 */
using System.Numerics;

namespace Zelk;

public static class RectTransformHelper
{
    /// <summary>Edges that only touch do not overlap.</summary>
    public static bool IsOverlapInWorld(RectNode a, RectNode b)
    {
        var (first, second) = (CalculateWorldRect(a), CalculateWorldRect(b));
        // Boxes from 0 to 10 and from 10 to 20 fail at 10 < 10.
        return first.X < second.Z && second.X < first.Z && first.Y < second.W && second.Y < first.W;
    }

    /// <summary>Left, bottom, right, top.</summary>
    static Vector4 CalculateWorldRect(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        // Starts at a real corner; starting at zero would stretch the box to the origin.
        var (low, high) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        return new Vector4(low.X, low.Y, high.X, high.Y);
    }
}
