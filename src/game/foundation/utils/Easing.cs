/*
 * Shapes a progress from 0 to 1; the InOut curves speed up to the middle, reach 0.5 there and slow
 * down in mirror image.
 */
namespace Zelk;

/// <summary>From 0 to 1, gently.</summary>
public static class Easing
{
    public static float InSqr(float x) => x * x;

    public static float InCubic(float x) => x * x * x;

    public static float InOutQuad(float x) => x < 0.5f ? 2 * x * x : 1 - (MathF.Pow(2 - (2 * x), 2) / 2);

    public static float InOutQuint(float x) => x < 0.5f ? 16 * MathF.Pow(x, 5) : 1 - (MathF.Pow(2 - (2 * x), 5) / 2);

    public static float InOutSine(float x) => -(MathF.Cos(MathF.PI * x) - 1) / 2;
}
