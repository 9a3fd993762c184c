using SkiaSharp;

namespace Zelk.Engine;

/// <summary>An animated picture. Its sounds, one a language, lie beside it under the same name with "_0", "_1" and so on.</summary>
public sealed class VideoClip : EngineObject
{
    readonly SKCodec codec;
    readonly float[] ends;

    VideoClip(SKCodec codec)
    {
        this.codec = codec;
        var time = 0f;
        ends = [.. codec.FrameInfo.Select(x => time += Math.Max(x.Duration, 1) / 1000f)];
    }

    public int Width => codec.Info.Width;

    public int Height => codec.Info.Height;

    public int FrameCount => ends.Length;

    /// <summary>Seconds.</summary>
    public float Length => ends.Length == 0 ? 0 : ends[^1];

    internal AudioClip[] Tracks { get; private set; } = [];

    internal static VideoClip Read(AssetFile file, AssetStore assets)
    {
        var codec = SKCodec.Create(SKData.CreateCopy(file.Bytes));
        if (codec is null || codec.FrameCount == 0)
            throw new InvalidDataException("this is no animated picture, or a damaged one");
        var clip = new VideoClip(codec);
        var tracks = new List<AudioClip>();
        while (assets.HasFile($"{file.Path}_{tracks.Count}.ogg") && assets.Load<AudioClip>($"{file.Path}_{tracks.Count}") is { } track)
            tracks.Add(track);
        clip.Tracks = [.. tracks];
        return clip;
    }

    internal int FrameAt(float time)
    {
        var found = Array.BinarySearch(ends, time);
        return Math.Min(found < 0 ? ~found : found + 1, ends.Length - 1);
    }

    /// <summary>Draws a frame over the one before it, which the surface must still hold.</summary>
    internal bool Decode(int frame, int before, SKBitmap onto)
    {
        var options = new SKCodecOptions(frame, before);
        return codec.GetPixels(onto.Info, onto.GetPixels(), options) is SKCodecResult.Success or SKCodecResult.IncompleteInput;
    }
}
