/*
 * Graphics passes its copies, reads and paints on to the stage's device through these calls, so
 * they need no knowledge of the renderer.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What a window's renderer can do on demand.</summary>
interface IGraphicsDevice
{
    void Render(Camera camera);

    bool Repeat(Camera camera, RenderTarget into);

    void Copy(Texture source, RenderTarget? target, Material? material);

    void Read(RenderTarget? target, int x, int y, Texture into);

    void Paint(RenderTarget target, Action<SKCanvas> paint);

    SKImage ImageOf(RenderTarget target);
}
