/*
 * Turns a picture from above into a JPEG map, or draws an empty sheet. Of recolours the pixels
 * first and draws lines and arrows afterwards, so that these keep their own colours. Empty fills a
 * square and draws height lines from HeightAt, a fixed formula, so the land is the same each time.
 * Both end with DrawLines and Encode. The canvas counts downwards from the top, while ways and
 * cross lines are measured from the lower edge and have to be turned over.
 */
using System.Numerics;
using SkiaSharp;
using Zelk.Engine;

namespace Zelk.Maps;

/// <summary>Makes a surveyor's sheet of a picture from above: the colours of the instruments, and a line every ten cells.</summary>
static class Chart
{
    const int Quality = 78;
    const int CellsBetweenLines = 10;

    /// <summary>
    /// Red, green and blue as parts of 1, which is how Toned reckons.
    /// </summary>
    static readonly Vector3 Dark = new(0.10f, 0.115f, 0.085f);
    static readonly Vector3 Light = new(0.86f, 0.80f, 0.62f);

    /// <param name="cells">How many lie across and along.</param>
    /// <param name="ways">Where one leaves, in parts of the picture's width and height from its lower left corner.</param>
    public static byte[] Of(Texture taken, Vector2 cells, IEnumerable<Vector2> ways)
    {
        using var picture = SKBitmap.Decode(taken.EncodePng());
        // The array is a copy, so the changed colours must be set back as a whole.
        picture.Pixels = Array.ConvertAll(picture.Pixels, Toned);
        using var canvas = new SKCanvas(picture);
        // With 80 cells across and 1600 pixels, 10 / 80 * 1600 puts a line every 200 pixels.
        DrawLines(canvas, picture.Width, picture.Height, CellsBetweenLines / cells.X * picture.Width, CellsBetweenLines / cells.Y * picture.Height);
        foreach (var way in ways)
            DrawWay(canvas, new SKPoint(way.X * picture.Width, (1 - way.Y) * picture.Height), new SKPoint(picture.Width / 2f, picture.Height / 2f));
        return Encode(picture);
    }

    /// <summary>An arrow that points away from the middle.</summary>
    static void DrawWay(SKCanvas canvas, SKPoint at, SKPoint middle)
    {
        const float Length = 34;
        using var ink = new SKPaint { Color = new SKColor(0xf0, 0xa8, 0x3c), IsAntialias = true };
        using var rim = new SKPaint { Color = new SKColor(0x20, 0x24, 0x1d), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 8, StrokeJoin = SKStrokeJoin.Round };
        using var outline = new SKPathBuilder();
        // Points right and lies around the origin, so that turning and moving it leaves its middle
        // on the way. From tail to tip it is 68 long.
        outline.AddPoly([new(-Length, -10), new(0, -10), new(0, -26), new(Length, 0), new(0, 26), new(0, 10), new(-Length, 10)], true);
        using var arrow = outline.Detach();
        // Restore undoes the move and the turn, which would otherwise add up from one arrow to the
        // next.
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        // A way straight below the middle gives a quarter turn, clockwise on the canvas, so the
        // arrow points down.
        canvas.RotateRadians(MathF.Atan2(at.Y - middle.Y, at.X - middle.X));
        // The rim goes first: the fill then covers the inner half of its 8 pixels, and 4 stay
        // visible.
        canvas.DrawPath(arrow, rim);
        canvas.DrawPath(arrow, ink);
        canvas.Restore();
    }

    /// <summary>Paper with lines, for places that nobody has surveyed.</summary>
    public static byte[] Empty(int size)
    {
        using var picture = new SKBitmap(size, size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new SKColor(0x55, 0x53, 0x40));
        DrawHeights(canvas, size);
        DrawLines(canvas, size, size, size / 16f, size / 16f);
        return Encode(picture);
    }

    /// <summary>What an old survey left: faded lines around hills and hollows, each fifth one stronger.</summary>
    static void DrawHeights(SKCanvas canvas, int size)
    {
        const int Step = 10;
        const float Levels = 11;
        using var thin = new SKPaint { Color = new SKColor(0xcf, 0xc6, 0xa8, 0x30), StrokeWidth = 2, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        using var thick = new SKPaint { Color = new SKColor(0xcf, 0xc6, 0xa8, 0x55), StrokeWidth = 3, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (var y = 0; y < size; y += Step)
            for (var x = 0; x < size; x += Step)
            {
                // They go round the square, so that each corner and the next share a side.
                Vector2[] corners = [new(x, y), new(x + Step, y), new(x + Step, y + Step), new(x, y + Step)];
                // HeightAt stays between 0.03 and 0.97, so the heights run from about 0.3 to 10.7
                // and the levels from 1 to 10.
                var heights = Array.ConvertAll(corners, c => HeightAt(c / size) * Levels);
                // Corners between 2.3 and 3.6 give level 3 alone.
                for (var level = MathF.Ceiling(heights.Min()); level <= heights.Max(); level++)
                {
                    var met = new List<SKPoint>();
                    for (var i = 0; i < 4; i++)
                    {
                        var (from, to) = (heights[i], heights[(i + 1) % 4]);
                        // One end lies below the level and the other does not, so the two differ
                        // and the division can't be by zero. Between 2.5 and 3.5, level 3 is met
                        // halfway.
                        if ((from < level) != (to < level))
                        {
                            var at = Vector2.Lerp(corners[i], corners[(i + 1) % 4], (level - from) / (to - from));
                            met.Add(new SKPoint(at.X, at.Y));
                        }
                    }
                    // A walk round the square crosses a level an even number of times, so the
                    // points pair up: two make one line, four make two.
                    for (var i = 0; i + 1 < met.Count; i += 2)
                        canvas.DrawLine(met[i], met[i + 1], level % 5 == 0 ? thick : thin);
                }
            }
    }

    /// <summary>Any land will do: waves that run across each other.</summary>
    static float HeightAt(Vector2 place)
    {
        var (x, y) = (place.X * MathF.Tau, place.Y * MathF.Tau);
        return 0.5f + (0.2f * MathF.Sin((x * 1.3f) + (1.7f * MathF.Sin(y * 0.9f)) + 0.6f)) + (0.2f * MathF.Cos((y * 1.6f) + (1.4f * MathF.Sin(x * 1.1f))))
            + (0.07f * MathF.Sin((x * 3.7f) + (y * 2.9f) + MathF.Sin(y * 4.1f)));
    }

    /// <summary>Half its own colour, half that of a map.</summary>
    static SKColor Toned(SKColor color)
    {
        var own = new Vector3(color.Red, color.Green, color.Blue) / 255;
        var light = Vector3.Dot(own, new Vector3(0.3f, 0.59f, 0.11f));
        // A brightness of 0.8 already gives the full light colour, since 0.8 * 1.25 is 1. White
        // gets a red of 1 - 0.55 * 0.14 = 0.923, which is 235 of 255.
        var toned = Vector3.Lerp(own, Vector3.Lerp(Dark, Light, Math.Clamp(light * 1.25f, 0, 1)), 0.55f) * 255;
        return new SKColor((byte)toned.X, (byte)toned.Y, (byte)toned.Z);
    }

    static void DrawLines(SKCanvas canvas, int width, int height, float across, float along)
    {
        using var line = new SKPaint { Color = new SKColor(0xcf, 0xc6, 0xa8, 0x60), StrokeWidth = 2, IsAntialias = true };
        // Both distances must be above zero, or the loops would not end. Lines start one step in
        // and stop short of the far edge.
        for (var x = across; x < width - 1; x += across)
            canvas.DrawLine(x, 0, x, height, line);
        // Counted upwards from the lower edge, from which the ways are measured too.
        for (var y = height - along; y > 1; y -= along)
            canvas.DrawLine(0, y, width, y, line);
    }

    static byte[] Encode(SKBitmap picture)
    {
        using var encoded = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return encoded.ToArray();
    }
}
