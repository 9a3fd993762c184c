/*
 * Lets an object override what its contents ask for along each axis. RectNode gathers the sizes of
 * the enabled components and passes the result through Apply before keeping it. A setter that
 * changes something, enabling and disabling all mark the layout, since the measures kept before no
 * longer hold.
 */
namespace Zelk.Engine;

/// <summary>What an object asks of the row, column or grid around it; -1 leaves a value to its contents.</summary>
public sealed class LayoutItem : Component
{
    float minWidth = -1;
    float minHeight = -1;
    float width = -1;
    float height = -1;
    float flexWidth;
    float flexHeight;
    bool ignore;

    /// <summary>The layout passes over the object, which keeps its own place.</summary>
    public bool Ignore
    {
        get => ignore;
        set => Set(ref ignore, value);
    }

    public float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    public float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    public float Height
    {
        get => height;
        set => Set(ref height, value);
    }

    /// <summary>Its share of the room that is left over.</summary>
    public float FlexWidth
    {
        get => flexWidth;
        set => Set(ref flexWidth, value);
    }

    public float FlexHeight
    {
        get => flexHeight;
        set => Set(ref flexHeight, value);
    }

    /// <summary>
    /// An object with nothing to measure then starts from zero, not from the size an earlier layout
    /// gave it.
    /// </summary>
    internal bool IsFlexible(int axis) => (axis == 0 ? flexWidth : flexHeight) > 0;

    internal LayoutSize Apply(LayoutSize own, int axis)
    {
        var (least, wanted, flex) = axis == 0 ? (minWidth, width, flexWidth) : (minHeight, height, flexHeight);
        var preferred = wanted >= 0 ? wanted : own.Preferred;
        // A wanted size also serves as the least one where none is set, so a stack short of room
        // can't press a width of 80 below 80.
        var min = least >= 0 ? least : wanted >= 0 ? wanted : own.Min;
        // The least size wins over the wanted one: 100 against 80 gives 100 for both.
        return new LayoutSize(min, MathF.Max(min, preferred), MathF.Max(flex, own.Flexible));
    }

    protected internal override void Attached() => SceneObject.GetOrAdd<RectNode>();

    protected internal override void OnEnable() => RectNode.Of(SceneObject)?.MarkLayout();

    protected internal override void OnDisable() => RectNode.Of(SceneObject)?.MarkLayout();

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        RectNode.Of(SceneObject)?.MarkLayout();
    }
}
