/*
 * Shows one mesh: a new mesh, or another version number of the same one, makes the base class work
 * out its kept bounds anew.
 */
using System.Numerics;

namespace Zelk.Engine;

public class MeshRenderer : Renderer
{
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

    internal override Mesh? Shape => mesh;

    internal override int ShapeVersion => mesh is { } shown ? shown.Version : 0;

    protected override Bounds FindBounds(in Matrix4x4 world) =>
        mesh == null ? new Bounds(world.Translation, world.Translation) : mesh.Bounds.Transform(world);
}
