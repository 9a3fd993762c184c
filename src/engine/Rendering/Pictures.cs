using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Turns textures into picture files and images, and back. Files have their first row at the top, textures at the bottom.</summary>
static class Pictures
{
    public static Texture? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* start = pixels)
            {
                if (codec.GetPixels(info, (nint)start) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    return null;
            }
        }
        return new Texture(info.Width, info.Height) { Bytes = TurnOver(pixels, info.RowBytes, info.Height) };
    }

    public static SKImage ToImage(Texture texture)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return SKImage.FromPixelCopy(info, TurnOver(ToRgba(texture), info.RowBytes, info.Height), info.RowBytes);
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

    internal static byte[] TurnOver(byte[] pixels, int rowBytes, int height)
    {
        var turned = new byte[rowBytes * height];
        for (var y = 0; y < height; y++)
            pixels.AsSpan(y * rowBytes, rowBytes).CopyTo(turned.AsSpan((height - 1 - y) * rowBytes));
        return turned;
    }
}
