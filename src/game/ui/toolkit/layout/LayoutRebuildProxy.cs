namespace Zelk;

/// <summary>Lays elements out anew, for callbacks of whatever changed their contents. For windows of add-ons.</summary>
public sealed class LayoutRebuildProxy : Component
{
    /// <summary>Too little to be seen, and yet a change, which makes the group run once more.</summary>
    const float Nudge = 0.0001f;

    RectNode[] _layouts = [];

    public void RebuildLayouts()
    {
        foreach (var layout in _layouts)
        {
            layout.RebuildLayout();
            if (layout.SceneObject.Get<Stack>().Exists(out var group))
                group.Spacing += Nudge;
        }
    }

    public void UpdateChildLayouts()
    {
        foreach (var rect in SceneObject.GetAllInChildren<RectNode>())
            rect.RebuildLayout();
    }
}
