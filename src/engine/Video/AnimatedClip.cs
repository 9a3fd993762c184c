/*
 * Plays an animated picture from bytes held in memory. The constructor turns the durations into
 * end times, FrameAt searches these for a moment's picture, and the Shower from Open decodes up to
 * it and draws it. Showers read through the clip's one codec, but each has its own pixels.
 */
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>An animated picture.</summary>
sealed class AnimatedClip : VideoClip
{
    readonly SKCodec codec;
    readonly float[] ends;

    public AnimatedClip(byte[] file)
    {
        codec = SKCodec.Create(SKData.CreateCopy(file));
        if (codec is null || codec.FrameCount == 0)
            throw new InvalidDataException("this is no animated picture, or a damaged one");
        var time = 0f;
        // Running totals in seconds: 100 ms and 0 ms give 0.1 and 0.101, as each picture lasts at
        // least 1 ms.
        ends = [.. codec.FrameInfo.Select(x => time += Math.Max(x.Duration, 1) / 1000f)];
    }

    public override int FrameCount => ends.Length;

    public override float Length => ends.Length == 0 ? 0 : ends[^1];

    internal override int FrameAt(float time)
    {
        // With ends 0.1, 0.2 and 0.3, both 0.1 and 0.15 give picture 1, and times past the end
        // give the last.
        var found = Array.BinarySearch(ends, time);
        return Math.Min(found < 0 ? ~found : found + 1, ends.Length - 1);
    }

    internal override VideoPicture Open() => new Shower(this);

    sealed class Shower(AnimatedClip clip) : VideoPicture
    {
        readonly SKBitmap pixels = new(clip.codec.Info.Width, clip.codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        SKImage? image;

        public override SKSizeI Size => clip.codec.Info.Size;

        public override bool Show(int frame)
        {
            // Pictures build on those before them, so none may be left out.
            for (var next = frame > Shown ? Shown + 1 : 0; next <= frame; next++)
            {
                if (clip.codec.GetPixels(pixels.Info, pixels.GetPixels(), new SKCodecOptions(next, next - 1)) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    return false;
                Shown = next;
            }
            // Made from the former pixels; Draw makes a new one when next called.
            image?.Dispose();
            image = null;
            return true;
        }

        public override void Draw(SKCanvas canvas, SKRect place) =>
            canvas.DrawImage(image ??= SKImage.FromBitmap(pixels), place, new SKSamplingOptions(SKFilterMode.Linear));

        public override void Dispose()
        {
            image?.Dispose();
            pixels.Dispose();
        }
    }
}
