namespace Zelk;

/// <summary>Scrolls a list to the control that a gamepad has gone to.</summary>
public sealed class ScrollBarSelection : Component
{
    /// <summary>Off brings each control to the top of the list, also those in view.</summary>
    bool checkBounds = true;

    [NonSerialized]
    SceneObject? selected;

    [NonSerialized]
    ScrollView? scroll;

    protected override void OnStart() => scroll = Get<ScrollView>();

    protected override void OnStep()
    {
        if (scroll == null || ReferenceEquals(Ui.Selected, selected))
            return;
        selected = Ui.Selected;
        if (selected == null || !IsOwn(selected))
            return;
        var rect = selected.Get<RectNode>()!;
        if (!checkBounds || !scroll.Shows(rect))
            scroll.BringToTop(rect);
        if (scroll.Horizontal)
            scroll.BringAcross(rect);
    }

    /// <summary>A list within this one sees to its own controls.</summary>
    bool IsOwn(SceneObject control)
    {
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above.Get<ScrollBarSelection>().Exists(out var nearest))
                return nearest == this;
        return false;
    }
}
