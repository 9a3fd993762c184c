using System.Numerics;
using Raycast2DUtils;

namespace Zelk.UI.Utils;

public static class BoundExtension
{
    static readonly Vector4 _viewportRect = new(0, 0, 1, 1);

    /// <summary>The corners of each edge; an edge begins where those before it were cut.</summary>
    static readonly (int From, int To)[] Edges =
        [(0, 1), (4, 2), (6, 7), (5, 3), (0, 6), (1, 7), (4, 5), (2, 3), (0, 4), (1, 2), (6, 5), (7, 3)];

    /// <summary>The corners of a box as the main camera sees them, each edge cut at the border of the view (0 to 1).</summary>
    public static Vector3[] ScreenPoints(Bounds box)
    {
        var (min, max) = (box.Min, box.Max);
        Vector3[] points =
        [
            min, new(max.X, min.Y, min.Z), new(max.X, max.Y, min.Z), max,
            new(min.X, max.Y, min.Z), new(min.X, max.Y, max.Z), new(min.X, min.Y, max.Z), new(max.X, min.Y, max.Z),
        ];
        if (Camera.Main.Exists(out var camera))
            for (var i = 0; i < points.Length; i++)
                points[i] = camera.WorldToViewport(points[i]) with { Z = 0 };
        foreach (var (from, to) in Edges)
            ClampPoint(ref points[from], ref points[to]);
        return points;
    }

    /// <summary>Cuts a line at the border of the view; one that misses it stays.</summary>
    public static void ClampPoint(ref Vector3 p1, ref Vector3 p2)
    {
        var (a, way, cut) = (p1, p2 - p1, default(Raycast2DLineRect.LineRectResult));
        Raycast2DLineRect.RaycastLineRect(new Vector2(p1.X, p1.Y), new Vector2(p2.X, p2.Y), _viewportRect, ref cut);
        if (cut.HaveHit && !float.IsPositiveInfinity(cut.t_exit))
            (p1, p2) = (a + (way * cut.t_entry), a + (way * cut.t_exit));
    }
}
