using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

public sealed partial class UiSystem
{
    /// <summary>Bytes that painted frames and icons may take: some ten screens, each of which should open at once the second time.</summary>
    public const long PictureRoom = 120_000_000;

    /// <summary>Pixels along what is painted larger than usual: a plate right before the camera took 65 MB, and hardly any of it was in view.</summary>
    const float WidestMagnified = 1024;

    readonly UiPainter painter = new();
    SKRect visible;
    float zoom;
    float screenHeight;

    /// <summary>Pixels a unit of what is not scaled within its canvas.</summary>
    float restScale = 1;

    /// <summary>Lays a canvas of the scene flat onto the picture; none for overlays, which are flat already.</summary>
    Matrix4x4? flat;

    /// <summary>
    /// Draws all canvases, or those that pass the filter, into a picture of the given size: first those that stand in
    /// the world, as the main camera sees them, then the overlays.
    /// </summary>
    public void Draw(SKCanvas canvas, int width, int height, Func<Canvas, bool>? filter = null)
    {
        Layouts.Run();
        if (filter is null)
            VideoScreen.Paint(canvas, width, height);
        var screen = App.Host.ScreenSize;
        Begin(canvas, width, height, screen.Y);
        zoom = screen.X > 0 ? width / screen.X : 1;
        var roots = Canvases();
        DrawStanding(roots, filter);
        foreach (var root in roots)
            if (!root.StandsInWorld && (filter is null || filter(root)))
            {
                restScale = root.Scale * zoom;
                Visit(root.SceneObject, root, AlphaAround(root), Vector2.Zero);
            }
        End(canvas);
        if (filter is null)
            App.Get<Cursor>().Paint(canvas, width);
    }

    /// <summary>Draws one canvas of the scene flat into a picture, for whoever shows it there.</summary>
    public void DrawWorldCanvas(SKCanvas canvas, Canvas root, int width, int height)
    {
        Layouts.Run();
        var size = root.Size;
        zoom = 1;
        if (size.X <= 0 || size.Y <= 0 || !Matrix4x4.Invert(root.SceneObject.World, out var inverse))
            return;
        var min = root.Rect.LocalMin;
        flat = inverse * Matrix4x4.CreateTranslation(-min.X, -min.Y, 0) * Matrix4x4.CreateScale(width / size.X, height / size.Y, 1);
        restScale = width / size.X;
        Begin(canvas, width, height, height);
        Visit(root.SceneObject, root, 1, Vector2.Zero);
        flat = null;
        End(canvas);
    }

    void Begin(SKCanvas canvas, int width, int height, float fromTop)
    {
        painter.Canvas = canvas;
        painter.Theme = Theme;
        visible = new SKRect(0, 0, width, height);
        screenHeight = fromTop;
        canvas.Save();
    }

    void End(SKCanvas canvas)
    {
        canvas.Restore();
        painter.EndFrame();
    }

    void Visit(SceneObject at, Canvas root, float alpha, Vector2 shift)
    {
        var rect = RectNode.Of(at);
        var clips = false;
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is Canvas inner && !ReferenceEquals(inner, root) && (!inner.Enabled || inner.IsApart))
                return;
            if (!component.Enabled)
                continue;
            if (component is UiGroup group)
                alpha *= Maths.Clamp01(group.Alpha);
            else if (component is Clip)
                clips = true;
            else if (component is Selectable { Sunk: > 0 } pressed)
                shift.Y += pressed.Sunk;
        }
        if (alpha < 0.002f)
            return;
        if (rect is not null)
            DrawGraphics(at, rect, alpha, shift);
        if (clips && rect is not null)
            VisitClipped(at, rect, root, alpha, shift);
        else
            VisitChildren(at, root, alpha, shift);
        if (rect is not null)
            DrawFocus(at, rect, alpha, shift);
    }

    void VisitChildren(SceneObject at, Canvas root, float alpha, Vector2 shift)
    {
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active)
                Visit(children[i], root, alpha, shift);
    }

    void VisitClipped(SceneObject at, RectNode rect, Canvas root, float alpha, Vector2 shift)
    {
        var size = rect.Size;
        var matrix = MatrixOf(rect, size, shift);
        var before = visible;
        var own = matrix.MapRect(new SKRect(0, 0, size.X, size.Y));
        if (!visible.IntersectsWith(own))
            return;
        painter.Canvas.Save();
        painter.Canvas.SetMatrix(matrix);
        painter.Canvas.ClipRect(new SKRect(0, 0, size.X, size.Y), SKClipOperation.Intersect, true);
        visible = SKRect.Intersect(visible, own);
        clipsAround++;
        VisitChildren(at, root, alpha, shift);
        clipsAround--;
        visible = before;
        painter.Canvas.Restore();
        DrawRingAtRim();
    }

    void DrawGraphics(SceneObject at, RectNode rect, float alpha, Vector2 shift)
    {
        var placed = false;
        var size = Vector2.Zero;
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { Enabled: true } graphic || graphic.Color.A * graphic.Tint.A <= 0)
                continue;
            if (!placed)
            {
                size = rect.Size;
                var matrix = MatrixOf(rect, size, shift);
                if (matrix.Persp2 <= 0)
                    return;
                painter.Scale = MathF.Min(ScaleOf(matrix), MathF.Max(restScale, WidestMagnified / MathF.Max(size.X, size.Y)));
                var spill = graphic.Spill;
                if (painter.Scale <= 0 || !visible.IntersectsWith(matrix.MapRect(new SKRect(-spill, -spill, size.X + spill, size.Y + spill))))
                    continue;
                painter.Canvas.SetMatrix(matrix);
                painter.Alpha = alpha;
                placed = true;
            }
            try
            {
                graphic.Draw(painter, size);
            }
            catch (Exception e)
            {
                // A graphic that cannot be drawn would fail in every frame.
                graphic.Enabled = false;
                Log.Exception(e, graphic);
            }
        }
    }

    /// <summary>
    /// Pixels a unit for what is painted once. What grows or shrinks goes in steps, so that a window that eases in,
    /// or a plate that the camera nears, is not painted anew in every frame.
    /// </summary>
    float ScaleOf(in SKMatrix matrix)
    {
        var scale = MathF.Sqrt((matrix.ScaleX * matrix.ScaleX) + (matrix.SkewY * matrix.SkewY)) / matrix.Persp2;
        var grown = scale / restScale;
        if (grown is <= 0 or (> 0.75f and < 1.001f))
            return grown <= 0 ? 0 : restScale;
        return restScale * MathF.Pow(2, MathF.Ceiling(MathF.Log2(grown) * 2) / 2);
    }

    /// <summary>From a rectangle's upper left corner, y down, to the picture's.</summary>
    SKMatrix MatrixOf(RectNode rect, Vector2 size, Vector2 shift)
    {
        var w = rect.SceneObject.World;
        if (flat is { } turn)
            w *= turn;
        var x = rect.Pivot.X * size.X;
        var y = (1 - rect.Pivot.Y) * size.Y;
        // The last row is 0, 0, 1 but for what a camera sees.
        var (p0, p1, p2) = (w.M14, -w.M24, w.M44 - (x * w.M14) + (y * w.M24));
        var matrix = new SKMatrix(
            w.M11 * zoom,
            -w.M21 * zoom,
            (w.M41 - (x * w.M11) + (y * w.M21)) * zoom,
            ((screenHeight * p0) - w.M12) * zoom,
            ((screenHeight * p1) + w.M22) * zoom,
            ((screenHeight * p2) - w.M42 + (x * w.M12) - (y * w.M22)) * zoom,
            p0,
            p1,
            p2);
        if (standing)
            return Straighten(matrix, size);
        matrix.TransY += shift.Y * matrix.ScaleY;
        if (matrix.SkewX == 0 && matrix.SkewY == 0)
        {
            // On whole pixels, lines and letters stay sharp.
            matrix.TransX = MathF.Round(matrix.TransX);
            matrix.TransY = MathF.Round(matrix.TransY);
        }
        return matrix;
    }
}
