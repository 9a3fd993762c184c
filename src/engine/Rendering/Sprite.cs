using System.Numerics;

namespace Zelk.Engine;

/// <summary>A part of a texture, in pixels from the lower left, with the point it is placed by.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture)
        : this(texture, new Vector4(0, 0, texture.Width, texture.Height), new Vector2(0.5f))
    {
    }

    /// <param name="rectangle">x, y, width, height.</param>
    /// <param name="pivot">Within the rectangle, 0 to 1.</param>
    public Sprite(Texture texture, Vector4 rectangle, Vector2 pivot, float pixelsPerUnit = 100)
    {
        Texture = texture;
        Name = texture.Name;
        Rectangle = rectangle;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
    }

    public Texture Texture { get; }

    public Vector4 Rectangle { get; }

    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>Left, bottom, right and top margins that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; set; }

    public Vector2 Size => new(Rectangle.Z, Rectangle.W);

    /// <summary>The texture stays; whoever made it frees it.</summary>
    public void Destroy() => MarkDestroyed();
}
