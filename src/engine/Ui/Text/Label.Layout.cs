using System.Numerics;

namespace Zelk.Engine;

public sealed partial class Label
{
    /// <summary>Smaller letters could not be read.</summary>
    const float SmallestShare = 0.6f;

    [NonSerialized]
    TextLayout? natural;
    [NonSerialized]
    TextLayout? wrapped;
    [NonSerialized]
    float wrappedWidth;

    /// <summary>
    /// Divides the text into pages that each fit a box, as first and last place in <see cref="Text"/>.
    /// Tags stay whole; one that is still open on a page must be opened again by whoever shows the next.
    /// </summary>
    public List<(int First, int Last)> Pages(Vector2 box)
    {
        using var all = Lay(box.X);
        var pages = new List<(int, int)>();
        for (var line = 0; line < all.Lines.Count;)
        {
            var top = all.Lines[line].Top;
            var next = line + 1;
            while (next < all.Lines.Count && all.Lines[next].Top + all.Lines[next].Height - top <= box.Y + 0.01f)
                next++;
            var start = pages.Count == 0 ? 0 : pages[^1].Item2 + 1;
            // A page runs up to the next one's first tag, so that no tag is cut or lost.
            var end = next < all.Lines.Count ? TagsBefore(all.Source[all.Lines[next].First], start) : text.Length;
            if (end > start)
                pages.Add((start, end - 1));
            line = next;
        }
        return pages;
    }

    internal TextLayout Current(float width)
    {
        var whole = Natural();
        if (!table && columns == 1 && ((!wrap && !shrinks) || whole.Width <= width + 0.01f))
            return whole;
        if (wrapped is not null && wrappedWidth == width)
            return wrapped;
        wrapped?.Dispose();
        wrappedWidth = width;
        wrapped = Lay(wrap ? width : float.PositiveInfinity, shrinks ? ShareFor(width) : 1);
        if (table)
            wrapped.Justify(width / columns);
        if (columns > 1)
            wrapped.Fold(columns, width);
        return wrapped;
    }

    TextLayout Natural() => natural ??= Lay(float.PositiveInfinity);

    TextLayout Lay(float width, float share = 1) => Lay(text, width, share);

    TextLayout Lay(string words, float width, float share)
    {
        Ui.System.TextsLaid++;
        return Setter.Set(words, new TextStyle(fontSize * share, bold, italic, Spread: spread), font, rich, width, lineSpacing);
    }

    /// <summary>How much smaller the letters must be, lest a line breaks within a word.</summary>
    float ShareFor(float width)
    {
        using var words = Lay(wrap ? text.Replace(' ', '\n') : text, float.PositiveInfinity, 1);
        // A hair less, for what rounding adds.
        return words.Width <= width ? 1 : MathF.Max((width - 0.5f) / words.Width, SmallestShare);
    }

    /// <summary>Opening tags right before a place belong to what follows them.</summary>
    int TagsBefore(int place, int start)
    {
        while (rich && place > start && text[place - 1] == '>')
        {
            var open = text.LastIndexOf('<', place - 1);
            if (open < start || open + 1 >= text.Length || text[open + 1] == '/')
                break;
            place = open;
        }
        return place;
    }

    void Forget()
    {
        natural?.Dispose();
        wrapped?.Dispose();
        (natural, wrapped) = (null, null);
    }
}
