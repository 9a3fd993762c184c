using System.Numerics;

namespace Zelk.Engine;

/// <summary>A mesh that follows bones, which are scene objects.</summary>
public sealed class SkinnedRenderer : MeshRenderer
{
    /// <summary>Flesh and clothes around the bones.</summary>
    const float Padding = 0.35f;

    /// <summary>In the order of the mesh's bind poses.</summary>
    public SceneObject?[] Bones { get; set; } = [];

    public Matrix4x4[] BindPoses => Mesh == null ? [] : Mesh.BindPoses;

    /// <summary>Where the window keeps this frame's bones, and which frame that was.</summary>
    [field: NonSerialized]
    internal int BonesPlace { get; set; }

    [field: NonSerialized]
    internal int BonesFrame { get; set; }

    protected override bool KeepsBounds => false;

    protected override Bounds FindBounds(in Matrix4x4 world)
    {
        var box = Bounds.Nothing;
        foreach (var bone in Bones)
            if (bone != null)
                box = box.With(bone.World.Translation);
        return box.IsNothing ? base.FindBounds(world) : box.Grown(Padding);
    }
}
