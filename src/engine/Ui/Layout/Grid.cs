using System.Numerics;

namespace Zelk.Engine;

/// <summary>Cells of one size, line after line from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    Vector2 cell = new(72);
    Vector2 spacing;
    int columns;

    public Vector2 Cell
    {
        get => cell;
        set => Set(ref cell, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>0 for as many as fit the width.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    /// <summary>How many places have something in them.</summary>
    internal int Taken => Items().Count;

    public override LayoutSize Measure(int axis)
    {
        var count = Items().Count;
        if (axis == 0)
        {
            var across = columns > 0 ? columns : Math.Max(1, count);
            var wanted = PaddingSum(0) + Span(across, 0);
            return new LayoutSize(columns > 0 ? wanted : PaddingSum(0) + cell.X, wanted);
        }
        var lines = count == 0 ? 0 : ((count - 1) / Across()) + 1;
        return LayoutSize.Fixed(PaddingSum(1) + Span(lines, 1));
    }

    internal override void Arrange(int axis)
    {
        var items = Items();
        for (var i = 0; i < items.Count; i++)
        {
            var corner = CornerOf(i);
            Place(items[i], axis, axis == 0 ? corner.X : corner.Y, axis == 0 ? cell.X : cell.Y);
        }
    }

    /// <summary>From the upper left corner of the grid to that of a place, y down.</summary>
    internal Vector2 CornerOf(int place)
    {
        var across = Across();
        return new Vector2(PaddingStart(0), PaddingStart(1)) + ((cell + spacing) * new Vector2(place % across, place / across));
    }

    int Across() => columns > 0 ? columns : Math.Max(1, (int)((InnerSize(0) + spacing.X + 0.01f) / (cell.X + spacing.X)));

    float Span(int count, int axis)
    {
        var (size, gap) = axis == 0 ? (cell.X, spacing.X) : (cell.Y, spacing.Y);
        return count == 0 ? 0 : (count * (size + gap)) - gap;
    }
}
