using System.Numerics;

namespace Zelk;

/// <summary>Where a <see cref="Point3DRenderer"/> draws a point.</summary>
public sealed class CustomPointVertex
{
    public Vector3 position;

    public CustomPointVertex()
    {
    }

    public CustomPointVertex(Vector3 position) => this.position = position;
}
