using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Canvases that stand in the scene.</summary>
public sealed partial class UiSystem
{
    /// <summary>A canvas further off the view's edge than a part of its size is not looked into.</summary>
    const float Margin = 1;

    readonly List<Standing> inView = [];
    bool standing;

    readonly record struct Standing(Canvas Canvas, float Distance);

    void DrawStanding(List<Canvas> roots, Func<Canvas, bool>? filter)
    {
        inView.Clear();
        Camera? camera = null;
        foreach (var root in roots)
        {
            if (!root.StandsInWorld || (filter is not null && !filter(root)))
                continue;
            if (camera is null && (camera = Camera.Main) is null)
                return;
            if (Layers.Has(camera.LayerMask, root.SceneObject.Layer) && TryFindDistance(root, camera, out var distance))
                Insert(new Standing(root, distance));
        }
        if (camera is null)
            return;
        var screen = camera.PixelSize;
        // From clip space to pixels, origin lower left.
        flat = camera.WorldToCamera * camera.Projection * new Matrix4x4(
            screen.X / 2, 0, 0, 0,
            0, screen.Y / 2, 0, 0,
            0, 0, 1, 0,
            screen.X / 2, screen.Y / 2, 0, 1);
        (standing, restScale) = (true, 1);
        foreach (var one in inView)
            Visit(one.Canvas.SceneObject, one.Canvas, AlphaAround(one.Canvas), Vector2.Zero);
        (flat, standing) = (null, false);
    }

    /// <summary>Of equal order, the nearest comes last.</summary>
    void Insert(Standing one)
    {
        var at = inView.Count;
        while (at > 0 && inView[at - 1].Canvas.Order == one.Canvas.Order && inView[at - 1].Distance < one.Distance)
            at--;
        inView.Insert(at, one);
    }

    static bool TryFindDistance(Canvas canvas, Camera camera, out float distance)
    {
        var place = camera.WorldToViewport(canvas.SceneObject.Position);
        distance = place.Z;
        if (distance < camera.Near || distance > camera.Far)
            return false;
        var size = canvas.Size.Length() * canvas.SceneObject.WorldScale.X * (1 + Margin);
        var seen = camera.HeightAt(distance);
        var (x, y) = (size / (seen * camera.Aspect), size / seen);
        return place.X > -x && place.X < 1 + x && place.Y > -y && place.Y < 1 + y;
    }

    /// <summary>What faces the camera is as far away at each corner, and then is drawn without the cost of perspective.</summary>
    static SKMatrix Straighten(SKMatrix matrix, Vector2 size)
    {
        if (matrix.Persp2 <= 0 || (MathF.Abs(matrix.Persp0) * size.X) + (MathF.Abs(matrix.Persp1) * size.Y) > 0.002f * matrix.Persp2)
            return matrix;
        var by = 1 / matrix.Persp2;
        return new SKMatrix(
            matrix.ScaleX * by, matrix.SkewX * by, matrix.TransX * by,
            matrix.SkewY * by, matrix.ScaleY * by, matrix.TransY * by,
            0, 0, 1);
    }

    /// <summary>An inner canvas with an order of its own still fades with the groups around it.</summary>
    static float AlphaAround(Canvas canvas)
    {
        var alpha = 1f;
        for (var at = canvas.SceneObject.Parent; at is not null; at = at.Parent)
            if (at.Get<UiGroup>() is { Enabled: true } group)
                alpha *= Maths.Clamp01(group.Alpha);
        return alpha;
    }
}
