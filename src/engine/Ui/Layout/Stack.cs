/*
 * Lays out children in a line, where Along is 0 for a row and 1 for a column. Measure adds sizes
 * up in that direction and takes the largest in the other. Arrange shares out the actual room
 * along the line, but places each child by itself across it.
 */
namespace Zelk.Engine;

public enum Align
{
    Start,
    Center,
    End,

    /// <summary>Across the row or column: as large as it is.</summary>
    Stretch,
}

/// <summary>Children one after another.</summary>
public abstract class Stack : LayoutGroup
{
    float spacing;
    Align align;
    Align across;

    /// <summary>
    /// Writes the field, not the property, whose setter needs Rect, and that is set only in
    /// Attached.
    /// </summary>
    private protected Stack(int along, Align across) => (Along, this.across) = (along, across);

    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Where the children gather when there is room left.</summary>
    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    public Align Across
    {
        get => across;
        set => Set(ref across, value);
    }

    int Along { get; }

    public override LayoutSize Measure(int axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        var items = Items();
        foreach (var item in items)
        {
            var size = item.Measure(axis);
            if (axis == Along)
                (min, preferred, flexible) = (min + size.Min, preferred + size.Preferred, flexible + size.Flexible);
            else
                (min, preferred, flexible) = (MathF.Max(min, size.Min), MathF.Max(preferred, size.Preferred), MathF.Max(flexible, size.Flexible));
        }
        var extra = PaddingSum(axis) + (axis == Along && items.Count > 1 ? spacing * (items.Count - 1) : 0);
        return new LayoutSize(min + extra, preferred + extra, flexible);
    }

    internal override void Arrange(int axis)
    {
        var items = Items();
        if (axis == Along)
            ArrangeAlong(items);
        else
            foreach (var item in items)
                PlaceAcross(item, axis);
    }

    void ArrangeAlong(List<RectNode> items)
    {
        // Measure refills the very list that items refers to, so it has to come before the loop; a
        // change during foreach would throw.
        var total = Measure(Along);
        var room = (Along == 0 ? Rect.Size.X : Rect.Size.Y) - total.Preferred;
        // Too little room is taken from what children prefer beyond their least sizes.
        var shrink = room < 0 && total.Preferred > total.Min ? MathF.Min(1, -room / (total.Preferred - total.Min)) : 0;
        var at = PaddingStart(Along);
        // Flexible children use up spare room themselves, so the alignment counts only without
        // them.
        if (room > 0 && total.Flexible == 0)
            at += align == Align.Center ? room / 2 : align == Align.End ? room : 0;
        foreach (var item in items)
        {
            var wish = item.Measure(Along);
            // Children that prefer 100 and 60, with least sizes 40 and 60, are 40 short in a room
            // of 120. Shrink is 40 / 60, so the first gets 60 and the second keeps 60.
            var size = wish.Preferred - ((wish.Preferred - wish.Min) * shrink);
            // Spare room of 90 with shares 1 and 2 adds 30 and 60.
            if (room > 0 && wish.Flexible > 0)
                size += room * wish.Flexible / total.Flexible;
            Place(item, Along, at, size);
            at += size + spacing;
        }
    }

    void PlaceAcross(RectNode item, int axis)
    {
        var room = InnerSize(axis);
        var wish = item.Measure(axis);
        var size = across == Align.Stretch || wish.Flexible > 0 ? room : wish.Preferred;
        // A child larger than the room makes this negative: centred it sticks out on both sides,
        // at the end only before the start.
        var free = across switch { Align.Center => (room - size) / 2, Align.End => room - size, _ => 0 };
        Place(item, axis, PaddingStart(axis) + free, size);
    }
}

/// <summary>From left to right, centred on one line.</summary>
public sealed class Row() : Stack(0, Align.Center);

/// <summary>From top to bottom, each as wide as the column.</summary>
public sealed class Column() : Stack(1, Align.Stretch);
