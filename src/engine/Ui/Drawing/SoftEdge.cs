/*
 * Draws the blurred shape of a frame, moved down by a given distance. Small frames are blurred
 * whole; for larger ones a small square frame with the same corners is blurred off screen and
 * stretched as a nine-patch. Both ways end in the Paint that takes an outline.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Shadows and glows of frames. Blurring a whole window takes long, so only its corners are blurred and the rest is stretched.</summary>
static class SoftEdge
{
    public static void Paint(SKCanvas canvas, float width, float height, float cut, float round, SKColor color, float blur, float down)
    {
        // Where a blur of this strength has died away.
        var reach = MathF.Ceiling(blur * 3);
        // Leaves the middle clear of the corners' blur. Cut 14 and blur 7 give 2 * (14 + 21) + 4 =
        // 74, so frames up to 111 either way are blurred whole.
        var small = (2 * (MathF.Max(cut, round) + reach)) + 4;
        if (width <= small * 1.5f || height <= small * 1.5f)
        {
            using var whole = Outline.Make(width, height, cut, round);
            Paint(canvas, whole, color, blur, down);
            return;
        }
        // Only ScaleX is read, so the canvas must be scaled evenly and not turned.
        var scale = canvas.TotalMatrix.ScaleX;
        var pixels = (int)MathF.Ceiling((small + (2 * reach)) * scale);
        using var surface = SKSurface.Create(new SKImageInfo(pixels, pixels));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(reach, reach);
        // Not moved down here, because the nine-patch is.
        using (var outline = Outline.Make((pixels / scale) - (2 * reach), (pixels / scale) - (2 * reach), cut, round))
            Paint(surface.Canvas, outline, color, blur, 0);
        using var corners = surface.Snapshot();
        var middle = pixels / 2;
        canvas.Save();
        canvas.Translate(-reach, down - reach);
        // One pixel of the picture now covers one of the canvas, so the corners stay sharp and
        // unstretched.
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(
            corners,
            new SKRectI(middle, middle, middle + 1, middle + 1),
            SKRect.Create((width + (2 * reach)) * scale, (height + (2 * reach)) * scale),
            SKFilterMode.Linear);
        canvas.Restore();
    }

    public static void Paint(SKCanvas canvas, SKPath outline, SKColor color, float blur, float down)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = filter, Color = color };
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(outline, paint);
        canvas.Restore();
    }
}
