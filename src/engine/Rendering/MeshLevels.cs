using System.Numerics;
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>
/// Coarser copies of a mesh for where it is small in the picture: a person of ten pixels needs no fingers. Other threads
/// make each when it is first wanted, and meanwhile the whole mesh is drawn. One that changes while it is shown has none.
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

    readonly Task<Mesh>?[] copies = new Task<Mesh>?[9];
    readonly Task<Mesh>?[] shades = new Task<Mesh>?[9];
    readonly int version = mesh.Version;
    Task<Mesh?>? painting;
    Mesh? full;
    int quality = -1;

    /// <summary>Another thread begins with the picture of a ground that is about to be shown.</summary>
    public void PaintAhead()
    {
        if (full is null && RenderQuality.PaintsGround)
            painting ??= Task.Run(() => GroundPicture.Of(mesh));
    }

    /// <param name="pixels">The longest side of the shown thing.</param>
    public Mesh At(float pixels)
    {
        if (mesh.Version != version)
            return mesh;
        if (full is null || quality != RenderQuality.Version)
        {
            Array.Clear(copies);
            full = RenderQuality.PaintsGround ? (painting is null ? GroundPicture.Of(mesh) : painting.Result) ?? mesh : mesh;
            (quality, painting) = (RenderQuality.Version, null);
        }
        var level = LevelOf(pixels);
        return level >= copies.Length ? full : Made(copies[level] ??= Make(full, Smallest << level), full);
    }

    /// <summary>
    /// What throws a shadow that is drawn anew in every frame. It has no facets, so corners that differ only in colour or
    /// direction are one: even a fine copy has a third of them.
    /// </summary>
    public Mesh ShadeAt(float texels)
    {
        var level = LevelOf(texels);
        return mesh.Version != version || level >= shades.Length ? mesh
            : Made(shades[level] ??= MakeShade(mesh, Smallest << level), mesh);
    }

    static Mesh Made(Task<Mesh> copy, Mesh meanwhile) => copy.IsCompletedSuccessfully ? copy.Result : meanwhile;

    static int LevelOf(float pixels) => BitOperations.Log2((uint)(pixels / Smallest) * 2);

    static Task<Mesh> Make(Mesh full, int pixels)
    {
        var cells = Math.Max((int)(pixels / (full.Painting is not null ? PaintedBlur : pixels > Small ? 1 : Blur)), 3);
        return cells * cells < full.Submeshes.Sum(x => x.Length) ? Task.Run(() => MeshCoarsener.Coarsen(full, cells)) : Task.FromResult(full);
    }

    static Task<Mesh> MakeShade(Mesh mesh, int texels) => Task.Run(() => MeshCoarsener.Coarsen(mesh, (int)(texels / Blur) + 1, facets: false));
}
