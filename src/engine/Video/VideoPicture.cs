using SkiaSharp;

namespace Zelk.Engine;

/// <summary>The picture that a video shows at the moment.</summary>
sealed class VideoPicture(VideoClip clip) : IDisposable
{
    readonly SKBitmap pixels = new(clip.Width, clip.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
    SKImage? image;

    /// <summary>The number of the picture, below 0 before the first.</summary>
    public int Shown { get; private set; } = -1;

    public SKImage Image => image ??= SKImage.FromBitmap(pixels);

    /// <summary>False when the file is damaged there.</summary>
    public bool Show(int frame)
    {
        // Pictures build on those before them, so none may be left out.
        for (var next = frame > Shown ? Shown + 1 : 0; next <= frame; next++)
        {
            if (!clip.Decode(next, next - 1, pixels))
                return false;
            Shown = next;
        }
        image?.Dispose();
        image = null;
        return true;
    }

    public void Dispose()
    {
        image?.Dispose();
        pixels.Dispose();
    }
}
