/*
 * Draws a row of lamps from three cached pictures, one for each state. Draw works out the state of
 * a lamp, leaves it in painted and calls Cached, whose painter PaintOnce reads that field to
 * choose glow, glass and ring. Measure asks for exactly the room that the row takes up.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A row of small lamps: the first are lit, the next are held back for something, the rest are spent.</summary>
public sealed class Lamps : Graphic, IPaintOnce, IMeasured
{
    /// <summary>
    /// Cache keys in the order of painted: 0, 1 and 2. They belong to no single row, so the
    /// pictures may depend on the state and size alone.
    /// </summary>
    static readonly object[] Kinds = ["lit", "held", "spent"];

    [NonSerialized]
    int painted;

    public int Count { get; set; } = 8;

    public int Lit { get; set; } = 8;

    public int Held { get; set; }

    public float Diameter { get; set; } = 18;

    public float Gap { get; set; } = 5;

    /// <summary>
    /// The last lamp has no gap after it: 8 lamps of 18 with gaps of 5 need 8 * 23 - 5 = 179.
    /// </summary>
    LayoutSize IMeasured.Measure(int axis) => LayoutSize.Fixed(axis == 1 ? Diameter : (Count * (Diameter + Gap)) - Gap);

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        painter.Canvas.Translate(0, MathF.Round((size.Y - Diameter) / 2));
        for (var i = 0; i < Count; i++)
        {
            // With 8 lamps, 5 lit and 2 held, indices 0 to 4 are lit, 5 and 6 held, and 7 spent.
            painted = i < Lit ? 0 : i < Lit + Held ? 1 : 2;
            painter.Cached(Kinds[painted], 0, new Vector2(Diameter), 10, this, Color * Tint);
            // The shifts add up, so each lamp can be painted at the origin.
            painter.Canvas.Translate(Diameter + Gap, 0);
        }
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        // Everything below is measured on a field 16 wide, with the lamp's centre at (8, 8).
        canvas.Scale(size.X / 16);
        using var paint = new SKPaint { IsAntialias = true };
        // The glow goes first so that the lamp covers its middle; the mask is cleared to keep the
        // later edges sharp.
        if (painted == 0)
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.2f);
            paint.MaskFilter = soft;
            paint.Color = new SKColor(0xff, 0xb3, 0x47, 115);
            canvas.DrawCircle(8, 8, 9, paint);
            paint.MaskFilter = null;
        }
        paint.Color = new SKColor(0x0b, 0x0c, 0x08);
        canvas.DrawCircle(8, 8, 7.2f, paint);
        SKColor[] glass = painted switch
        {
            0 => [new(0xff, 0xf5, 0xd6), new(0xff, 0xc6, 0x5e), new(0xc0, 0x6f, 0x17)],
            1 => [new(0xb5, 0x8a, 0x4a), new(0x82, 0x60, 0x2e), new(0x4f, 0x35, 0x12)],
            _ => [new(0x4c, 0x50, 0x40), new(0x32, 0x36, 0x2a), new(0x18, 0x1b, 0x13)],
        };
        using (var shine = SKShader.CreateRadialGradient(new SKPoint(6.84f, 5.91f), 8.12f, glass, [0, painted == 0 ? 0.35f : 0.5f, 1], SKShaderTileMode.Clamp))
        {
            paint.Shader = shine;
            paint.Color = SKColors.Black;
            canvas.DrawCircle(8, 8, 5.8f, paint);
            paint.Shader = null;
        }
        // Held lamps alone get a dashed ring; a null effect leaves the line whole.
        using var dash = painted == 1 ? SKPathEffect.CreateDash([2.5f, 2], 0) : null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        paint.PathEffect = dash;
        paint.Color = new SKColor(0xcf, 0xc6, 0xa8, painted == 2 ? (byte)89 : (byte)191);
        canvas.DrawCircle(8, 8, 6.6f, paint);
    }
}
