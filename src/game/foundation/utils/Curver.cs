/*
 * Samples a Bezier curve by repeated interpolation between neighbouring points; it begins at the
 * first corner and ends at the last, while those between pull it without having to lie on it.
 */
using System.Numerics;

namespace Zelk;

public class Curver
{
    /// <summary>The Bezier curve through a line's corners, with so many points for each of them.</summary>
    public static Vector3[] MakeSmoothCurve(Vector3[] arrayToCurve, float smoothness)
    {
        var count = arrayToCurve.Length * (int)MathF.Round(MathF.Max(smoothness, 1));
        var curve = new Vector3[count];
        var points = new Vector3[arrayToCurve.Length];
        for (var i = 0; i < count; i++)
        {
            // A single point would divide 0 by 0.
            var t = count == 1 ? 0 : i / (count - 1f);
            arrayToCurve.CopyTo(points, 0);
            // Each round leaves one point fewer: 0, 2, 4 at t = 0.5 become 1, 3 and then 2.
            for (var level = points.Length - 1; level > 0; level--)
                for (var k = 0; k < level; k++)
                    points[k] = Vector3.Lerp(points[k], points[k + 1], t);
            curve[i] = points[0];
        }
        return curve;
    }
}
