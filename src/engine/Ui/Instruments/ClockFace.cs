/*
 * Draws a clock from a cached plate and hands laid over it anew in each Draw. PaintOnce paints the
 * plate with InstrumentPaint on a field of 100 x 100, while Hand scales the same units by the
 * width.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A small clock with two hands.</summary>
public sealed class ClockFace : Graphic, IPaintOnce
{
    /// <summary>Hours since midnight with their fraction.</summary>
    public float Hours { get; set; }

    /// <summary>Off leaves the plate to hands of its own.</summary>
    public bool HasHands { get; set; } = true;

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        // The key is the type, so the plate must not depend on the values of a single clock.
        painter.Cached(typeof(ClockFace), 0, size, 12, this, Color * Tint);
        if (!HasHands)
            return;
        var ink = new Color(0.114f, 0.118f, 0.082f, Color.A);
        // At 3.5 hours this hand stands at 105 degrees, and the next at 1260, which is half a turn
        // past the top.
        Hand(painter, size, Hours * 30, 21, 7, ink);
        Hand(painter, size, Hours * 360, 32, 4.5f, ink);
        var dot = size.X * 0.1f;
        painter.Box((size.X - dot) / 2, (size.Y - dot) / 2, dot, dot, new Color(0.71f, 0.2f, 0.17f, Color.A), dot / 2);
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / 100, size.Y / 100);
        InstrumentPaint.Body(canvas, 41, 2);
        for (var i = 0; i < 12; i++)
            InstrumentPaint.Mark(canvas, i * 30, i % 3 == 0 ? 29 : 32, i % 3 == 0 ? 38 : 36, i % 3 == 0 ? 4 : 2.4f, InstrumentPaint.Ink);
    }

    /// <summary>
    /// The box points straight up before the turn and reaches 5 units behind the centre.
    /// </summary>
    static void Hand(UiPainter painter, Vector2 size, float degrees, float length, float width, Color color)
    {
        var unit = size.X / 100;
        painter.Canvas.Save();
        painter.Canvas.RotateDegrees(degrees, size.X / 2, size.Y / 2);
        painter.Box((size.X - (width * unit)) / 2, (size.Y / 2) - (length * unit), width * unit, (length + 5) * unit, color, width * unit / 2);
        painter.Canvas.Restore();
    }
}
