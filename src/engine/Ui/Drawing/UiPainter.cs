using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What graphics draw with. Its space is that of the rectangle being drawn: upper left corner, y down, units.</summary>
public sealed class UiPainter
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    // Without smaller levels: they take long to make for pictures that are never shrunk, and keep the first picture of a camera for ever.
    static readonly SKSamplingOptions Plain = new(SKFilterMode.Linear);

    readonly SKPaint fill = new() { IsAntialias = true };
    readonly PaintedPictures pictures = new();

    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>The opacity of all groups around the graphic.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>Screen pixels a unit.</summary>
    public float Scale { get; internal set; } = 1;

    public Theme Theme { get; internal set; } = null!;

    public SKPaint Paint(Color color)
    {
        fill.Shader = null;
        fill.ColorF = new SKColorF(Maths.Clamp01(color.R), Maths.Clamp01(color.G), Maths.Clamp01(color.B), Maths.Clamp01(color.A) * Alpha);
        return fill;
    }

    public void Box(float x, float y, float width, float height, Color color, float radius = 0)
    {
        if (radius > 0)
            Canvas.DrawRoundRect(x, y, width, height, radius, radius, Paint(color));
        else
            Canvas.DrawRect(x, y, width, height, Paint(color));
    }

    /// <summary>A box from the origin, filled by a shader and tinted.</summary>
    public void Box(float width, float height, SKShader shader, Color color)
    {
        var paint = Paint(Color.White.WithAlpha(color.A));
        (paint.Shader, paint.ColorFilter) = (shader, TintFilters.Get(color, silhouette: false));
        Canvas.DrawRect(0, 0, width, height, paint);
        (paint.Shader, paint.ColorFilter) = (null, null);
    }

    /// <summary>A thin line along the inside of a box.</summary>
    public void Rim(float x, float y, float width, float height, Color color, float radius = 0, float thickness = 1)
    {
        var paint = Paint(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = thickness;
        var half = thickness / 2;
        Canvas.DrawRoundRect(x + half, y + half, width - thickness, height - thickness, radius, radius, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Part of a texture, tinted: colours multiply. As a silhouette it keeps only its shape.</summary>
    public void Image(Texture texture, SKRect from, SKRect to, Color color, bool silhouette = false) =>
        Image(texture.Image, from, to, color, silhouette, SamplingOf(texture));

    internal static SKSamplingOptions SamplingOf(Texture texture) => texture is RenderTarget ? Plain : Smooth;

    void Image(SKImage image, SKRect from, SKRect to, Color color, bool silhouette, SKSamplingOptions sampling)
    {
        var paint = Paint(Color.White.WithAlpha(color.A));
        var plain = !silhouette && color is { R: >= 1, G: >= 1, B: >= 1 };
        if (!plain)
            paint.ColorFilter = TintFilters.Get(color, silhouette);
        Canvas.DrawImage(image, from, to, sampling, paint);
        if (!plain)
            paint.ColorFilter = null;
    }

    /// <summary>
    /// Draws something costly once for its size and look, and as a picture from then on.
    /// The margin leaves room for shadows and glows.
    /// </summary>
    public void Cached(object look, int variant, Vector2 size, float margin, IPaintOnce paint, Color color, bool silhouette = false)
    {
        var image = pictures.Get(look, variant, size, Scale, margin, paint);
        var left = -MathF.Ceiling(margin * Scale) / Scale;
        var to = new SKRect(left, left, left + (image.Width / Scale), left + (image.Height / Scale));
        Image(image, new SKRect(0, 0, image.Width, image.Height), to, color, silhouette, Plain);
    }

    /// <summary>Paints once in one size and stretches that from then on, for fills that change their length all the time.</summary>
    public void Stretched(object look, Vector2 size, IPaintOnce paint, SKRect to, Color color)
    {
        // A pixel that is covered in part would fade out over much of the length, so all are covered.
        var whole = new Vector2(MathF.Ceiling(size.X * Scale), MathF.Ceiling(size.Y * Scale)) - new Vector2(0.01f);
        var image = pictures.Get(look, 0, whole / Scale, Scale, 0, paint);
        Image(image, new SKRect(0, 0, image.Width, image.Height), to, color, false, Plain);
    }

    internal static float TextTop(TextLayout layout, Vector2 size, Anchor align) => align switch
    {
        Anchor.TopLeft or Anchor.Top or Anchor.TopRight => 0,
        Anchor.BottomLeft or Anchor.Bottom or Anchor.BottomRight => size.Y - layout.Height,
        _ => MathF.Round((size.Y - layout.Height) / 2),
    };

    internal static float LineLeft(float width, Vector2 size, Anchor align) => align switch
    {
        Anchor.TopLeft or Anchor.Left or Anchor.BottomLeft => 0,
        Anchor.TopRight or Anchor.Right or Anchor.BottomRight => size.X - width,
        _ => (size.X - width) / 2,
    };

    internal void Plate(TextLayout layout, Vector2 size, Anchor align, Color color) =>
        Box(LineLeft(layout.Width, size, align) - 4, TextTop(layout, size, align) + 2, layout.Width + 8, layout.Height - 3, color, 3);

    internal void Text(TextLayout layout, Vector2 size, Anchor align, Color color, bool shadow)
    {
        var top = TextTop(layout, size, align);
        // Asking for the view pays where a text has many lines and few of them show.
        var view = layout.Lines.Count > 4 ? Canvas.LocalClipBounds : SKRect.Create(float.MinValue / 2, float.MinValue / 2, float.MaxValue, float.MaxValue);
        foreach (var line in layout.Lines)
        {
            if (top + line.Top > view.Bottom || top + line.Top + line.Height < view.Top)
                continue;
            var left = LineLeft(line.Width, size, align);
            if (shadow)
                Shadow(layout, line, left, top + line.Baseline, color.A);
            Line(layout, line, left, top + line.Baseline, color, false);
        }
    }

    internal void EndFrame() => pictures.DropOld();

    void Shadow(TextLayout layout, TextLine line, float x, float y, float alpha)
    {
        Line(layout, line, x, y + 1, Color.Black.WithAlpha(0.85f * alpha), true);
        var faint = Color.Black.WithAlpha(0.4f * alpha);
        Line(layout, line, x - 1, y, faint, true);
        Line(layout, line, x + 1, y, faint, true);
        Line(layout, line, x, y - 1, faint, true);
        Line(layout, line, x, y + 2, faint, true);
    }

    void Line(TextLayout layout, TextLine line, float x, float y, Color color, bool plain)
    {
        foreach (var piece in line.Pieces)
            if (piece.Glyphs(layout) is { } glyphs)
                Canvas.DrawText(glyphs, x + layout.Left[piece.First], y, Paint(Mix(piece.Color, color, plain)));
        foreach (var stroke in line.Strokes)
            Canvas.DrawRect(x + stroke.X, y + stroke.Y, stroke.Width, stroke.Thickness, Paint(Mix(stroke.Color, color, plain)));
    }

    // A tag's colour replaces the label's, but fades with it.
    static Color Mix(Color? tag, Color own, bool plain) => plain || tag is not { } color ? own : color with { A = color.A * own.A };
}

/// <summary>Paints what the painter then keeps as a picture. Several threads may do so at a time, each into its part.</summary>
public interface IPaintOnce
{
    void PaintOnce(SKCanvas canvas, Vector2 size);
}
