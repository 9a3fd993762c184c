/*
 * Draws a sprite as a quad of four corners, built only when Shape or the bounds are asked for. A
 * new sprite clears the arranged flag, and the next Arrange computes corners, texture coordinates
 * and colours again. A new colour only repaints the corners.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>A picture that stands in the world, facing the object's backward direction like a page.</summary>
public sealed class SpriteRenderer : Renderer
{
    /// <summary>
    /// Shared between renderers, so texture and colour go into Values and the quad instead.
    /// </summary>
    static readonly Material Plain = new("Blended");

    readonly Mesh quad = new() { Triangles = [0, 1, 2, 2, 3, 0], Colors = new Color[4] };
    Sprite? sprite;
    Color color = Color.White;
    bool arranged;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (ReferenceEquals(sprite, value))
                return;
            sprite = value;
            arranged = false;
            ShapeChanged();
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            Paint();
        }
    }

    internal override Mesh? Shape => Arrange();

    protected internal override void OnCreate()
    {
        Shadows = ShadowMode.Off;
        // Materials that are already there stay.
        if (Materials.Length == 0)
            Materials = [Plain];
    }

    protected override Bounds FindBounds(in Matrix4x4 world) => Arrange() is { } shape ? shape.Bounds.Transform(world) : new Bounds(world.Translation, world.Translation);

    Mesh? Arrange()
    {
        if (sprite == null)
            return null;
        if (arranged)
            return quad;
        // Stays true until another sprite is set.
        arranged = true;
        var size = sprite.Size / sprite.PixelsPerUnit;
        // Puts the pivot at the object's origin. 200 x 100 pixels at 100 per unit with pivot 0.5
        // reach from (-1, -0.5) to (1, 0.5).
        var low = -size * sprite.Pivot;
        var high = low + size;
        // Lower left, upper left, upper right, lower right: Triangles and Uv rely on this order.
        quad.Positions = [new(low, 0), new(low.X, high.Y, 0), new(high, 0), new(high.X, low.Y, 0)];
        var texture = sprite.Texture;
        // Pixels become parts of the texture: x 64 in a width of 256 gives 0.25.
        var from = new Vector2(sprite.Rectangle.X / texture.Width, sprite.Rectangle.Y / texture.Height);
        var to = from + (sprite.Size / new Vector2(texture.Width, texture.Height));
        quad.Uv = [from, new(from.X, to.Y), to, new(to.X, from.Y)];
        Paint();
        Values.Set("_MainTex", texture);
        return quad;
    }

    void Paint()
    {
        Array.Fill(quad.Colors, color);
        // Also announces the positions and coordinates that Arrange wrote just before.
        quad.MarkChanged();
    }
}
