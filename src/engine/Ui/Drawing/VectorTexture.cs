/*
 * Keeps a parsed SVG and paints it at whatever size is asked for. Read builds the texture and
 * registers ToPixels as the source of its pixels, and both ways of showing it go through
 * PaintOnce.
 */
using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Zelk.Engine;

/// <summary>A drawn picture that the interface shows sharp at any size. Everyone else reads it as pixels of its own size.</summary>
sealed class VectorTexture : Texture, IPaintOnce
{
    readonly SKSvg source;

    VectorTexture(SKSvg source, int width, int height)
        : base(width, height) => this.source = source;

    public static VectorTexture? Read(byte[] file)
    {
        var svg = new SKSvg();
        using var stream = new MemoryStream(file);
        if (svg.Load(stream) is not { } picture)
            return null;
        // Rounded up, so a drawing 23.2 wide becomes 24 pixels and loses nothing at its edge.
        var bounds = picture.CullRect;
        var texture = new VectorTexture(svg, (int)MathF.Ceiling(bounds.Width), (int)MathF.Ceiling(bounds.Height));
        // The interface, which shows most of them, never asks for pixels.
        texture.ComesFrom(texture.ToPixels);
        return texture;
    }

    public void PaintOnce(SKCanvas canvas, Vector2 size)
    {
        var bounds = source.Picture!.CullRect;
        // The shift below acts on the drawing first, then this scale. With bounds from 10 to 34
        // and a size of 48, the scale is 2, and 10 lands on 0 and 34 on 48.
        canvas.Scale(size.X / bounds.Width, size.Y / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(source.Picture);
    }

    protected override void OnDestroyed()
    {
        source.Dispose();
        base.OnDestroyed();
    }

    Texture ToPixels()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        PaintOnce(surface.Canvas, new Vector2(Width, Height));
        using var image = surface.Snapshot();
        using var pixmap = image.PeekPixels();
        using var plain = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        // Skia paints with premultiplied alpha; this copy converts to plain alpha before the rows
        // are turned over.
        pixmap.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        return new Texture(Width, Height) { Bytes = Pictures.TurnOver(plain.Bytes, plain.RowBytes, Height) };
    }
}
