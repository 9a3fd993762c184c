using System.Numerics;

namespace Zelk.Engine;

/// <summary>What lies between six planes: a camera's view, or a light's.</summary>
public readonly struct Frustum
{
    readonly Vector4 left;
    readonly Vector4 right;
    readonly Vector4 bottom;
    readonly Vector4 top;
    readonly Vector4 near;
    readonly Vector4 far;

    public Frustum(in Matrix4x4 worldToClip)
    {
        var m = Matrix4x4.Transpose(worldToClip);
        var (x, y, z, w) = (Row(m, 0), Row(m, 1), Row(m, 2), Row(m, 3));
        (left, right) = (w + x, w - x);
        (bottom, top) = (w + y, w - y);
        (near, far) = (w + z, w - z);
    }

    /// <summary>True for boxes that are inside or cut by the edge; rarely also for one just outside a corner.</summary>
    public bool Meets(in Bounds box) => MeetsSides(box) && IsBefore(near, box);

    /// <summary>The same without the near end: a light's view also counts what stands before it.</summary>
    internal bool MeetsSides(in Bounds box) =>
        IsBefore(left, box) && IsBefore(right, box) && IsBefore(bottom, box) && IsBefore(top, box) && IsBefore(far, box);

    static bool IsBefore(Vector4 plane, in Bounds box)
    {
        var x = plane.X > 0 ? box.Max.X : box.Min.X;
        var y = plane.Y > 0 ? box.Max.Y : box.Min.Y;
        var z = plane.Z > 0 ? box.Max.Z : box.Min.Z;
        return (plane.X * x) + (plane.Y * y) + (plane.Z * z) + plane.W >= 0;
    }

    static Vector4 Row(in Matrix4x4 m, int row) => new(m[row, 0], m[row, 1], m[row, 2], m[row, 3]);
}
