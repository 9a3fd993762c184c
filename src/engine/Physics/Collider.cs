using System.Numerics;

namespace Zelk.Engine;

/// <summary>A shape that queries hit and volumes notice.</summary>
public abstract class Collider : Component
{
    /// <summary>Whether a point of the world lies inside.</summary>
    public virtual bool Holds(Vector3 point) => false;
}
