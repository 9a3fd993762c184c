/*
 * Paints one metal plate with its upper left corner at the canvas origin, in layers from the
 * shadow up to the screws. Paint lays down shadow and fill, then passes one SKPaint and one
 * WearRandom on to the chips, scratches and edge. Both carry their state from step to step, so a
 * step added or moved changes the random numbers of those after it. Of the StateLook only Fill and
 * Shadow count here; the edge's colour comes from PanelWear.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What a panel has beyond its look. Equal records share one painted picture.</summary>
readonly record struct PanelWear(float Cut, Color Edge, float Opacity, bool Screws, bool Ticks, int Seed);

/// <summary>Paints windows: a worn metal plate with chips, scratches, an uneven bright edge and screws.</summary>
static class PanelPainter
{
    static readonly SKColor Bone = new(0xcf, 0xc6, 0xa8);
    static readonly SKColor Metal = new(0x8f, 0x8b, 0x74);

    /// <summary>Room for the shadow.</summary>
    public const float Margin = 30;

    public static void Paint(SKCanvas canvas, float width, float height, FrameLook look, StateLook state, PanelWear wear)
    {
        // The seed depends on size and wear alone, so a panel painted again, or strip by strip,
        // gets the same marks. 400 by 300 with Seed 0 gives 12400 + 5100 = 17500.
        var random = new WearRandom((int)(width * 31) + (int)(height * 17) + wear.Seed);
        var cut = wear.Cut;
        using var outline = Outline.Make(width, height, cut, 4);
        using var paint = new SKPaint { IsAntialias = true };
        // A blur of 7 reaches 21 units and the shadow lies 6 lower: 27 in all, which has to stay
        // within Margin.
        SoftEdge.Paint(canvas, width, height, cut, 4, SKColors.Black.WithAlpha(Color.ToByte(state.Shadow)), 7, 6);
        using (var shader = state.Fill.ToShader(width, height))
        {
            paint.Shader = shader;
            // The shader brings the colours, so only the alpha of this black counts. It thins the
            // fill but not the wear or the edge.
            paint.Color = SKColors.Black.WithAlpha(Color.ToByte(wear.Opacity));
            canvas.DrawPath(outline, paint);
            paint.Shader = null;
        }
        // A look that is not worn takes no random numbers here, so PaintEdge then gets other
        // dashes from the same seed.
        if (look.Worn)
        {
            PaintChips(canvas, width, height, cut, paint, random);
            PaintScratches(canvas, width, height, paint, random);
        }
        PaintEdge(canvas, width, height, wear, paint, random);
        if (wear.Ticks)
            PaintTicks(canvas, width, height, cut, paint);
        if (wear.Screws)
        {
            // Screws sit at the two rounded corners, since the other two are cut off.
            PaintScrew(canvas, width - 11, 11, 35);
            PaintScrew(canvas, 11, height - 11, -20);
        }
    }

    static void PaintChips(SKCanvas canvas, float width, float height, float cut, SKPaint paint, WearRandom random)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Metal.WithAlpha(128);
        // 400 by 300 gives 2 + 4 = 6 chips; from a width and height of 1050 together it stays at
        // 9.
        var count = Math.Min(9, 2 + (int)((width + height) / 150));
        for (var i = 0; i < count; i++)
        {
            var along = random.Next();
            // 0 is the top, 1 the right, 2 the bottom and 3 the left.
            var side = (int)(random.Next() * 4);
            var length = 6 + (random.Next() * 16);
            var depth = 1.5f + (random.Next() * 3.5f);
            using var chip = new SKPathBuilder();
            if (side % 2 == 1)
            {
                // Keeps the chip between the cut corners, as long as the side is longer than both
                // cuts and the chip together.
                var (x, y) = (side == 1 ? width : 0, cut + (along * (height - (2 * cut) - length)));
                var inward = side == 1 ? -depth : depth;
                chip.MoveTo(x, y);
                chip.LineTo(x + inward, y + (length * 0.25f));
                chip.LineTo(x + (inward * 0.65f), y + (length * 0.55f));
                chip.LineTo(x + (inward * 0.85f), y + (length * 0.8f));
                chip.LineTo(x, y + length);
            }
            else
            {
                var (x, y) = (cut + (along * (width - (2 * cut) - length)), side == 2 ? height : 0);
                var inward = side == 2 ? -depth : depth;
                chip.MoveTo(x, y);
                chip.LineTo(x + (length * 0.25f), y + inward);
                chip.LineTo(x + (length * 0.55f), y + (inward * 0.65f));
                chip.LineTo(x + (length * 0.8f), y + (inward * 0.85f));
                chip.LineTo(x + length, y);
            }
            chip.Close();
            using var path = chip.Detach();
            canvas.DrawPath(path, paint);
        }
    }

    static void PaintScratches(SKCanvas canvas, float width, float height, SKPaint paint, WearRandom random)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        paint.Color = new SKColor(0xe8, 0xdf, 0xc4, 18);
        // 300 by 200 is just 60000 and still gets 2.
        var count = width * height > 60000 ? 5 : 2;
        for (var i = 0; i < count; i++)
        {
            var x = (random.Next() * width * 0.8f) + 8;
            var y = (random.Next() * height * 0.8f) + 8;
            var length = 14 + (random.Next() * 46);
            canvas.DrawLine(x, y, x + length, y - (length * 0.3f * random.Next()), paint);
        }
    }

    static void PaintEdge(SKCanvas canvas, float width, float height, PanelWear wear, SKPaint paint, WearRandom random)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        paint.Color = SKColors.Black.WithAlpha(97);
        // A cut of less than 1.4 falls below zero here, and Outline.Make then gives a plain round
        // rectangle.
        using (var inner = Outline.Make(width, height, wear.Cut - 1.4f, 3, 3.5f))
            canvas.DrawPath(inner, paint);
        paint.Color = new SKColor(0xff, 0xf3, 0xcf, 51);
        canvas.DrawLine(wear.Cut + 3, 2.2f, width - 7, 2.2f, paint);

        // The inset is half the stroke's width, so the line's outer side meets the plate's edge
        // without crossing it.
        using var edge = Outline.Make(width, height, wear.Cut, 4, 0.75f);
        paint.StrokeWidth = 1.5f;
        paint.Color = wear.Edge.WithAlpha(0.5f).ToSkia();
        canvas.DrawPath(edge, paint);
        // Dashes stand at even places and gaps at odd ones, so the count must stay even. Drawn
        // over the fainter whole line, they make the edge unevenly bright.
        var lengths = new float[8];
        for (var i = 0; i < lengths.Length; i++)
            lengths[i] = MathF.Round(i % 2 == 1 ? 3 + (random.Next() * 9) : 40 + (random.Next() * 130));
        using var dash = SKPathEffect.CreateDash(lengths, 0);
        paint.PathEffect = dash;
        paint.Color = wear.Edge.WithAlpha(0.75f).ToSkia();
        canvas.DrawPath(edge, paint);
        // PaintTicks uses this paint next, and the effect is disposed of on return.
        paint.PathEffect = null;
    }

    static void PaintTicks(SKCanvas canvas, float width, float height, float cut, SKPaint paint)
    {
        paint.StrokeWidth = 1;
        paint.Color = Bone.WithAlpha(89);
        var count = 0;
        // Every fifth tick is long, beginning with the first. Width 100 and cut 10 give seven
        // ticks from 24 to 72, with long ones at 24 and 64.
        for (var x = cut + 14; x < width - 20; x += 8)
            canvas.DrawLine(x, height - 2, x, height - (count++ % 5 == 0 ? 8 : 5), paint);
    }

    static void PaintScrew(SKCanvas canvas, float x, float y, float angle)
    {
        // A paint of its own keeps the screw's shader and stroke out of the caller's.
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x0b, 0x0c, 0x08, 179) };
        canvas.DrawCircle(x, y, 5, paint);
        using var shine = SKShader.CreateRadialGradient(
            new SKPoint(x - 1.2f, y - 1.6f),
            6.4f,
            [new SKColor(0xd8, 0xd0, 0xb4), new SKColor(0x7f, 0x7a, 0x66), new SKColor(0x2d, 0x2c, 0x24)],
            [0, 0.5f, 1],
            SKShaderTileMode.Clamp);
        paint.Shader = shine;
        // Brings back full alpha; the 179 of the dark disc would dim the shine too.
        paint.Color = SKColors.Black;
        canvas.DrawCircle(x, y, 4, paint);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1.4f;
        paint.Color = new SKColor(0x1c, 0x1b, 0x14);
        canvas.Save();
        // Moving the origin to the screw's middle first makes the slot turn about that point.
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.DrawLine(-3, 0, 3, 0, paint);
        canvas.Restore();
    }
}
