namespace Zelk.Engine;

/// <summary>A text broken into lines for one width. Made once and kept until the text or the width changes.</summary>
sealed class TextLayout : IDisposable
{
    /// <summary>In place of a glyph for what shows nothing.</summary>
    public const ushort Blank = ushort.MaxValue;

    public required ushort[] Glyphs { get; init; }

    /// <summary>The left edge of each character within its line, and one more for the text's end.</summary>
    public required float[] Left { get; init; }

    /// <summary>Where each character stands in the source text, and one more for the text's end.</summary>
    public required int[] Source { get; init; }

    public required List<TextLine> Lines { get; init; }

    public float Width { get; set; }

    public float Height { get; set; }

    /// <summary>The left edge of the character at a place in the source text.</summary>
    public float LeftOf(int place)
    {
        var at = Array.BinarySearch(Source, place);
        return Left[Math.Clamp(at < 0 ? ~at : at, 0, Left.Length - 1)];
    }

    /// <summary>The character whose left edge is nearest to a point.</summary>
    public int Nearest(float x, float y)
    {
        var line = Lines[^1];
        foreach (var candidate in Lines)
            if (y < candidate.Top + candidate.Height)
            {
                line = candidate;
                break;
            }
        var best = line.First;
        var last = ReferenceEquals(line, Lines[^1]) ? Left.Length - 1 : line.End - 1;
        for (var i = line.First; i <= last; i++)
            if (MathF.Abs(Left[i] - x) < MathF.Abs(Left[best] - x))
                best = i;
        return best;
    }

    public void Dispose()
    {
        foreach (var line in Lines)
            foreach (var piece in line.Pieces)
                piece.Dispose();
    }
}
