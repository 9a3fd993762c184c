using System.Numerics;

namespace Zelk.Engine;

struct BonePose
{
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    /// <summary>Moves the second pose towards the first; a share of 1 leaves it as it is.</summary>
    public static void Blend(ReadOnlySpan<BonePose> from, Span<BonePose> to, float share)
    {
        if (share >= 1)
            return;
        for (var i = 0; i < to.Length; i++)
        {
            to[i].Position = Vector3.Lerp(from[i].Position, to[i].Position, share);
            to[i].Rotation = Quaternion.Lerp(from[i].Rotation, to[i].Rotation, share);
            to[i].Scale = Vector3.Lerp(from[i].Scale, to[i].Scale, share);
        }
    }
}
