namespace Zelk.Engine.Drawing;

/// <summary>A render target on the card.</summary>
sealed class GpuTarget : IDisposable
{
    readonly Surface surface;

    GpuTarget(bool depth) => surface = new Surface(GlName.Rgba8, depth);

    public uint Color => surface.Color;

    public static GpuTarget Of(RenderTarget target)
    {
        if (target.Twin is not GpuTarget twin)
            target.Twin = twin = new GpuTarget(target.HasDepth);
        twin.surface.Resize(target.Width, target.Height);
        return twin;
    }

    public ScreenOutput Output => new(surface.Framebuffer, surface.Width, surface.Height);

    public void Dispose() => surface.Dispose();
}
