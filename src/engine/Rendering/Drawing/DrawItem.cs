using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>One submesh to draw with one material.</summary>
struct DrawItem
{
    public GpuMesh Mesh;
    public Material Material;

    /// <summary>None for meshes shown for a frame only.</summary>
    public Renderer? Renderer;
    public Matrix4x4 Place;

    /// <summary>All of them when -1.</summary>
    public int Submesh;

    /// <summary>Its place among the instances, or that of its bones.</summary>
    public int Data;
    public bool Skinned;

    /// <summary>Places of its own instead of the shared ones, and how many.</summary>
    public uint Places;
    public int Copies;
    public int Tints;

    public readonly bool JoinsWith(in DrawItem other) =>
        !Skinned && !other.Skinned && Copies == 0 && other.Copies == 0 && ReferenceEquals(Mesh, other.Mesh) && Submesh == other.Submesh
        && ReferenceEquals(Material, other.Material) && Renderer?.HasValues != true && other.Renderer?.HasValues != true;
}
