/*
 * Runs Skia on the renderer's own OpenGL context. PaintWindow keeps a surface for the window
 * between frames, while Paint wraps a target's framebuffer for a single call; both end in the
 * private Paint. Since Skia and the renderer change the same OpenGL state, Skia is told to forget
 * its idea of it before painting, and GlState.Leave is called afterwards.
 */
using SkiaSharp;

namespace Zelk.Engine.Drawing;

/// <summary>Lets the flat drawing library paint on the card, into the window or a target, and tidies up after it.</summary>
sealed class FlatPainter
{
    const uint Rgba8 = GlName.Rgba8;

    /// <summary>Bytes that copies of pictures may take beside those that are painted from. The largest screen needs half.</summary>
    const long CopyRoom = 128_000_000;

    /// <summary>
    /// Counted in calls of PaintWindow; the limit below it is in milliseconds, so 30 seconds.
    /// </summary>
    const int FramesBetweenPurges = 600;
    const int LongestUnused = 30_000;

    readonly GRGlInterface gl;
    readonly GRContext context;
    GRBackendRenderTarget? windowTarget;
    SKSurface? window;
    int width;
    int height;
    int frames;

    public FlatPainter()
    {
        gl = GRGlInterface.Create() ?? throw new InvalidOperationException("The flat drawing library found no OpenGL.");
        context = GRContext.CreateGl(gl);
        context.SetResourceCacheLimit(CopyRoom);
    }

    /// <summary>The window's own canvas.</summary>
    public void PaintWindow(int toWidth, int toHeight, Action<SKCanvas, int, int> paint)
    {
        context.ResetContext();
        // The surface is tied to a size, so a resized window needs a new one.
        if (window is null || width != toWidth || height != toHeight)
        {
            window?.Dispose();
            windowTarget?.Dispose();
            (width, height) = (toWidth, toHeight);
            windowTarget = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            window = SKSurface.Create(context, windowTarget, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        Paint(window, paint);
        if (++frames % FramesBetweenPurges == 0)
            context.PurgeUnusedResources(LongestUnused);
    }

    public void Paint(in ScreenOutput output, Action<SKCanvas> paint)
    {
        context.ResetContext();
        using var target = new GRBackendRenderTarget(output.Width, output.Height, 0, 0, new GRGlFramebufferInfo(output.Framebuffer, Rgba8));
        using var surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        // The private method passes on the window's size, which is wrong for this output, so the
        // lambda drops it.
        Paint(surface, (canvas, _, _) => paint(canvas));
    }

    /// <summary>
    /// The image borrows the texture and does not own it: the texture must live as long as the
    /// image is painted.
    /// </summary>
    public SKImage ImageOf(uint texture, int ofWidth, int ofHeight)
    {
        using var source = new GRBackendTexture(ofWidth, ofHeight, false, new GRGlTextureInfo(GlName.Texture2D, texture, Rgba8));
        return SKImage.FromTexture(context, source, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Unpremul);
    }

    /// <summary>Gives back what it keeps of pictures that were painted.</summary>
    public void Purge() => context.PurgeResources();

    void Paint(SKSurface surface, Action<SKCanvas, int, int> paint)
    {
        var canvas = surface.Canvas;
        var saved = canvas.Save();
        try
        {
            paint(canvas, width, height);
        }
        finally
        {
            // Undoes saves the callback left open, also after an exception, so that the next
            // painting starts with a clean canvas.
            canvas.RestoreToCount(saved);
            surface.Flush();
            context.Flush();
            GlState.Leave();
        }
    }
}
