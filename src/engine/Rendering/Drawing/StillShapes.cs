using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// What stands still looks the same in each frame to a camera that stands still too. So where the processor draws, its
/// colours, directions and distances are kept, and only what moves is drawn anew.
/// </summary>
sealed class StillShapes
{
    /// <summary>Frames after which a thing counts as standing still.</summary>
    const int Rest = 20;

    readonly Surface color = new(GlName.Rgba8, depth: true, readDepth: true);
    readonly Surface shape = new(GlName.Rgba8, depth: false);
    Matrix4x4 view;
    ulong now;
    ulong last;
    ulong kept;

    /// <summary>The camera is where it was in the frame before.</summary>
    public bool IsOn { get; private set; }

    /// <summary>All that stands still is as it was when it was kept.</summary>
    public bool IsKnown => now == kept;

    /// <summary>Begins to look at a frame's things.</summary>
    public void Begin(in Matrix4x4 toClip, int width, int height)
    {
        IsOn = RenderQuality.LightsLate && toClip == view;
        if (!IsOn)
            kept = 0;
        (view, last, now) = (toClip, now, 1);
        Add(width, height, RenderQuality.Version);
    }

    /// <summary>Whether a thing stands still; if so, it is one of those that are kept.</summary>
    public bool Takes(Renderer renderer, Material material, MaterialTwin state, GpuMesh mesh)
    {
        if (!IsOn || renderer is SkinnedRenderer || state.Sways || Stage.Drawn - renderer.ChangedAt <= Rest)
            return false;
        var own = renderer.HasValues ? renderer.Values : null;
        var picture = own?.Texture("_MainTex") ?? material.Values.Texture("_MainTex");
        // What is drawn into one changes without a word.
        if (picture is RenderTarget)
            return false;
        Add(renderer.Id, renderer.ChangedAt, renderer.Shape!.Version, (int)mesh.Array);
        Add(material.Id, material.Version, material.Values.Version, own?.Version ?? -1, picture?.Id ?? 0, picture?.Version ?? 0);
        return true;
    }

    /// <summary>Keeps what has been drawn so far, once it has been the same for two frames. Tells whether it did.</summary>
    public bool Keep(LateLight from, Surface picture)
    {
        if (now != last)
            return false;
        color.Resize(picture.Width, picture.Height);
        shape.Resize(picture.Width, picture.Height);
        from.Color.CopyTo(color, GlName.ColorBit);
        from.Shape.CopyTo(shape, GlName.ColorBit);
        picture.CopyTo(color, GlName.DepthBit);
        kept = now;
        return true;
    }

    public void Restore(LateLight to, Surface picture)
    {
        color.CopyTo(to.Color, GlName.ColorBit);
        shape.CopyTo(to.Shape, GlName.ColorBit);
        color.CopyTo(picture, GlName.DepthBit);
    }

    void Add(params ReadOnlySpan<int> parts)
    {
        const ulong Odd = 0x9E3779B97F4A7C15;
        foreach (var part in parts)
            now = BitOperations.RotateLeft((now ^ (uint)part) * Odd, 29);
    }
}
