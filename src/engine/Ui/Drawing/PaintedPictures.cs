using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Frames, buttons and icons, painted once for each look and size; those unseen for a while are dropped.</summary>
sealed class PaintedPictures
{
    const int FramesKept = 600;

    readonly Dictionary<Key, Entry> entries = [];
    int frame;

    public SKImage Get(object look, int variant, Vector2 size, float scale, float margin, IPaintOnce paint)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X * scale), (int)MathF.Ceiling(size.Y * scale));
        var key = new Key(look, variant, width, height, scale);
        if (entries.TryGetValue(key, out var entry))
        {
            entry.Seen = frame;
            return entry.Image;
        }
        var border = (int)MathF.Ceiling(margin * scale);
        var info = new SKImageInfo(Math.Clamp(width + (2 * border), 1, 8192), Math.Clamp(height + (2 * border), 1, 8192));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(border, border);
        surface.Canvas.Scale(scale);
        paint.PaintOnce(surface.Canvas, size);
        entries[key] = entry = new Entry(surface.Snapshot()) { Seen = frame };
        return entry.Image;
    }

    public void DropOld()
    {
        frame++;
        if (frame % FramesKept != 0)
            return;
        foreach (var (key, entry) in entries)
            if (frame - entry.Seen > FramesKept)
            {
                entry.Image.Dispose();
                entries.Remove(key);
            }
    }

    readonly record struct Key(object Look, int Variant, int Width, int Height, float Scale);

    sealed class Entry(SKImage image)
    {
        public SKImage Image { get; } = image;

        public int Seen { get; set; }
    }
}
