/*
 * Draws a ring piece through the painter's cache and tests the pointer against the same angles and
 * radii. Show only stores the state, at once and without a fade. The next Draw picks the look for
 * it, and PaintOnce reads it again through Look.
 */
using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// One entry of a ring menu: a piece of a ring around the middle of its rectangle. Degrees grow clockwise from the right.
/// </summary>
public sealed class RingPart : Graphic, IStateLook, IPaintOnce
{
    FrameState state;

    public float From { get; set; }

    public float To { get; set; } = 90;

    /// <summary>The hole's radius as a part of the ring's.</summary>
    public float Inner { get; set; } = 0.62f;

    public void Show(FrameState to, float seconds) => state = to;

    /// <summary>
    /// The angles and the hole go into the variant, since a picture kept for others would not fit.
    /// </summary>
    protected internal override void Draw(UiPainter painter, Vector2 size) =>
        painter.Cached(Look(), HashCode.Combine(From, To, Inner), size, FramePainter.Margin, this, Color * Tint);

    protected internal override bool IsHit(Vector2 screen)
    {
        if (!Rect.TryGetLocalPoint(screen, out var point))
            return false;
        point -= (Rect.LocalMin + Rect.LocalMax) / 2;
        var part = point.Length() / MathF.Max(1, Rect.Size.X / 2);
        // Local Y grows upwards, so it is negated to count clockwise.
        var degrees = MathF.Atan2(-point.Y, point.X) * 180 / MathF.PI;
        // Repeat carries the piece across 360: with From 300 and To 390, a point at 10 degrees
        // gives 70, within 90.
        return part >= Inner && part <= 1 && Maths.Repeat(degrees - From, 360) <= To - From;
    }

    void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
    {
        var look = Look();
        var (middle, radius) = (size.X / 2, size.X / 2);
        using var shape = new SKPathBuilder();
        shape.ArcTo(SKRect.Create(0, 0, size.X, size.X), From, To - From, true);
        var hole = radius * Inner;
        // Runs back along the hole, joined to the outer arc by a straight side; Close adds the
        // other side.
        shape.ArcTo(SKRect.Create(middle - hole, middle - hole, hole * 2, hole * 2), To, From - To, false);
        shape.Close();
        using var path = shape.Detach();
        SoftEdge.Paint(canvas, path, SKColors.Black.WithAlpha(115), 3.2f, 5);
        using var paint = new SKPaint { IsAntialias = true };
        using var fill = look.Fill.ToShader(size.X, size.Y);
        paint.Shader = fill;
        // Under a shader only the paint's alpha counts, so black doesn't darken the fill.
        paint.Color = SKColors.Black.WithAlpha((byte)(255 * look.Opacity));
        canvas.DrawPath(path, paint);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = look.EdgeWidth;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = look.Edge.ToSkia();
        canvas.DrawPath(path, paint);
    }

    StateLook Look() => Ui.Theme.Frame("Ring")[state];
}
