using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What a film shows at the moment.</summary>
abstract class VideoPicture : IDisposable
{
    /// <summary>The number of the picture, below 0 before the first.</summary>
    public int Shown { get; protected set; } = -1;

    public abstract SKSizeI Size { get; }

    /// <summary>False when the file is damaged there.</summary>
    public abstract bool Show(int frame);

    public abstract void Draw(SKCanvas canvas, SKRect place);

    public abstract void Dispose();
}
