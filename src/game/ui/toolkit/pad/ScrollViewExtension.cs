/*
 * Tells whether a rectangle of a list is in view, and moves the list's content to bring it there.
 * The moving methods compare the spans of the view port and the rectangle, as GetCorners gives
 * them, and add the difference to the content's anchored position. A list without content is left
 * alone.
 */
using System.Numerics;

namespace Zelk;

static class ScrollViewExtension
{
    /// <summary>Whether a rectangle of the list is seen from edge to edge.</summary>
    public static bool Shows(this ScrollView list, RectNode rect)
    {
        var (view, seen) = (Span(PortOf(list)), Span(rect));
        return seen.Low >= view.Low && seen.High <= view.High;
    }

    /// <summary>As far as the list goes.</summary>
    public static void BringToTop(this ScrollView list, RectNode rect)
    {
        if (list.Content == null)
            return;
        // The floor of 0.01 keeps content that is scaled to nothing from causing a division by
        // zero.
        var scale = MathF.Max(list.Content.SceneObject.WorldScale.Y, 0.01f);
        // With the view's top at 500, the row's at 380 and a scale of 2, the content rises by 60.
        list.Content.AnchoredPosition += new Vector2(0, (Span(PortOf(list)).High - Span(rect).High) / scale);
        list.VerticalPosition = Maths.Clamp01(list.VerticalPosition);
    }

    /// <summary>No further than it takes to see the rectangle whole.</summary>
    public static void BringIntoView(this ScrollView list, RectNode rect)
    {
        if (list.Content == null)
            return;
        var (view, seen) = (Span(PortOf(list)), Span(rect));
        // In a view from 100 to 500, a row at 60 to 90 gives 40, one at 480 to 530 gives -30, one
        // inside gives 0. If both ends stick out, the low ones are aligned.
        var up = seen.Low < view.Low ? view.Low - seen.Low : MathF.Min(view.High - seen.High, 0);
        list.Content.AnchoredPosition += new Vector2(0, up / MathF.Max(list.Content.SceneObject.WorldScale.Y, 0.01f));
    }

    /// <summary>Sideways, no further than it takes to see the rectangle whole.</summary>
    public static void BringAcross(this ScrollView list, RectNode rect)
    {
        if (list.Content == null)
            return;
        var (view, seen) = (SpanAcross(PortOf(list)), SpanAcross(rect));
        var right = seen.Low < view.Low ? view.Low - seen.Low : MathF.Min(view.High - seen.High, 0);
        list.Content.AnchoredPosition += new Vector2(right / MathF.Max(list.Content.SceneObject.WorldScale.X, 0.01f), 0);
    }

    static RectNode PortOf(ScrollView list) => list.ViewPort.Exists(out var port) ? port : list.SceneObject.Get<RectNode>()!;

    static (float Low, float High) Span(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        return (corners[0].Y, corners[1].Y);
    }

    static (float Low, float High) SpanAcross(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        // Corners 0 and 1 share the left side, so the right one comes from corner 2.
        return (corners[0].X, corners[2].X);
    }
}
