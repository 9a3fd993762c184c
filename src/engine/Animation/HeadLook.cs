using System.Numerics;

namespace Zelk.Engine;

/// <summary>A chain of bones that bends towards what a figure looks at.</summary>
public sealed class HeadLookSegment
{
    readonly SceneObject[] bones;
    float yaw;
    float pitch;

    public HeadLookSegment(SceneObject first, SceneObject last)
    {
        var chain = new List<SceneObject>();
        for (var at = last; at is not null; at = at.Parent)
        {
            chain.Insert(0, at);
            if (ReferenceEquals(at, first))
                break;
        }
        bones = [.. chain];
    }

    /// <summary>How fast the segment follows.</summary>
    public float Responsiveness { get; set; } = 5;

    /// <summary>Degrees that the target may be aside before the segment moves.</summary>
    public float Threshold { get; set; }

    /// <summary>The part of what is left that this segment takes.</summary>
    public float BendingMultiplier { get; set; } = 0.6f;

    /// <summary>Degrees that may be left to the segments after this one.</summary>
    public float MaxAngleDifference { get; set; } = 30;

    public float MaxBendingAngle { get; set; } = 80;

    /// <summary>Turns the bones and says how far they were turned in all.</summary>
    internal (float Yaw, float Pitch) Bend(SceneObject root, Vector3 target, float turnedYaw, float turnedPitch, float weight, float seconds)
    {
        if (bones.Length == 0 || bones[^1] == null)
            return (turnedYaw, turnedPitch);
        var way = Vector3.Transform(target - bones[^1].Position, Quaternion.Conjugate(root.Rotation));
        var flat = MathF.Sqrt((way.X * way.X) + (way.Z * way.Z));
        var wantedYaw = (MathF.Atan2(way.X, way.Z) * 180 / MathF.PI) - turnedYaw;
        var wantedPitch = (-MathF.Atan2(way.Y, flat) * 180 / MathF.PI) - turnedPitch;
        var step = 1 - MathF.Exp(-Responsiveness * seconds);
        yaw += (Limit(wantedYaw) - yaw) * step;
        pitch += (Limit(wantedPitch) - pitch) * step;

        // Each bone takes its share about the figure's own axes, whatever way its bones point.
        var share = weight / bones.Length;
        var turn = root.Rotation * Rotations.Euler(pitch * share, yaw * share, 0) * Quaternion.Conjugate(root.Rotation);
        foreach (var bone in bones)
            bone.Rotation = Quaternion.Normalize(turn * bone.Rotation);
        return (turnedYaw + (yaw * weight), turnedPitch + (pitch * weight));
    }

    float Limit(float angle)
    {
        var size = MathF.Abs(angle);
        var bent = MathF.Max((size - Threshold) * BendingMultiplier, size - MaxAngleDifference);
        return MathF.CopySign(Math.Clamp(bent, 0, MaxBendingAngle), angle);
    }
}

/// <summary>Turns spine, neck and head towards a point, on top of the animated pose. Apply it in the after-frame step.</summary>
public sealed class HeadLook(SceneObject root, params HeadLookSegment[] segments)
{
    public Vector3 Target { get; set; }

    /// <summary>0 leaves the pose alone.</summary>
    public float Weight { get; set; } = 1;

    public void Apply(float seconds)
    {
        if (Weight <= 0 || seconds < 0)
            return;
        var (yaw, pitch) = (0f, 0f);
        foreach (var segment in segments)
            (yaw, pitch) = segment.Bend(root, Target, yaw, pitch, Maths.Clamp01(Weight), seconds);
    }
}
