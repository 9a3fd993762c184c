using System.Numerics;

namespace Zelk;

/// <summary>Beside or above a decal: lays it on the ground below its parent, so that it covers nobody who lies there.</summary>
public sealed class GroundDecal : Component
{
    const float Reach = 10;

    /// <summary>How far from the middle the ground is measured.</summary>
    const float Around = 1.2f;

    /// <summary>What rises or falls by more is no slope, but a thing or an edge.</summary>
    const float Step = 0.6f;

    /// <summary>Stays with the level when its parent goes.</summary>
    public bool Stays;

    protected override void OnStart()
    {
        var parent = SceneObject.Parent;
        if (parent != null && Below(parent.Position) is { } middle)
            Settle(parent.Position, middle);
        var level = Pathfinder.Instance;
        if (Stays && level != null)
            SceneObject.SetParent(level.SceneObject, keepWorld: true);
    }

    static Vector3? Below(Vector3 from) =>
        Physics.Ray(new Ray(from, -Vector3.UnitY), out var ground, Reach, Layers.Mask("Default", "Level", "Terrain")) ? ground.Point : null;

    /// <summary>A flat picture would be buried on the upper side of a slope and at the rim of a hollow: it leans, and lies a little higher.</summary>
    void Settle(Vector3 from, Vector3 middle)
    {
        float Rise(Vector3 way) => Below(from + (way * Around)) is { } side && MathF.Abs(side.Y - middle.Y) < Step ? side.Y - middle.Y : 0;
        var (right, left, ahead, behind) = (Rise(Vector3.UnitX), Rise(-Vector3.UnitX), Rise(Vector3.UnitZ), Rise(-Vector3.UnitZ));
        SceneObject.Position = middle + new Vector3(0, MathF.Max((right + left + ahead + behind) / 4, 0), 0);
        SceneObject.Rotation = Rotations.Between(Vector3.UnitY, new Vector3(left - right, Around * 2, behind - ahead)) * SceneObject.Rotation;
    }
}
