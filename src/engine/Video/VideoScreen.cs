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
            if (player.Picture is not { } picture)
                continue;
            var scale = Math.Min((float)width / picture.Width, (float)height / picture.Height);
            var (w, h) = (picture.Width * scale, picture.Height * scale);
            canvas.Clear(SKColors.Black);
            using var image = SKImage.FromBitmap(picture);
            canvas.DrawImage(image, SKRect.Create((width - w) / 2, (height - h) / 2, w, h), new SKSamplingOptions(SKFilterMode.Linear));
        }
    }
}
