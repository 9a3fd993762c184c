using System.Numerics;

namespace Zelk.Engine;

/// <summary>Places the rectangles of its object's children.</summary>
public abstract class LayoutGroup : Component, IMeasured
{
    readonly List<RectNode> items = [];
    Vector4 padding;

    /// <summary>Left, top, right and bottom.</summary>
    public Vector4 Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    [field: NonSerialized]
    public RectNode Rect { get; private set; } = null!;

    public abstract LayoutSize Measure(int axis);

    /// <summary>Sets sizes and places along one axis; the width comes first, since it decides how texts wrap.</summary>
    internal abstract void Arrange(int axis);

    protected internal override void Attached()
    {
        Rect = SceneObject.GetOrAdd<RectNode>();
        SceneObject.ChildrenChanged += Rect.MarkLayout;
    }

    protected internal override void OnEnable() => Rect.MarkLayout();

    protected internal override void OnDestroy() => SceneObject.ChildrenChanged -= Rect.MarkLayout;

    /// <summary>The children that take part, in order. Valid until the next call on this group.</summary>
    protected List<RectNode> Items()
    {
        items.Clear();
        foreach (var child in SceneObject.Children)
            if (child.Active && RectNode.Of(child) is { } rect && child.Get<LayoutItem>() is not { Enabled: true, Ignore: true })
                items.Add(rect);
        return items;
    }

    protected float PaddingStart(int axis) => axis == 0 ? padding.X : padding.Y;

    protected float PaddingSum(int axis) => axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;

    protected float InnerSize(int axis) => (axis == 0 ? Rect.Size.X : Rect.Size.Y) - PaddingSum(axis);

    /// <summary>Places a child from the left or the top edge.</summary>
    protected static void Place(RectNode item, int axis, float start, float size)
    {
        var (min, max, pivot, position) = (item.AnchorMin, item.AnchorMax, item.Pivot, item.AnchoredPosition);
        if (axis == 0)
        {
            item.AnchorMin = min with { X = 0 };
            item.AnchorMax = max with { X = 0 };
            item.SizeDelta = item.SizeDelta with { X = size };
            item.AnchoredPosition = position with { X = start + (size * pivot.X) };
        }
        else
        {
            item.AnchorMin = min with { Y = 1 };
            item.AnchorMax = max with { Y = 1 };
            item.SizeDelta = item.SizeDelta with { Y = size };
            item.AnchoredPosition = position with { Y = -start - (size * (1 - pivot.Y)) };
        }
    }

    protected void Set<T>(ref T field, T value) where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Rect.MarkLayout();
    }
}
