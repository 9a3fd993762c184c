using System.Numerics;

namespace Zelk.Engine;

/// <summary>Where a ray or a flying ball met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
