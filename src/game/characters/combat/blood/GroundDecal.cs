using System.Numerics;

namespace Zelk;

/// <summary>Beside a decal: lays it on the ground below its parent, so that it covers nobody who lies there.</summary>
public sealed class GroundDecal : Component
{
    const float Reach = 10;

    /// <summary>Stays with the level when its parent goes.</summary>
    public bool Stays;

    protected override void OnStart()
    {
        var parent = SceneObject.Parent;
        if (parent != null && Physics.Ray(new Ray(parent.Position, -Vector3.UnitY), out var ground, Reach, Layers.Mask("Default", "Level", "Terrain")))
            SceneObject.Position = ground.Point;
        var level = Pathfinder.Instance;
        if (Stays && level != null)
            SceneObject.SetParent(level.SceneObject, keepWorld: true);
    }
}
