using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>A box whose corners are rounded by a radius: a sphere has no box, a capsule only a line.</summary>
readonly struct RoundedBox(Vector3 half, float radius) : ISupportMappable
{
    public Vector3 Half { get; } = half;

    public float Radius { get; } = radius;

    public void SupportMap(in JVector direction, out JVector result)
    {
        var d = direction.ToVector();
        var corner = new Vector3(MathF.CopySign(Half.X, d.X), MathF.CopySign(Half.Y, d.Y), MathF.CopySign(Half.Z, d.Z));
        if (Radius > 0)
            corner += d * (Radius / MathF.Max(d.Length(), 1e-12f));
        result = corner.ToJitter();
    }

    public void GetCenter(out JVector point) => point = JVector.Zero;
}
