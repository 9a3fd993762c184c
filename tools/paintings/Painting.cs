using System.Numerics;
using SkiaSharp;
using Zelk.Engine;

namespace Zelk.Paintings;

/// <summary>Makes a painting of a picture: flat strokes of paint, thin dark lines, paper, and shade towards the rim.</summary>
sealed class Painting
{
    const int Quality = 90;

    static readonly Vector3 Ink = new(0.09f, 0.075f, 0.065f);
    static readonly Vector3 Warm = new(1.04f, 1.0f, 0.93f);
    static readonly Vector3 Cool = new(0.94f, 0.99f, 1.06f);

    readonly int width;
    readonly int height;
    Vector3[] pixels;

    Painting(SKBitmap picture)
    {
        (width, height) = (picture.Width, picture.Height);
        pixels = Array.ConvertAll(picture.Pixels, x => new Vector3(x.Red, x.Green, x.Blue) / 255);
    }

    public static byte[] Of(Texture taken)
    {
        using var picture = SKBitmap.Decode(taken.EncodePng());
        var work = new Painting(picture);
        // Large strokes first, then smaller ones that bring faces and hands back.
        work.pixels = Brush.Stroke(work.pixels, work.width, work.height, 6);
        work.pixels = Brush.Stroke(work.pixels, work.width, work.height, 3);
        work.DrawLines();
        work.Finish();
        using var painted = new SKBitmap(work.width, work.height);
        painted.Pixels = Array.ConvertAll(work.pixels, x => new SKColor(ToByte(x.X), ToByte(x.Y), ToByte(x.Z)));
        using var encoded = painted.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return encoded.ToArray();
    }

    /// <summary>Where one colour ends and another begins, a pen went along.</summary>
    void DrawLines()
    {
        var light = Array.ConvertAll(pixels, LightOf);
        var before = pixels;
        pixels = new Vector3[before.Length];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var (left, right) = (Math.Max(x - 1, 0), Math.Min(x + 1, width - 1));
                var (up, down) = (Math.Max(y - 1, 0) * width, Math.Min(y + 1, height - 1) * width);
                var across = light[(y * width) + right] - light[(y * width) + left];
                var along = light[down + x] - light[up + x];
                var edge = MathF.Sqrt((across * across) + (along * along));
                var strength = Math.Clamp((edge - 0.07f) * 3.2f, 0, 0.55f);
                pixels[(y * width) + x] = Vector3.Lerp(before[(y * width) + x], Ink, strength);
            }
        });
    }

    void Finish() => Parallel.For(0, height, y =>
    {
        for (var x = 0; x < width; x++)
        {
            var at = (y * width) + x;
            var color = pixels[at];
            var light = LightOf(color);
            color *= Vector3.Lerp(Cool, Warm, Math.Clamp(light * 1.6f, 0, 1));
            // A little more contrast, which the paper then softens.
            color = Vector3.Lerp(color, color * color * (new Vector3(3) - (2 * color)), 0.35f);
            color *= 1 + (Paper(x, y) * 0.05f);
            var (u, v) = (((x + 0.5f) / width * 2) - 1, ((y + 0.5f) / height * 2) - 1);
            var rim = Math.Clamp(((u * u * 0.75f) + (v * v * 0.6f) - 0.35f) * 0.75f, 0, 0.8f);
            pixels[at] = color * (1 - rim);
        }
    });

    /// <summary>Threads across and along, each a little different from the next.</summary>
    static float Paper(int x, int y)
    {
        var weave = MathF.Sin((x * 1.9f) + (Noise(0, y / 3) * 4)) + MathF.Sin((y * 1.9f) + (Noise(x / 3, 0) * 4));
        return (weave * 0.25f) + (Noise(x, y) * 0.5f);
    }

    /// <summary>The same value between -1 and 1 for a place each time.</summary>
    static float Noise(int x, int y)
    {
        var hash = (uint)((x * 374761393) + (y * 668265263));
        hash = (hash ^ (hash >> 13)) * 1274126177;
        return ((hash ^ (hash >> 16)) & 0xffff) / 32767.5f - 1;
    }

    static float LightOf(Vector3 color) => Vector3.Dot(color, new Vector3(0.3f, 0.59f, 0.11f));

    static byte ToByte(float x) => (byte)Math.Clamp((x * 255) + 0.5f, 0, 255);
}
