using System.Numerics;

namespace Zelk.Engine;

/// <summary>Finds where a gamepad goes from a control that has no link that way.</summary>
public sealed partial class UiSystem
{
    /// <summary>What lies straight ahead comes before what is nearer but aside.</summary>
    const float AsideWeight = 2;

    Selectable? FindNearest(Selectable from, Vector2 way)
    {
        if (RectNode.Of(from.SceneObject) is not { } start)
            return null;
        // Sideways the eye follows the line, even into the next window.
        return (way.X != 0 ? FindNearest(from, start, way, straight: true) : null) ?? FindNearest(from, start, way, straight: false);
    }

    /// <summary>First among those that stand together with the control: its row, its list, its window.</summary>
    Selectable? FindNearest(Selectable from, RectNode start, Vector2 way, bool straight)
    {
        for (var group = from.SceneObject.Parent; group is not null; group = group.Parent)
            if (FindNearest(from, start, way, straight, group) is { } near)
                return near;
        return FindNearest(from, start, way, straight, null);
    }

    Selectable? FindNearest(Selectable from, RectNode start, Vector2 way, bool straight, SceneObject? group)
    {
        var here = Bounds(start);
        var list = from.SceneObject.GetInParents<Clip>();
        var (found, least) = (default(Selectable), float.MaxValue);
        foreach (var control in Selectables)
        {
            if (ReferenceEquals(control, from) || !control.Interactable || !control.IsWalkedTo || RectNode.Of(control.SceneObject) is not { } rect)
                continue;
            if (group is not null && !control.SceneObject.IsBelow(group))
                continue;
            var there = Bounds(rect);
            if (straight && MathF.Abs(there.Middle.Y - here.Middle.Y) > MathF.Max(there.Half.Y, here.Half.Y))
                continue;
            var cost = Cost(here, there, way);
            if (cost < least && IsInReach(control, there.Middle, list))
                (found, least) = (control, cost);
        }
        return found;
    }

    /// <summary>Endless for what does not lie that way.</summary>
    static float Cost((Vector2 Middle, Vector2 Half) from, (Vector2 Middle, Vector2 Half) to, Vector2 ahead)
    {
        var step = to.Middle - from.Middle;
        var aside = new Vector2(ahead.Y, ahead.X);
        var length = Vector2.Dot(step, ahead);
        // One that reaches back over half of this control stands beside it rather than before it.
        var gap = length - Size(from.Half, ahead) - Size(to.Half, ahead);
        if (length <= 0.5f || gap < -MathF.Min(Size(from.Half, ahead), Size(to.Half, ahead)))
            return float.MaxValue;
        var shift = MathF.Abs(Vector2.Dot(step, aside));
        var missed = MathF.Max(0, shift - Size(from.Half, aside) - Size(to.Half, aside));
        return MathF.Max(0, gap) + (AsideWeight * missed) + (0.05f * shift);
    }

    static float Size(Vector2 half, Vector2 way) => MathF.Abs(Vector2.Dot(half, way));

    /// <summary>Nothing lies over it. Rows of the same list count though they are scrolled away.</summary>
    bool IsInReach(Selectable control, Vector2 middle, Clip? list)
    {
        if (!IsOnShow(control.SceneObject))
            return false;
        if (list is not null && ReferenceEquals(control.SceneObject.GetInParents<Clip>(), list))
            return true;
        return Hit(middle) is { } hit && hit.IsBelow(control.SceneObject);
    }

    /// <summary>A canvas that is switched off keeps its objects active.</summary>
    static bool IsOnShow(SceneObject at) => Canvas.Of(at) is { Enabled: true, StandsInWorld: false } canvas && IsShown(canvas);

    static (Vector2 Middle, Vector2 Half) Bounds(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        var (low, high) = (new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
        return ((low + high) / 2, Vector2.Abs(high - low) / 2);
    }
}
