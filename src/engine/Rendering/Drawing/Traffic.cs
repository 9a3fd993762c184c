namespace Zelk.Engine.Drawing;

/// <summary>
/// Counts what drawing reads and writes of pictures and shadow maps, which graphics chips without memory of their own
/// mostly wait for. Each pass counts once a pixel, and a shadow map once a frame: what hides what, and what caches spare,
/// stays out.
/// </summary>
public static class Traffic
{
    /// <summary>Since the start.</summary>
    public static long Bytes { get; private set; }

    internal static void Add(int width, int height, int bytesPerPixel) => Bytes += (long)width * height * bytesPerPixel;
}
