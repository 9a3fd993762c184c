using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// One cut of a typeface with its glyphs and their widths as parts of the text size. Widths don't depend on
/// the size or the screen, so texts measure the same with and without a window.
/// </summary>
sealed class FontFace
{
    const float Unit = 1024;

    readonly Glyph[] near = new Glyph[Kerning.End];
    readonly Dictionary<int, Glyph> far = [];
    readonly Dictionary<float, SKFont> bySize = [];
    readonly SKFont measure;
    Kerning? kerning;
    readonly bool leans;

    public FontFace(SKTypeface typeface, bool leans)
    {
        Typeface = typeface;
        this.leans = leans;
        measure = Make(Unit);
        var metrics = measure.Metrics;
        Ascent = -metrics.Ascent / Unit;
        Descent = metrics.Descent / Unit;
    }

    public SKTypeface Typeface { get; }

    public float Ascent { get; }

    public float Descent { get; }

    public bool Has(int character) => measure.GetGlyph(character) != 0;

    public Glyph Find(int character)
    {
        if (character < near.Length)
            return near[character].Id != 0 ? near[character] : near[character] = Measure(character);
        if (!far.TryGetValue(character, out var glyph))
            far[character] = glyph = Measure(character);
        return glyph;
    }

    Glyph Measure(int character)
    {
        var id = measure.GetGlyph(character);
        Span<ushort> ids = [id];
        Span<float> widths = stackalloc float[1];
        measure.GetGlyphWidths(ids, widths, []);
        return new Glyph(id, widths[0] / Unit);
    }

    /// <summary>How much closer (or further, if positive) two characters stand than their widths say.</summary>
    public float Between(int first, int second) =>
        first >= Kerning.End || second >= Kerning.End || first <= ' ' || second <= ' ' ? 0 : (kerning ??= new Kerning(this)).Between(first, second);

    public SKFont At(float size)
    {
        if (!bySize.TryGetValue(size, out var font))
            bySize[size] = font = Make(size);
        return font;
    }

    SKFont Make(float size) => new(Typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
        SkewX = leans ? -0.2f : 0,
    };

    public readonly record struct Glyph(ushort Id, float Width);
}
