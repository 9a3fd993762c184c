using System.Numerics;

namespace Zelk.UI.Utils;

public static class BoundExtension
{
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
        if (Camera.Main is var camera && camera != null)
            for (var i = 0; i < points.Length; i++)
                points[i] = camera.WorldToViewport(points[i]) with { Z = 0 };
        foreach (var (from, to) in Edges)
            ClampPoint(ref points[from], ref points[to]);
        return points;
    }

    /// <summary>Cuts a line at the border of the view; one that misses it stays.</summary>
    public static void ClampPoint(ref Vector3 p1, ref Vector3 p2)
    {
        var (a, way) = (p1, p2 - p1);
        var (enter, leave) = (0f, 1f);
        if (!Cut(a.X, way.X, ref enter, ref leave) || !Cut(a.Y, way.Y, ref enter, ref leave))
            return;
        (p1, p2) = (a + (way * enter), a + (way * leave));
    }

    static bool Cut(float from, float way, ref float enter, ref float leave)
    {
        if (way == 0)
            return from is >= 0 and <= 1;
        var (first, second) = (-from / way, (1 - from) / way);
        enter = MathF.Max(enter, MathF.Min(first, second));
        leave = MathF.Min(leave, MathF.Max(first, second));
        return enter <= leave;
    }
}
