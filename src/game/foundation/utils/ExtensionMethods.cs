using System.Numerics;

namespace Zelk;

public static class ExtensionMethods
{
    public static void SetSprite(this Picture image, Sprite? sprite)
    {
        if (image.Sprite == sprite)
            return;
        // Emptied first, so that the picture measures itself anew.
        image.Sprite = null;
        if (sprite != null)
            image.Sprite = sprite;
    }

    /// <summary>The smallest rectangle around both; each is left, bottom, right, top.</summary>
    public static Vector4 Expand(this Vector4 source, Vector4 target) =>
        new(MathF.Min(source.X, target.X), MathF.Min(source.Y, target.Y), MathF.Max(source.Z, target.Z), MathF.Max(source.W, target.W));
}
