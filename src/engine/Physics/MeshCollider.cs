using System.Numerics;
using System.Runtime.CompilerServices;

namespace Zelk.Engine;

/// <summary>The triangles of a mesh; without one of its own, those of the renderer beside it.</summary>
public sealed class MeshCollider : SurfaceCollider
{
    // Many things share a mesh, and nearly all are scaled evenly.
    static readonly ConditionalWeakTable<Mesh, TriangleTree> Known = [];

    Mesh? mesh;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            ShapeChanged();
        }
    }

    public override void ShapeChanged()
    {
        if (mesh != null)
            Known.Remove(mesh);
        base.ShapeChanged();
    }

    /// <summary>Another thread begins to sort the triangles, for whoever asks soon.</summary>
    internal void SortAhead() => _ = Build(Vector3.One);

    /// <summary>The same before there is an object, from any thread.</summary>
    internal static void SortAhead(Mesh shape) => _ = TreeOf(shape);

    protected override TriangleTree? Build(Vector3 scale)
    {
        var shape = mesh == null ? Get<MeshRenderer>() is { } renderer ? renderer.Mesh : null : mesh;
        if (shape == null || shape.Positions.Length == 0)
            return null;
        if (scale != Vector3.One)
            return new TriangleTree(shape.Positions, shape.Submeshes, scale);
        return TreeOf(shape);
    }

    static TriangleTree TreeOf(Mesh shape) => Known.GetValue(shape, static x => new TriangleTree(x.Positions, x.Submeshes, Vector3.One));
}
