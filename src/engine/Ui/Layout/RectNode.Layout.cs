namespace Zelk.Engine;

public sealed partial class RectNode
{
    [NonSerialized]
    LayoutSize measuredWidth;
    [NonSerialized]
    LayoutSize measuredHeight;
    [NonSerialized]
    bool hasWidth;
    [NonSerialized]
    bool hasHeight;

    /// <summary>What the rectangle asks for: its contents' size, or its own where nothing inside has one.</summary>
    public LayoutSize Measure(int axis)
    {
        if (axis == 0 ? hasWidth : hasHeight)
            return axis == 0 ? measuredWidth : measuredHeight;
        var size = MeasureNow(axis);
        if (axis == 0)
            (measuredWidth, hasWidth) = (size, true);
        else
            (measuredHeight, hasHeight) = (size, true);
        return size;
    }

    /// <summary>Lays out this rectangle and all below it now, so that sizes and places can be read in this call.</summary>
    public void RebuildLayout()
    {
        ForgetMeasures();
        LayoutQueue.Arrange(this);
    }

    /// <summary>Something inside asks for another size: what depends on it is laid out before the next drawing.</summary>
    public void MarkLayout()
    {
        if (LayoutQueue.Arranging || !SceneObject.InScene)
            return;
        var top = this;
        for (var at = this; at is not null; at = at.Parent)
        {
            at.hasWidth = at.hasHeight = false;
            if (!at.Arranges())
            {
                if (!ReferenceEquals(at, this))
                    break;
                continue;
            }
            top = at;
        }
        if (top.Arranges())
            Ui.System.Layouts.Add(top);
    }

    /// <summary>The rectangle's own size changed: its children may need other places.</summary>
    void MarkArranged()
    {
        if (!LayoutQueue.Arranging)
        {
            MarkLayout();
            return;
        }
        // A new width during a layout makes texts wrap anew, so heights measured before are void.
        hasWidth = false;
        for (var at = this; at is not null && at.hasHeight; at = at.Parent)
            at.hasHeight = false;
    }

    bool Arranges()
    {
        foreach (var component in SceneObject.Components)
            if (component is LayoutGroup or ContentFit && component.Enabled)
                return true;
        return false;
    }

    void ForgetMeasures()
    {
        hasWidth = hasHeight = false;
        foreach (var child in SceneObject.Children)
            Of(child)?.ForgetMeasures();
    }

    LayoutSize MeasureNow(int axis)
    {
        var (found, size) = (false, default(LayoutSize));
        LayoutItem? item = null;
        foreach (var component in SceneObject.Components)
        {
            if (!component.Enabled)
                continue;
            if (component is LayoutItem own)
                item = own;
            if (component is not IMeasured measured)
                continue;
            var part = measured.Measure(axis);
            if (part.Preferred < 0)
                continue;
            size = new LayoutSize(MathF.Max(size.Min, part.Min), MathF.Max(size.Preferred, part.Preferred), MathF.Max(size.Flexible, part.Flexible));
            found = true;
        }
        if (!found && (item is null || !item.IsFlexible(axis)))
            size = LayoutSize.Fixed(axis == 0 ? Size.X : Size.Y);
        return item is null ? size : item.Apply(size, axis);
    }
}
