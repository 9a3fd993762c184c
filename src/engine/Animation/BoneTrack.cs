using System.Numerics;

namespace Zelk.Engine;

/// <summary>What a clip does with one bone, or with one value of an object: a number for every step of the clip's rate.</summary>
sealed class BoneTrack(string bone, string value = "")
{
    public string Bone { get; } = bone;

    /// <summary>"Component.Property" for a value, whose numbers are the x of the positions.</summary>
    public string Value { get; } = value;

    public Vector3[] Positions { get; set; } = [];

    public Quaternion[] Rotations { get; set; } = [];

    public Vector3[] Scales { get; set; } = [];

    public void Sample(int step, float share, ref BonePose pose)
    {
        if (Positions.Length > 0)
            pose.Position = Vector3.Lerp(At(Positions, step), At(Positions, step + 1), share);
        if (Rotations.Length > 0)
            pose.Rotation = Quaternion.Lerp(At(Rotations, step), At(Rotations, step + 1), share);
        if (Scales.Length > 0)
            pose.Scale = Vector3.Lerp(At(Scales, step), At(Scales, step + 1), share);
    }

    static T At<T>(T[] values, int step) => values[Math.Min(step, values.Length - 1)];
}
