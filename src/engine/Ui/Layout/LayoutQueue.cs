/*
 * Collects rectangles that need a layout and arranges each with all below it in Run.
 * RectNode.MarkLayout adds them after dropping their measures, while RebuildLayout goes straight
 * to Arrange.
 */
namespace Zelk.Engine;

/// <summary>Rectangles whose contents changed. Nothing else is ever measured or laid out again.</summary>
sealed class LayoutQueue
{
    readonly List<RectNode> waiting = [];
    readonly HashSet<RectNode> known = [];

    /// <summary>Sizes set by a layout must not ask for the next one.</summary>
    public static bool Arranging { get; private set; }

    public int Runs { get; private set; }

    public void Add(RectNode rect)
    {
        if (known.Add(rect))
            waiting.Add(rect);
    }

    public void Run()
    {
        if (waiting.Count == 0)
            return;
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].IsActive)
            {
                Arrange(waiting[i]);
                Runs++;
            }
        waiting.Clear();
        known.Clear();
    }

    public static void Arrange(RectNode rect)
    {
        // Put back rather than cleared, so that a rebuild started within a layout leaves the outer
        // one marked as running.
        var outer = Arranging;
        Arranging = true;
        try
        {
            // The whole tree gets its widths before any height, because wrapped texts measure
            // their height at the width they have by then.
            Arrange(rect, 0);
            Arrange(rect, 1);
        }
        finally
        {
            Arranging = outer;
        }
    }

    static void Arrange(RectNode rect, int axis)
    {
        // The order matters: groups place children by the rectangle's own size, and children
        // arrange theirs by the size the group gave them.
        foreach (var component in rect.SceneObject.Components)
            if (component is ContentFit { Enabled: true } fit && fit.Fits(axis))
                rect.SetSize(axis, rect.Measure(axis).Preferred);
        foreach (var component in rect.SceneObject.Components)
            if (component is LayoutGroup { Enabled: true } group)
                group.Arrange(axis);
        foreach (var child in rect.SceneObject.Children)
            if (child.Active && RectNode.Of(child) is { } inner)
                Arrange(inner, axis);
    }
}
