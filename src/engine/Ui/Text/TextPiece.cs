using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Characters of one look in a row. Their glyphs are only gathered when somebody looks: of a long log few lines are in view.</summary>
sealed class TextPiece(int first, int end, SKFont font, Color? color) : IDisposable
{
    SKTextBlob? blob;
    bool made;

    public Color? Color => color;

    public int First => first;

    public SKTextBlob? Glyphs(TextLayout layout)
    {
        if (made)
            return blob;
        made = true;
        Span<ushort> glyphs = end - first <= 256 ? stackalloc ushort[end - first] : new ushort[end - first];
        Span<float> places = end - first <= 256 ? stackalloc float[end - first] : new float[end - first];
        var count = 0;
        for (var i = first; i < end; i++)
            if (layout.Glyphs[i] != TextLayout.Blank)
                (glyphs[count], places[count++]) = (layout.Glyphs[i], layout.Left[i] - layout.Left[first]);
        if (count == 0)
            return null;
        using var builder = new SKTextBlobBuilder();
        builder.AddHorizontalRun(glyphs[..count], font, places[..count], 0);
        return blob = builder.Build();
    }

    public void Dispose() => blob?.Dispose();
}
