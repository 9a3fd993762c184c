namespace Zelk.Engine;

public enum ShadowQuality
{
    None = 0,
    Hard = 1,
    All = 2,
}

/// <summary>
/// Savings for small devices. They are kept and read back, and a desktop draws everything all the same;
/// what a picture may cost here is up to <see cref="RenderQuality"/>.
/// </summary>
public static class DrawingLimits
{
    const int MostFrames = 60;

    /// <summary>Game code chooses simpler light below 150.</summary>
    public static int ShaderDetail { get; set; } = 299;

    public static int DroppedMipLevels { get; set; }

    /// <summary>1 for weak devices to 3.</summary>
    public static int Tier { get; set; } = 3;

    public static ShadowQuality Shadows { get; set; } = ShadowQuality.All;

    public static float ShadowDistance { get; set; } = 150;

    /// <summary>Frames a second that are asked for; -1 leaves it to the window.</summary>
    public static int FrameRate { get; set; } = MostFrames;

    /// <summary>Frames a second that a window aims at: never more than 60.</summary>
    public static int WindowFrameRate => FrameRate is > 0 and < MostFrames ? FrameRate : MostFrames;
}
