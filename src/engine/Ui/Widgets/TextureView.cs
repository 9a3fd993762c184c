using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Shows a texture or a part of it, such as what a camera draws.</summary>
public sealed class TextureView : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The part shown: x, y, width and height from 0 to 1, from the lower left.</summary>
    public Vector4 Part { get; set; } = new(0, 0, 1, 1);

    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
        if (Texture == null)
            return;
        var (width, height) = (Texture.Width, Texture.Height);
        var from = SKRect.Create(Part.X * width, (1 - Part.Y - Part.W) * height, Part.Z * width, Part.W * height);
        painter.Image(Texture, from, SKRect.Create(0, 0, size.X, size.Y), Color * Tint);
    }
}
