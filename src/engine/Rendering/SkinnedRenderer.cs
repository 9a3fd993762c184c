using System.Numerics;

namespace Zelk.Engine;

/// <summary>A mesh that follows bones, which are scene objects.</summary>
public sealed class SkinnedRenderer : MeshRenderer
{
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
        var parts = Mesh == null ? [] : Mesh.BoneBounds;
        for (var i = 0; i < parts.Length && i < Bones.Length; i++)
            if (!parts[i].IsNothing && Bones[i] is { IsDestroyed: false } bone)
                box = box.With(parts[i].Transform(bone.World));
        return box.IsNothing ? base.FindBounds(world) : box;
    }
}
