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

    protected override Bounds FindBounds(in Matrix4x4 world) =>
        mesh == null ? new Bounds(world.Translation, world.Translation) : mesh.Bounds.Transform(world);
}
