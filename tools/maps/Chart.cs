using System.Numerics;
using SkiaSharp;
using Zelk.Engine;

namespace Zelk.Maps;

/// <summary>Makes a surveyor's sheet of a picture from above: the colours of the instruments, and a line every ten cells.</summary>
static class Chart
{
    const int Quality = 78;
    const int CellsBetweenLines = 10;

    static readonly Vector3 Dark = new(0.10f, 0.115f, 0.085f);
    static readonly Vector3 Light = new(0.86f, 0.80f, 0.62f);

    /// <param name="cells">How many lie across and along.</param>
    public static byte[] Of(Texture taken, Vector2 cells)
    {
        using var picture = SKBitmap.Decode(taken.EncodePng());
        picture.Pixels = Array.ConvertAll(picture.Pixels, Toned);
        using var canvas = new SKCanvas(picture);
        DrawLines(canvas, picture.Width, picture.Height, CellsBetweenLines / cells.X * picture.Width, CellsBetweenLines / cells.Y * picture.Height);
        return Encode(picture);
    }

    /// <summary>Paper with lines, for places that nobody has surveyed.</summary>
    public static byte[] Empty(int size)
    {
        using var picture = new SKBitmap(size, size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new SKColor(0x4d, 0x4c, 0x3b));
        DrawLines(canvas, size, size, size / 16f, size / 16f);
        return Encode(picture);
    }

    /// <summary>Half its own colour, half that of a map.</summary>
    static SKColor Toned(SKColor color)
    {
        var own = new Vector3(color.Red, color.Green, color.Blue) / 255;
        var light = Vector3.Dot(own, new Vector3(0.3f, 0.59f, 0.11f));
        var toned = Vector3.Lerp(own, Vector3.Lerp(Dark, Light, Math.Clamp(light * 1.25f, 0, 1)), 0.55f) * 255;
        return new SKColor((byte)toned.X, (byte)toned.Y, (byte)toned.Z);
    }

    static void DrawLines(SKCanvas canvas, int width, int height, float across, float along)
    {
        using var line = new SKPaint { Color = new SKColor(0xcf, 0xc6, 0xa8, 0x60), StrokeWidth = 2, IsAntialias = true };
        for (var x = across; x < width - 1; x += across)
            canvas.DrawLine(x, 0, x, height, line);
        for (var y = height - along; y > 1; y -= along)
            canvas.DrawLine(0, y, width, y, line);
    }

    static byte[] Encode(SKBitmap picture)
    {
        using var encoded = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return encoded.ToArray();
    }
}
