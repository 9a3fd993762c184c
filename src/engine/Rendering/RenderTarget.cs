using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A texture that cameras draw into. Without a window it stays one plain colour of the right size.</summary>
public sealed class RenderTarget(int width, int height, bool depth = true) : Texture(width, height)
{
    public bool HasDepth { get; } = depth;

    public override SKImage Image => App.Current.Get<Stage>().Device?.ImageOf(this) ?? base.Image;

    /// <summary>What was drawn is lost.</summary>
    public void Resize(int toWidth, int toHeight)
    {
        if (Width == toWidth && Height == toHeight)
            return;
        Clear(toWidth, toHeight);
    }
}
