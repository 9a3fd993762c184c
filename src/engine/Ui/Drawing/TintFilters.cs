using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Filters that multiply an image by a colour or fill its shape with one, kept since fades ask for the same few again and again.</summary>
static class TintFilters
{
    const int Most = 512;

    static readonly Dictionary<int, SKColorFilter> Known = [];

    public static SKColorFilter Get(Color color, bool silhouette)
    {
        var tint = color.WithAlpha(1).ToSkia();
        var key = (tint.Red << 16) | (tint.Green << 8) | tint.Blue | (silhouette ? 1 << 24 : 0);
        if (Known.TryGetValue(key, out var filter))
            return filter;
        if (Known.Count >= Most)
        {
            foreach (var old in Known.Values)
                old.Dispose();
            Known.Clear();
        }
        return Known[key] = SKColorFilter.CreateBlendMode(tint, silhouette ? SKBlendMode.SrcIn : SKBlendMode.Modulate);
    }
}
