using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Turns textures into picture files and images, and back. Files have their first row at the top, textures at the bottom.</summary>
static class Pictures
{
    /// <summary>Points along a side. No graphics card takes more.</summary>
    const int Largest = 16384;

    /// <summary>Pixels from which another thread decodes a picture while whoever loads it goes on.</summary>
    const int Large = 400_000;

    /// <summary>None when the file is no picture, or one too large to be shown.</summary>
    public static Texture? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > Largest)
            return null;
        var texture = new Texture(codec.Info.Width, codec.Info.Height);
        if (texture.Width * texture.Height >= Large)
        {
            var pixels = new Lazy<byte[]?>(() => Read(codec));
            texture.Await(pixels);
            if (Texture.ReadsAhead)
                Task.Run(() => pixels.Value);
        }
        else if (Read(codec) is { } pixels)
            texture.Bytes = pixels;
        else
            return null;
        return texture;
    }

    /// <summary>None when the file is damaged.</summary>
    static byte[]? Read(SKCodec codec)
    {
        using var used = codec;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = GC.AllocateUninitializedArray<byte>(info.BytesSize);
        unsafe
        {
            fixed (byte* start = pixels)
            {
                if (codec.GetPixels(info, (nint)start) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    return null;
            }
        }
        return TurnOver(pixels, info.RowBytes, info.Height);
    }

    public static SKImage ToImage(Texture texture)
    {
        var pixels = ToRgba(texture);
        using var bitmap = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var rowBytes = texture.Width * 4;
        for (var y = 0; y < texture.Height; y++)
            pixels.AsSpan(y * rowBytes, rowBytes).CopyTo(bitmap.GetPixelSpan()[((texture.Height - 1 - y) * bitmap.RowBytes)..]);
        // The image then keeps these pixels, and no copy of them.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    public static byte[] EncodePng(Texture texture)
    {
        using var image = ToImage(texture);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static byte[] ToRgba(Texture texture)
    {
        if (texture.Format == TextureFormat.Rgba)
            return texture.Bytes;
        var (from, size) = (texture.Bytes, texture.BytesPerPixel);
        var to = new byte[texture.Width * texture.Height * 4];
        for (var i = 0; i < texture.Width * texture.Height; i++)
            for (var part = 0; part < 4; part++)
                to[(i * 4) + part] = size == 3 && part < 3 ? from[(i * 3) + part] : size == 1 && part == 3 ? from[i] : (byte)255;
        return to;
    }

    /// <summary>Puts the last row first, in place.</summary>
    internal static byte[] TurnOver(byte[] pixels, int rowBytes, int height)
    {
        var kept = new byte[rowBytes];
        for (var y = 0; y < height / 2; y++)
        {
            var one = pixels.AsSpan(y * rowBytes, rowBytes);
            var other = pixels.AsSpan((height - 1 - y) * rowBytes, rowBytes);
            one.CopyTo(kept);
            other.CopyTo(one);
            kept.CopyTo(other);
        }
        return pixels;
    }
}
