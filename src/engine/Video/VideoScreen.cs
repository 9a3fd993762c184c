/*
 * Goes through the enabled players at each Paint and draws those that have a picture, scaled to
 * fit and centred.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Paints running videos below the interface, as large as the screen allows.</summary>
static class VideoScreen
{
    public static List<VideoPlayer> Playing { get; } = [];

    public static void Paint(SKCanvas canvas, int width, int height)
    {
        foreach (var player in Playing)
        {
            if (player.Picture is not { Size: var size } picture)
                continue;
            // The smaller ratio keeps the whole picture visible: 1920x1080 on 1280x1024 takes
            // 0.667, not 0.948, which gives 1280x720 with bars of 152 above and below.
            var scale = Math.Min((float)width / size.Width, (float)height / size.Height);
            var (w, h) = (size.Width * scale, size.Height * scale);
            // This also wipes what an earlier player drew, so the last one with a picture is seen.
            canvas.Clear(SKColors.Black);
            picture.Draw(canvas, SKRect.Create((width - w) / 2, (height - h) / 2, w, h));
        }
    }
}
