/*
 * Draws a gauge from two cached pictures, a face and a needle, so a new value costs just a
 * rotation. Both come from the one PaintOnce, and paintsNeedle tells it which is wanted. Draw
 * therefore sets that field before each call to Cached.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A round gauge with a needle; the last marks are red.</summary>
public sealed class Dial : Graphic, IPaintOnce
{
    /// <summary>
    /// Angles count clockwise from the right, so the scale runs from -210, at the lower left, over
    /// the top to 30, at the lower right.
    /// </summary>
    const float FirstAngle = -210;
    const float Sweep = 240;

    [NonSerialized]
    bool paintsNeedle;

    /// <summary>Where the needle stands, 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>Off leaves the plate to a needle of its own.</summary>
    public bool HasNeedle { get; set; } = true;

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        var color = Color * Tint;
        var canvas = painter.Canvas;
        paintsNeedle = false;
        painter.Cached(typeof(Dial), 0, size, 12, this, color);
        if (!HasNeedle)
            return;
        paintsNeedle = true;
        canvas.Save();
        // The needle is painted pointing right, at 0 degrees. A value of 0.5 turns it by -90,
        // straight up; values outside 0 to 1 stop at the ends.
        canvas.RotateDegrees(FirstAngle + (Sweep * Maths.Clamp01(Value)), size.X / 2, size.Y / 2);
        // The number 1 keeps the needle apart from the face, which has the same key with 0.
        painter.Cached(typeof(Dial), 1, size, 0, this, color);
        canvas.Restore();
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        // Scaling first lets the painting below use fixed coordinates at whatever size is asked
        // for.
        canvas.Scale(size.X / 100, size.Y / 100);
        if (paintsNeedle)
            PaintNeedle(canvas);
        else
            PaintFace(canvas);
    }

    static void PaintFace(SKCanvas canvas)
    {
        InstrumentPaint.Body(canvas, 43, 1);
        // There are 21 marks, 12 degrees apart, with a longer one at every fifth. Red begins at
        // mark 15, which is a value of 0.75.
        for (var i = 0; i <= 20; i++)
            InstrumentPaint.Mark(
                canvas,
                FirstAngle + (i * Sweep / 20),
                i % 5 == 0 ? 34 : 37,
                40.5f,
                i % 5 == 0 ? 2.4f : 1.4f,
                i > 14 ? new SKColor(0xa5, 0x30, 0x2a) : InstrumentPaint.Ink);
        using var shine = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 3.5f,
            StrokeCap = SKStrokeCap.Round,
            Color = SKColors.White.WithAlpha(110),
        };
        using var curve = new SKPathBuilder();
        curve.MoveTo(16, 40);
        curve.CubicTo(20, 22, 36, 12, 54, 13);
        using var path = curve.Detach();
        canvas.DrawPath(path, shine);
    }

    /// <summary>
    /// The tip lies at (89, 50) and the tail at 40, behind the centre at 50, about which Draw turns
    /// the picture.
    /// </summary>
    static void PaintNeedle(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(77) };
        using var shape = new SKPathBuilder();
        shape.MoveTo(40, 52);
        shape.LineTo(86, 52);
        shape.LineTo(89, 50);
        shape.LineTo(86, 48);
        shape.LineTo(40, 48);
        shape.Close();
        using var needle = shape.Detach();
        canvas.Save();
        // The same shape, moved a little, serves as the shadow and has to be drawn before the
        // needle covers it.
        canvas.Translate(1, 1.5f);
        canvas.DrawPath(needle, paint);
        canvas.Restore();
        paint.Color = new SKColor(0xb5, 0x33, 0x2b);
        canvas.DrawPath(needle, paint);
        using var steel = SKShader.CreateRadialGradient(
            new SKPoint(48.5f, 48), 8.8f, [new(0xd8, 0xd0, 0xb4), new(0x7f, 0x7a, 0x66), new(0x2d, 0x2c, 0x24)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        paint.Shader = steel;
        paint.Color = SKColors.Black;
        canvas.DrawCircle(50, 50, 5.5f, paint);
    }
}
