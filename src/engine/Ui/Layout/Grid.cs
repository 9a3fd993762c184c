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
        var across = Across();
        var (size, step) = axis == 0 ? (cell.X, cell.X + spacing.X) : (cell.Y, cell.Y + spacing.Y);
        for (var i = 0; i < items.Count; i++)
            Place(items[i], axis, PaddingStart(axis) + (step * (axis == 0 ? i % across : i / across)), size);
    }

    int Across() => columns > 0 ? columns : Math.Max(1, (int)((InnerSize(0) + spacing.X + 0.01f) / (cell.X + spacing.X)));

    float Span(int count, int axis)
    {
        var (size, gap) = axis == 0 ? (cell.X, spacing.X) : (cell.Y, spacing.Y);
        return count == 0 ? 0 : (count * (size + gap)) - gap;
    }
}
