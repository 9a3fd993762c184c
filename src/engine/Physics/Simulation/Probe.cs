using System.Numerics;

namespace Zelk.Engine;

/// <summary>A ball at a fixed place of a body, with which it feels the level.</summary>
readonly record struct Probe(Vector3 Place, float Radius)
{
    /// <summary>Where it is while the body is there.</summary>
    public Vector3 At(Vector3 position, Quaternion rotation) => position + Vector3.Transform(Place, rotation);
}
