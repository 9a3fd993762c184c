using System.Numerics;

namespace Zelk;

/// <summary>Beside or above a decal: lays it on the ground below its parent, so that it covers nobody who lies there.</summary>
public sealed class GroundDecal : Component
{
    const float Reach = 10;

    /// <summary>How far from the middle the ground is measured.</summary>
    const float Around = 1.2f;

    static readonly int Earth = Layers.Mask("Terrain");

    /// <summary>Stays with the level when its parent goes.</summary>
    public bool Stays;

    protected override void OnStart()
    {
        var parent = SceneObject.Parent;
        if (parent != null && Below(parent.Position, Layers.Mask("Default", "Level", "Terrain")) is { } middle)
            Settle(parent.Position, middle);
        var level = Pathfinder.Instance;
        if (Stays && level != null)
            SceneObject.SetParent(level.SceneObject, keepWorld: true);
    }

    static Vector3? Below(Vector3 from, int layers) =>
        Physics.Ray(new Ray(from, -Vector3.UnitY), out var ground, Reach, layers) ? ground.Point : null;

    /// <summary>
    /// A flat picture would be buried on the upper side of a slope and at the rim of a hollow: it leans, and lies a little higher.
    /// Floors are flat, and a log or a stone beside it is no slope.
    /// </summary>
    void Settle(Vector3 from, Vector3 middle)
    {
        SceneObject.Position = middle;
        if (Below(from, Earth) != middle)
            return;
        // An explosion begins at the ground, and uphill that is higher.
        float Rise(Vector3 way) => Below(from + ((way + Vector3.UnitY) * Around), Earth) is { } side ? side.Y - middle.Y : 0;
        var (right, left, ahead, behind) = (Rise(Vector3.UnitX), Rise(-Vector3.UnitX), Rise(Vector3.UnitZ), Rise(-Vector3.UnitZ));
        SceneObject.Position += new Vector3(0, MathF.Max((right + left + ahead + behind) / 4, 0), 0);
        SceneObject.Rotation = Rotations.Between(Vector3.UnitY, new Vector3(left - right, Around * 2, behind - ahead)) * SceneObject.Rotation;
    }
}
