/*
 * Paints the parts that ClockFace and Dial have in common. Callers scale the canvas first, because
 * the centre is fixed at (50, 50). Body has to come before Mark, since its plate would cover the
 * marks.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What round instruments share: a steel rim, a pale plate, glass. Drawn on a field of 100 x 100.</summary>
static class InstrumentPaint
{
    public static readonly SKColor Ink = new(0x2a, 0x2a, 0x20);

    static readonly SKColor Dark = new(0x14, 0x16, 0x0f);
    static readonly SKColor Bone = new(0xcf, 0xc6, 0xa8);

    /// <summary>
    /// Paints from back to front: shadow, steel disc, plate, then the rings that cover the edges.
    /// One paint serves all of them, so each step must clear what the next should not inherit.
    /// </summary>
    public static void Body(SKCanvas canvas, float plate, float rim)
    {
        using var paint = new SKPaint { IsAntialias = true };
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.2f))
        {
            paint.MaskFilter = soft;
            paint.Color = SKColors.Black.WithAlpha(153);
            canvas.DrawCircle(50, 53, 48, paint);
            paint.MaskFilter = null;
        }
        // A shader is still dimmed by the alpha of the paint, so the shadow's 153 has to give way
        // to full black.
        paint.Color = SKColors.Black;
        using (var steel = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(24, 97), [new(0x75, 0x7c, 0x7b), new(0x45, 0x4b, 0x4d), new(0x22, 0x26, 0x28)], [0, 0.45f, 1], SKShaderTileMode.Clamp))
        {
            paint.Shader = steel;
            canvas.DrawCircle(50, 50, 49, paint);
        }
        using (var pale = SKShader.CreateRadialGradient(
            new SKPoint(43, 34.5f), 69, [new(0xf3, 0xea, 0xd0), new(0xd3, 0xc8, 0xa4), new(0x93, 0x89, 0x6a)], [0, 0.6f, 1], SKShaderTileMode.Clamp))
        {
            paint.Shader = pale;
            canvas.DrawCircle(50, 50, plate, paint);
            // Without this the rings would take the plate's gradient instead of their own colours.
            paint.Shader = null;
        }
        paint.Style = SKPaintStyle.Stroke;
        Circle(canvas, paint, 49, 1.5f, Dark);
        // A stroke lies half on each side of its radius: a rim of 2 gives radius 47 and covers 46
        // to 48.
        Circle(canvas, paint, 49 - rim, rim, Bone.WithAlpha(160));
        Circle(canvas, paint, plate, 1.5f, Dark);
    }

    /// <summary>A short line on a spoke: 0 degrees is right, growing clockwise.</summary>
    public static void Mark(SKCanvas canvas, float degrees, float from, float to, float width, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = color };
        // The canvas grows downwards, so 90 degrees, with sine 1 and cosine 0, points down and -90
        // points up.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        canvas.DrawLine(50 + (cos * from), 50 + (sin * from), 50 + (cos * to), 50 + (sin * to), paint);
    }

    static void Circle(SKCanvas canvas, SKPaint paint, float radius, float width, SKColor color)
    {
        (paint.StrokeWidth, paint.Color) = (width, color);
        canvas.DrawCircle(50, 50, radius, paint);
    }
}
