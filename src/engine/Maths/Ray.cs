using System.Numerics;

namespace Zelk.Engine;

/// <summary>A half-line. Its direction always has length 1, so that distances along it are distances.</summary>
public readonly record struct Ray
{
    public Ray(Vector3 origin, Vector3 direction) => (Origin, Direction) = (origin, Maths.Normalize(direction));

    public Vector3 Origin { get; }

    public Vector3 Direction { get; }

    public Vector3 At(float distance) => Origin + (Direction * distance);
}
