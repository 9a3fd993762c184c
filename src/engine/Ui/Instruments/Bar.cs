using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A level between nothing and full: hit points, weight, radiation.</summary>
public sealed class Bar : Graphic, IPaintOnce
{
    /// <summary>The filled part, 0 to 1.</summary>
    public float Value { get; set; } = 1;

    /// <summary>A part right after the value that is about to be lost, or just was.</summary>
    public float Ghost { get; set; }

    /// <summary>A fill by its name in the theme.</summary>
    public string Fill { get; set; } = "Health";

    /// <summary>Marks below the bar; every fifth is longer.</summary>
    public int Ticks { get; set; }

    /// <summary>Cuts the bar into equal pieces.</summary>
    public int Pieces { get; set; }

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        var color = Color * Tint;
        if (Pieces > 0)
        {
            DrawPieces(painter, size, color);
            return;
        }
        painter.Box(0, 0, size.X, size.Y, new Color(0.051f, 0.059f, 0.039f, color.A), 2);
        var room = size.X - 4;
        var width = room * Maths.Clamp01(Value);
        if (Ghost > 0)
            Part(painter, 2 + width, 2, MathF.Min(room - width, room * Ghost), size.Y - 4, color.WithAlpha(color.A * 0.32f));
        if (width > 0)
        {
            Part(painter, 2, 2, width, size.Y - 4, color);
            painter.Box(2, 2, width, 1.5f, new Color(1, 1, 1, 0.35f * color.A));
        }
        var edge = painter.Theme.Edge.WithAlpha(0.45f * color.A);
        painter.Rim(0, 0, size.X, size.Y, edge, 2);
        for (var i = 0; Ticks > 0 && i <= Ticks; i++)
            painter.Box(0.5f + ((size.X - 2) * i / Ticks), size.Y + 1.5f, 1, i % 5 == 0 ? 4.5f : 2.5f, painter.Theme.Edge.WithAlpha(0.55f * color.A));
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        using var shader = Ui.Theme.Bars.GetValueOrDefault(Fill, Gradient.White).ToShader(size.X, size.Y);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }

    void DrawPieces(UiPainter painter, Vector2 size, Color color)
    {
        const float gap = BarGrooves.Gap;
        var width = (size.X - (gap * (Pieces - 1))) / Pieces;
        painter.Cached(BarGrooves.Of(Pieces), 0, size, 1, BarGrooves.Of(Pieces), Color.White.WithAlpha(color.A));
        for (var i = 0; i < Pieces; i++)
        {
            var x = i * (width + gap);
            var filled = width * Maths.Clamp01((Value * Pieces) - i);
            if (filled > 0)
                Part(painter, x, 0, filled, size.Y, color);
        }
    }

    /// <summary>The gradient is painted once, a few units wide, and stretched from then on.</summary>
    void Part(UiPainter painter, float x, float y, float width, float height, Color color)
    {
        var fill = painter.Theme.Bars.GetValueOrDefault(Fill, Gradient.White);
        painter.Stretched(fill, new Vector2(4, height), this, new SKRect(x, y, x + width, y + height), color);
    }
}
