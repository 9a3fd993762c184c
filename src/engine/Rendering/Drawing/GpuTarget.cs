/*
 * Ties a render target to a surface on the card that can be drawn into, sampled through Color, or
 * handed to the flat drawing library as an image. Of must be called before each use, since it also
 * fits the surface to the target's present size.
 */
namespace Zelk.Engine.Drawing;

/// <summary>A render target on the card.</summary>
sealed class GpuTarget : IDisposable
{
    readonly Surface surface;

    GpuTarget(bool depth) => surface = new Surface(GlName.Rgba8, depth);

    SkiaSharp.SKImage? image;
    uint imageOf;

    public uint Color => surface.Color;

    public static GpuTarget Of(RenderTarget target)
    {
        if (target.Twin is not GpuTarget twin)
            target.Twin = twin = new GpuTarget(target.HasDepth);
        twin.surface.Resize(target.Width, target.Height);
        return twin;
    }

    public ScreenOutput Output => new(surface.Framebuffer, surface.Width, surface.Height);

    /// <summary>The same pixels for the flat drawing library.</summary>
    public SkiaSharp.SKImage Image(FlatPainter painter)
    {
        // The image is kept until the texture's name or size changes, since it would then describe
        // a texture that is gone.
        if (image is not null && imageOf == Color && image.Width == surface.Width && image.Height == surface.Height)
            return image;
        image?.Dispose();
        imageOf = Color;
        return image = painter.ImageOf(Color, surface.Width, surface.Height);
    }

    public void Dispose()
    {
        // The image is built on the surface's texture, so it goes first.
        image?.Dispose();
        surface.Dispose();
    }
}
