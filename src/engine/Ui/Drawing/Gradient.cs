using System.Globalization;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// Colours that run into each other, written as one text: "#4a5040 #3c4234 12% #2a2f24". They run down,
/// unless the text begins with "across", "slant" or "glow" (from the middle outwards).
/// </summary>
public sealed class Gradient : ITextForm
{
    readonly List<SKColor> colors = [];
    readonly List<float> stops = [];
    string way = "down";

    internal static Gradient White { get; } = Of("#ffffff");

    public static Gradient Of(string text)
    {
        var made = new Gradient();
        made.ReadText(text);
        return made;
    }

    public void ReadText(string text)
    {
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word.EndsWith('%'))
                stops[^1] = float.Parse(word[..^1], CultureInfo.InvariantCulture) / 100;
            else if (!word.StartsWith('#'))
                way = word;
            else
            {
                colors.Add(Color.Hex(word).ToSkia());
                stops.Add(float.NaN);
            }
        }
        for (var i = 0; i < stops.Count; i++)
            if (float.IsNaN(stops[i]))
                stops[i] = stops.Count == 1 ? 0 : (float)i / (stops.Count - 1);
    }

    internal SKShader ToShader(float width, float height)
    {
        if (colors.Count < 2)
            return SKShader.CreateColor(colors.Count == 0 ? SKColors.Transparent : colors[0]);
        SKColor[] all = [.. colors];
        float[] at = [.. stops];
        return way switch
        {
            "across" => SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(width, 0), all, at, SKShaderTileMode.Clamp),
            "slant" => SKShader.CreateLinearGradient(new SKPoint(0, 0), Slant(width, height), all, at, SKShaderTileMode.Clamp),
            "glow" => SKShader.CreateRadialGradient(new SKPoint(0.5f, 0.55f), 0.65f, all, at, SKShaderTileMode.Clamp, SKMatrix.CreateScale(width, height)),
            _ => SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, height), all, at, SKShaderTileMode.Clamp),
        };
    }

    /// <summary>The end of a line that leans a little to the right, square to the colours' edges in a stretched box.</summary>
    static SKPoint Slant(float width, float height)
    {
        const float lean = 0.18f;
        // In a box stretched from a unit square the colours' edges lean with it.
        var (nx, ny) = (lean / width, 1 / height);
        var scale = ((lean * lean) + 1) / ((nx * nx) + (ny * ny));
        return new SKPoint(nx * scale, ny * scale);
    }
}
