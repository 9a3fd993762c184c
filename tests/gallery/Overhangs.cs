using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Watches a running scene for what hangs over the edge of its window, where no list scrolls it.</summary>
sealed class Overhangs : Watch
{
    /// <summary>Units. Lamps and marks may sit on an edge.</summary>
    const float Tolerance = 6;

    protected override void Look()
    {
        foreach (var frame in App.Current.Scene.FindAll<Frame>())
            if (frame.Style == "Panel")
                Compare(frame.Rect, frame.SceneObject);
    }

    void Compare(RectNode window, SceneObject under)
    {
        foreach (var child in under.Children)
        {
            if (!child.Active || child.Get<Clip>() != null || child.Get<Frame>() is { Style: "Panel" or "Tip" } || child.Get<Canvas>() != null)
                continue;
            // A portrait may look over the edge of its frame.
            if (child.Get<Graphic>() is { } graphic and not Picture { Cover: true } && Overhang(window, graphic.Rect) is > Tolerance and var over)
                Count($"{child.Name} hangs {over:0} units over the edge of {PathOf(window.SceneObject)}");
            Compare(window, child);
        }
    }

    static float Overhang(RectNode window, RectNode part)
    {
        var corners = new Vector3[4];
        part.GetCorners(corners);
        var most = 0f;
        foreach (var corner in corners)
        {
            var at = window.SceneObject.ToLocal(corner);
            var (low, high) = (window.LocalMin, window.LocalMax);
            most = Math.Max(most, Math.Max(Math.Max(low.X - at.X, at.X - high.X), Math.Max(low.Y - at.Y, at.Y - high.Y)));
        }
        return most;
    }

    static string PathOf(SceneObject shown) => shown.Parent is { } parent ? PathOf(parent) + "/" + shown.Name : shown.Name;
}
