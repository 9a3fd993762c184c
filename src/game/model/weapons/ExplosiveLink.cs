using System.Numerics;

namespace Zelk;

/// <summary>On whatever can burst: what is seen of it.</summary>
public sealed class ExplosiveLink : Component
{
    public Template? Boom;

    public void Explosion() => Explosion(SceneObject.Position, SceneObject.Rotation);

    public void Explosion(Vector3 position, Quaternion rotation)
    {
        if (Boom != null)
            Boom.Instantiate(position, rotation);
    }
}
