using System.Numerics;

namespace Zelk.Engine;

struct BonePose
{
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    public static void Blend(ReadOnlySpan<BonePose> from, Span<BonePose> to, float share)
    {
        for (var i = 0; i < to.Length; i++)
        {
            to[i].Position = Vector3.Lerp(from[i].Position, to[i].Position, share);
            to[i].Rotation = Quaternion.Lerp(from[i].Rotation, to[i].Rotation, share);
            to[i].Scale = Vector3.Lerp(from[i].Scale, to[i].Scale, share);
        }
    }
}
