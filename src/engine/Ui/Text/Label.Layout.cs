using System.Numerics;

namespace Zelk.Engine;

public sealed partial class Label
{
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
        if (!table && columns == 1 && (!wrap || whole.Width <= width + 0.01f))
            return whole;
        if (wrapped is not null && wrappedWidth == width)
            return wrapped;
        wrapped?.Dispose();
        wrappedWidth = width;
        wrapped = Lay(wrap ? width : float.PositiveInfinity);
        if (table)
            wrapped.Justify(width / columns);
        if (columns > 1)
            wrapped.Fold(columns, width);
        return wrapped;
    }

    TextLayout Natural() => natural ??= Lay(float.PositiveInfinity);

    TextLayout Lay(float width)
    {
        Ui.System.TextsLaid++;
        return Setter.Set(text, new TextStyle(fontSize, bold, italic, Spread: spread), font, rich, width, lineSpacing);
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
