using System.Numerics;

namespace Zelk;

/// <summary>A bend of a <see cref="Line3DRenderer"/>.</summary>
public sealed class CustomLineVertex
{
    public Vector3 position;
    public Color color = Color.White;
    public float width = 1;
}
