namespace Zelk.Engine.Drawing;

/// <summary>
/// Where a camera gathers light before it becomes a picture. With several samples a pixel, drawing goes to a
/// surface of its own first.
/// </summary>
sealed unsafe class LightSurface
{
    const int ColorBytes = 8;
    const int DepthBytes = 4;

    readonly Surface depth = new(0, depth: true, readDepth: true);
    Surface? samples;
    int sampleCount;

    public Surface Picture { get; } = new(GlName.Rgba16F, depth: true, readDepth: true);

    /// <summary>What shines into its surroundings, smaller from one to the next.</summary>
    public List<Surface> Glow { get; } = [];

    Surface Drawn => samples ?? Picture;

    int SamplesOfPixel => Math.Max(sampleCount, 1);

    public void Begin(int width, int height)
    {
        Picture.Resize(width, height);
        if (sampleCount != RenderQuality.Samples)
        {
            sampleCount = RenderQuality.Samples;
            samples?.Dispose();
            samples = sampleCount > 0 ? new Surface(GlName.Rgba16F, depth: true, sampleCount) : null;
        }
        Drawn.Resize(width, height);
        Drawn.Bind();
        // Cleared, then drawn.
        Traffic.Add(width, height, 2 * SamplesOfPixel * (ColorBytes + DepthBytes));
    }

    /// <summary>A texture of the distances so far, to be read while drawing goes on.</summary>
    public uint CopyDepth()
    {
        depth.Resize(Picture.Width, Picture.Height);
        Drawn.CopyTo(depth, GlName.DepthBit);
        Traffic.Add(depth.Width, depth.Height, (SamplesOfPixel + 1) * DepthBytes);
        Drawn.Bind();
        return depth.Depth;
    }

    public void Finish()
    {
        if (samples is null)
            return;
        Drawn.CopyTo(Picture, GlName.ColorBit);
        Traffic.Add(Picture.Width, Picture.Height, (SamplesOfPixel + 1) * ColorBytes);
    }
}
