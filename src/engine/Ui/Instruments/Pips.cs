/*
 * Draws a row of fields that compares Value with Base. Draw sorts each field into one of four
 * states and keeps it in painted, which PaintOnce and Fill read when Cached needs the picture.
 * painted has to be set before that call.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A small whole number as filled fields; those gained or lost against its base stand out.</summary>
public sealed class Pips : Graphic, IPaintOnce, IMeasured
{
    const float Step = 17;
    const float Height = 20;

    /// <summary>
    /// Cache keys, indexed by painted, so their order must agree with the numbers chosen in Draw
    /// and used in Fill.
    /// </summary>
    static readonly object[] Kinds = ["empty", "full", "gained", "lost"];

    [NonSerialized]
    int painted;

    public int Count { get; set; } = 10;

    public int Value { get; set; }

    /// <summary>The value without passing effects.</summary>
    public int Base { get; set; }

    /// <summary>
    /// Ten fields need 10 * 17 + 2 = 172; Draw starts one unit in, which leaves one at each end.
    /// </summary>
    LayoutSize IMeasured.Measure(int axis) => LayoutSize.Fixed(axis == 1 ? Height : (Count * Step) + 2);

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        painter.Canvas.Translate(1, MathF.Round((size.Y - Height) / 2));
        for (var i = 0; i < Count; i++)
        {
            // Value 6 over base 4 gives four full and two gained; value 4 under base 6 gives four
            // full and two lost. The rest are empty.
            painted = i < Math.Min(Value, Base) ? 1 : i < Value ? 2 : i < Base ? 3 : 0;
            painter.Cached(Kinds[painted], 0, new Vector2(Step, Height), 0, this, Color * Tint);
            painter.Canvas.Translate(Step, 0);
        }
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        // A rectangle with its lower right corner cut off; the same path is filled first and then
        // outlined.
        using var shape = new SKPathBuilder();
        shape.MoveTo(2, 2);
        shape.LineTo(15, 2);
        shape.LineTo(15, 14);
        shape.LineTo(12, 17);
        shape.LineTo(2, 17);
        shape.Close();
        using var path = shape.Detach();
        using var paint = new SKPaint { IsAntialias = true };
        using (var fill = Fill().ToShader(size.X, size.Y))
        {
            paint.Shader = fill;
            canvas.DrawPath(path, paint);
            paint.Shader = null;
        }
        paint.Style = SKPaintStyle.Stroke;
        // Empty and full share one outline colour and differ in alpha alone, 89 against 230.
        paint.Color = painted switch
        {
            2 => new SKColor(0xc3, 0xe8, 0xa4, 230),
            3 => new SKColor(0xd1, 0x49, 0x3f, 230),
            _ => new SKColor(0xcf, 0xc6, 0xa8, painted == 0 ? (byte)89 : (byte)230),
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Full fields follow the theme and turn white if it has no "Plain" bar; the other states have
    /// fixed colours.
    /// </summary>
    Gradient Fill() => painted switch
    {
        1 => Ui.Theme.Bars.GetValueOrDefault("Plain", Gradient.White),
        2 => Gradient.Of("#7fb45a"),
        3 => Gradient.Of("#3a1d18"),
        _ => Gradient.Of("#10120c"),
    };
}
