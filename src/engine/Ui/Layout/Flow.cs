using System.Numerics;

namespace Zelk.Engine;

/// <summary>Children one after another like words, in as many lines as it takes. One that stretches has a line to itself.</summary>
public sealed class Flow : LayoutGroup
{
    Vector2 spacing;

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    public override LayoutSize Measure(int axis)
    {
        if (axis == 1)
            return LayoutSize.Fixed(PaddingSum(1) + Walk(-1));
        var (least, all) = (0f, 0f);
        foreach (var item in Items())
        {
            var size = item.Measure(0);
            (least, all) = (MathF.Max(least, size.Min), all + size.Preferred + (all > 0 ? spacing.X : 0));
        }
        return new LayoutSize(least + PaddingSum(0), all + PaddingSum(0));
    }

    internal override void Arrange(int axis) => Walk(axis);

    /// <summary>Places the children along an axis, if any, and gives the height of all lines.</summary>
    float Walk(int axis)
    {
        var (x, y, line, room) = (0f, 0f, 0f, InnerSize(0));
        foreach (var item in Items())
        {
            var wish = item.Measure(0);
            var width = wish.Flexible > 0 ? room : wish.Preferred;
            if (x > 0 && x + width > room + 0.01f)
                (x, y, line) = (0, y + line + spacing.Y, 0);
            // Heights are known only once all widths are set.
            var height = axis == 0 ? 0 : item.Measure(1).Preferred;
            if (axis >= 0)
                Place(item, axis, PaddingStart(axis) + (axis == 0 ? x : y), axis == 0 ? width : height);
            line = MathF.Max(line, height);
            x += width + spacing.X;
        }
        return y + line;
    }
}
