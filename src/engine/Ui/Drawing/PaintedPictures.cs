using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Frames, buttons and icons, painted once for each look and size. Those unseen for longest go when room gets short.</summary>
sealed class PaintedPictures
{
    const int FramesKept = 600;

    // What is worth a thread of its own.
    const int WideEnough = 500;
    const int StripRows = 96;

    readonly Dictionary<Key, Entry> entries = [];
    readonly List<(Key Key, Entry Entry)> unseen = [];
    int frame;
    long taken;

    public SKImage Get(object look, int variant, Vector2 size, float scale, float margin, IPaintOnce paint)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X * scale), (int)MathF.Ceiling(size.Y * scale));
        var key = new Key(look, variant, width, height, scale);
        if (entries.TryGetValue(key, out var entry))
        {
            entry.Seen = frame;
            return entry.Image;
        }
        entries[key] = entry = new Entry(Paint(width, height, size, scale, margin, paint)) { Seen = frame };
        taken += entry.Bytes;
        return entry.Image;
    }

    /// <summary>Windows are large, and must not hold up the frame in which they open: several threads paint a strip each.</summary>
    static SKImage Paint(int width, int height, Vector2 size, float scale, float margin, IPaintOnce paint)
    {
        var border = (int)MathF.Ceiling(margin * scale);
        var info = new SKImageInfo(Math.Clamp(width + (2 * border), 1, 8192), Math.Clamp(height + (2 * border), 1, 8192));
        var bitmap = new SKBitmap(info);
        var strips = info.Width < WideEnough ? 1 : Math.Clamp(info.Height / StripRows, 1, Environment.ProcessorCount);
        if (strips == 1)
            PaintStrip(0, info.Height);
        else
            Parallel.For(0, strips, i => PaintStrip(info.Height * i / strips, info.Height * (i + 1) / strips));
        return ToImage(bitmap);

        void PaintStrip(int top, int bottom)
        {
            using var surface = SKSurface.Create(info.WithSize(info.Width, bottom - top), bitmap.GetAddress(0, top), bitmap.RowBytes);
            surface.Canvas.Clear();
            surface.Canvas.Translate(border, border - top);
            surface.Canvas.Scale(scale);
            paint.PaintOnce(surface.Canvas, size);
        }
    }

    static SKImage ToImage(SKBitmap bitmap)
    {
        // An image keeps the pixels of a bitmap that nobody can write to any more.
        bitmap.SetImmutable();
        var image = SKImage.FromBitmap(bitmap);
        bitmap.Dispose();
        return image;
    }

    public void DropOld()
    {
        frame++;
        if (frame % FramesKept != 0 || taken <= UiSystem.PictureRoom)
            return;
        foreach (var (key, entry) in entries)
            if (frame - entry.Seen > FramesKept)
                unseen.Add((key, entry));
        unseen.Sort((a, b) => a.Entry.Seen.CompareTo(b.Entry.Seen));
        foreach (var (key, entry) in unseen)
        {
            if (taken <= UiSystem.PictureRoom)
                break;
            taken -= entry.Bytes;
            entry.Image.Dispose();
            entries.Remove(key);
        }
        unseen.Clear();
    }

    readonly record struct Key(object Look, int Variant, int Width, int Height, float Scale);

    sealed class Entry(SKImage image)
    {
        public SKImage Image { get; } = image;

        public long Bytes { get; } = image.Info.BytesSize64;

        public int Seen { get; set; }
    }
}
