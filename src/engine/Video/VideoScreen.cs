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
            if (player.Picture is not { Image: var image })
                continue;
            var scale = Math.Min((float)width / image.Width, (float)height / image.Height);
            var (w, h) = (image.Width * scale, image.Height * scale);
            canvas.Clear(SKColors.Black);
            canvas.DrawImage(image, SKRect.Create((width - w) / 2, (height - h) / 2, w, h), new SKSamplingOptions(SKFilterMode.Linear));
        }
    }
}
