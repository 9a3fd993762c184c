namespace Zelk.Engine;

/// <summary>Moves the lines of a text that was just laid out into the shape of a table.</summary>
static class TextTable
{
    /// <summary>Puts what follows a tab at the right edge.</summary>
    public static void Justify(this TextLayout layout, float width)
    {
        foreach (var line in layout.Lines)
        {
            if (line.AfterTab < 0 || line.Width >= width)
                continue;
            Shift(layout, line.AfterTab, line.End, width - line.Width);
            line.Width = width;
        }
        layout.Width = MathF.Max(layout.Width, width);
    }

    public static void Fold(this TextLayout layout, int columns, float width)
    {
        var lines = layout.Lines;
        // A break at the end makes an empty line, which needs no room.
        var count = lines[^1].First == lines[^1].End ? lines.Count - 1 : lines.Count;
        var rows = (count + columns - 1) / columns;
        for (var i = rows; i < count; i++)
        {
            var (line, place) = (lines[i], lines[i % rows]);
            var right = width / columns * (i / rows);
            Shift(layout, line.First, line.End, right);
            line.Width += right;
            line.Baseline += place.Top - line.Top;
            line.Top = place.Top;
        }
        layout.Height = rows == 0 ? 0 : lines[rows - 1].Top + lines[rows - 1].Height;
        layout.Width = width;
    }

    static void Shift(TextLayout layout, int first, int end, float by)
    {
        for (var i = first; i < end; i++)
            layout.Left[i] += by;
    }
}
