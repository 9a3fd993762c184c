using System.Numerics;
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>
/// Coarser copies of a mesh for where it is small in the picture: a person of ten pixels needs no fingers.
/// A copy is made when it is first wanted. A mesh that changes while it is shown has none.
/// </summary>
sealed class MeshLevels(Mesh mesh)
{
    /// <summary>The size in pixels up to which the first copy serves; each further one serves twice the size.</summary>
    const int Smallest = 3;

    /// <summary>Corners closer than this in pixels become one, in small things.</summary>
    const float Blur = 2;

    /// <summary>Things larger than this in pixels keep whatever can be seen of them.</summary>
    const int Small = 48;

    /// <summary>The same for a ground whose colours are a picture: its slopes are gentle.</summary>
    const float PaintedBlur = 6;

    readonly Mesh?[] copies = new Mesh?[9];
    readonly int version = mesh.Version;
    Mesh? full;
    int quality = -1;

    /// <param name="pixels">The longest side of the shown thing.</param>
    public Mesh At(float pixels)
    {
        if (mesh.Version != version)
            return mesh;
        if (full is null || quality != RenderQuality.Version)
        {
            Array.Clear(copies);
            full = RenderQuality.PaintsGround ? GroundPicture.Of(mesh) ?? mesh : mesh;
            quality = RenderQuality.Version;
        }
        var level = BitOperations.Log2((uint)(pixels / Smallest) * 2);
        return level >= copies.Length ? full : copies[level] ??= Make(full, Smallest << level);
    }

    static Mesh Make(Mesh full, int pixels)
    {
        var cells = Math.Max((int)(pixels / (full.Painting is not null ? PaintedBlur : pixels > Small ? 1 : Blur)), 3);
        return cells * cells * 3 < full.Submeshes.Sum(x => x.Length) ? MeshCoarsener.Coarsen(full, cells) : full;
    }
}
