/*
 * Draws the ring around the selected control as part of the walk that Visit makes. DrawFocus runs
 * after the control's children, so the ring lies over them. Within a clip the ring may be put off
 * in ringAtRim, and DrawRingAtRim draws it after VisitClipped has undone the outermost clip.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>A ring around the control that a gamepad is at: tabs and switches that are on look selected too.</summary>
public sealed partial class UiSystem
{
    readonly FocusRing ring = new();

    /// <summary>A control in a list has its ring drawn once the list no longer cuts it off.</summary>
    (SceneObject At, Vector2 Size, SKMatrix Matrix, float Alpha)? ringAtRim;

    /// <summary>
    /// How many clips the walk is inside; VisitClipped raises and lowers it in pairs.
    /// </summary>
    int clipsAround;

    void DrawFocus(SceneObject at, RectNode rect, float alpha, Vector2 shift)
    {
        if (!ShowsSelection || !ReferenceEquals(at, Selected) || at.Get<Selectable>() is not { ShowsFocus: true })
            return;
        var size = rect.Size;
        var matrix = MatrixOf(rect, size, shift);
        // A control in full view, give or take a unit at each side, waits, as the clip would cut
        // the ring outside its edge. One partly cut off is drawn now, so that its ring is cut with
        // it.
        if (clipsAround > 0 && visible.Contains(matrix.MapRect(new SKRect(1, 1, size.X - 1, size.Y - 1))))
            ringAtRim = (at, size, matrix, alpha);
        else
            DrawRing(at, size, matrix, alpha);
    }

    void DrawRingAtRim()
    {
        if (clipsAround > 0 || ringAtRim is not { } ring)
            return;
        ringAtRim = null;
        DrawRing(ring.At, ring.Size, ring.Matrix, ring.Alpha);
    }

    void DrawRing(SceneObject at, Vector2 size, in SKMatrix matrix, float alpha)
    {
        painter.Scale = ScaleOf(matrix);
        if (painter.Scale <= 0)
            return;
        painter.Canvas.SetMatrix(matrix);
        painter.Alpha = alpha;
        // A negative Cut on the frame takes the theme's. It is set before the call to Cached
        // because PaintOnce reads it.
        ring.Cut = at.Get<Frame>() is { } frame ? frame.Cut >= 0 ? frame.Cut : Theme.Frame(frame.Style).Cut : 6;
        painter.Cached(ring, (int)(ring.Cut * 16), size, FramePainter.Margin, ring, Theme.Text);
    }

    sealed class FocusRing : IPaintOnce
    {
        const float Gap = 4;

        public float Cut { get; set; }

        public void PaintOnce(SKCanvas canvas, Vector2 size)
        {
            using var outline = Outline.Make(size.X, size.Y, Cut + (Gap / 2), 4, -Gap);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, Color = SKColors.Black.WithAlpha(110) };
            // The white line, 2 wide, covers the middle of this one and leaves 1.5 dark on either
            // side.
            canvas.DrawPath(outline, paint);
            (paint.StrokeWidth, paint.Color) = (2, SKColors.White);
            canvas.DrawPath(outline, paint);
        }
    }
}
