using SkiaSharp;

namespace Zelk.Engine;

public enum TextureFormat
{
    Rgba,
    Rgb,

    /// <summary>One 8-bit channel, read as opacity.</summary>
    Alpha,
}

/// <summary>A picture whose row 0 is at the bottom. It is read clamped and smoothly, without smaller levels.</summary>
public class Texture : GraphicsResource
{
    byte[] bytes;
    SKImage? image;
    int imageVersion;
    Lazy<byte[]?>? arriving;
    Func<Texture?>? source;
    int sourceVersion;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        Format = format;
        bytes = [];
    }

    /// <summary>Other threads read large pictures as soon as these are loaded. Without a window hardly anybody ever asks for their pixels.</summary>
    public static bool ReadsAhead { get; set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public TextureFormat Format { get; }

    /// <summary>The pixels as they lie in memory; after writing into them call <see cref="GraphicsResource.MarkChanged"/>.</summary>
    public byte[] Bytes
    {
        get => bytes.Length == 0 ? bytes = Fetch() : bytes;
        set
        {
            if (value.Length < Width * Height * BytesPerPixel)
                throw new ArgumentException($"{Width} x {Height} pixels need {Width * Height * BytesPerPixel} bytes, not {value.Length}.", nameof(value));
            bytes = value;
            MarkChanged();
        }
    }

    public int BytesPerPixel => Format switch { TextureFormat.Rgba => 4, TextureFormat.Rgb => 3, _ => 1 };

    /// <summary>The picture for the flat drawing library.</summary>
    public virtual SKImage Image
    {
        get
        {
            if (image is not null && imageVersion == Version)
                return image;
            image?.Dispose();
            (image, imageVersion) = (Pictures.ToImage(this), Version);
            LetGo();
            return image;
        }
    }

    /// <summary>One pixel. After writing, call <see cref="GraphicsResource.MarkChanged"/> once.</summary>
    public Color this[int x, int y]
    {
        get
        {
            var at = Offset(x, y);
            return Format switch
            {
                TextureFormat.Alpha => new Color(1, 1, 1, Bytes[at] / 255f),
                TextureFormat.Rgb => new Color(Bytes[at] / 255f, bytes[at + 1] / 255f, bytes[at + 2] / 255f),
                _ => new Color(Bytes[at] / 255f, bytes[at + 1] / 255f, bytes[at + 2] / 255f, bytes[at + 3] / 255f),
            };
        }

        set
        {
            var at = Offset(x, y);
            if (Format == TextureFormat.Alpha)
            {
                Bytes[at] = Color.ToByte(value.A);
                return;
            }
            Bytes[at] = Color.ToByte(value.R);
            bytes[at + 1] = Color.ToByte(value.G);
            bytes[at + 2] = Color.ToByte(value.B);
            if (Format == TextureFormat.Rgba)
                bytes[at + 3] = Color.ToByte(value.A);
        }
    }

    /// <summary>All pixels, row by row from the bottom.</summary>
    public void SetPixels(ReadOnlySpan<Color> pixels)
    {
        for (var i = 0; i < pixels.Length && i < Width * Height; i++)
            this[i % Width, i / Width] = pixels[i];
        MarkChanged();
    }

    public byte[] EncodePng() => Pictures.EncodePng(this is RenderTarget drawn ? Graphics.ReadPixels(drawn, 0, 0, Width, Height) : this);

    /// <summary>Whether nearly all of it has one colour, as a window has that drew nothing.</summary>
    public bool IsPlain
    {
        get
        {
            var seen = new Dictionary<int, int>();
            for (var y = 0; y < Height; y += 4)
                for (var x = 0; x < Width; x += 4)
                {
                    var color = this[x, y];
                    var key = ((int)(color.R * 31) << 10) | ((int)(color.G * 31) << 5) | (int)(color.B * 31);
                    seen[key] = seen.GetValueOrDefault(key) + 1;
                }
            return seen.Values.Max() > seen.Values.Sum() * 0.98;
        }
    }

    /// <summary>None when the bytes are no picture.</summary>
    public static Texture? Decode(byte[] file) => Pictures.Decode(file);

    /// <summary>The first to ask for the pixels waits for them.</summary>
    internal void Await(Lazy<byte[]?> pixels) => arriving = pixels;

    /// <summary>From now on the pixels are kept only until they are shown. Whoever wants them afterwards has them read again.</summary>
    internal void ComesFrom(Func<Texture?> file) => (source, sourceVersion) = (file, Version);

    /// <summary>Somebody has a copy of the pixels that will do from now on.</summary>
    internal void LetGo()
    {
        // What was written into them is nowhere else.
        if (source is not null && sourceVersion == Version)
            bytes = [];
    }

    protected void Clear(int width, int height)
    {
        (Width, Height, bytes, source) = (Math.Max(width, 1), Math.Max(height, 1), [], null);
        MarkChanged();
    }

    protected override void OnDestroyed()
    {
        image?.Dispose();
        (image, bytes, arriving, source) = (null, [], null, null);
    }

    byte[] Fetch()
    {
        var found = arriving is null ? source?.Invoke()?.Bytes : arriving.Value;
        arriving = null;
        if (found is null && source is not null)
            Log.Error($"The picture '{Name}' is damaged.");
        return found ?? new byte[Width * Height * BytesPerPixel];
    }

    int Offset(int x, int y) => ((Math.Clamp(y, 0, Height - 1) * Width) + Math.Clamp(x, 0, Width - 1)) * BytesPerPixel;
}
