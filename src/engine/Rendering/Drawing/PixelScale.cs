using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>How large things are in a picture.</summary>
readonly record struct PixelScale(Vector3 Eye, float PerUnit, bool Flat)
{
    public static PixelScale Of(Camera camera) =>
        new(camera.Position, camera.PixelSize.Y / MathF.Max(camera.HeightAt(1), 1e-4f), camera.Orthographic);

    /// <summary>The longest side of a box, as large as its nearest point makes it.</summary>
    public float PixelsOf(in Bounds box)
    {
        var size = box.Size;
        return PixelsOf(box, MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
    }

    /// <summary>A length somewhere in a box.</summary>
    public float PixelsOf(in Bounds box, float length) =>
        length * PerUnit / (Flat ? 1 : MathF.Max(Vector3.Distance(box.Nearest(Eye), Eye), 0.1f));
}
