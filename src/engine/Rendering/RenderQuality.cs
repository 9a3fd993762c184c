namespace Zelk.Engine;

/// <summary>How much the picture may cost. Where there is no graphics card, each level asks for less.</summary>
public static class RenderQuality
{
    static int level = 3;

    /// <summary>0 (quick) to 5 (beautiful).</summary>
    public static int Level
    {
        get => level;
        set
        {
            value = Math.Clamp(value, 0, 5);
            if (level == value)
                return;
            level = value;
            Version++;
        }
    }

    internal static int Version { get; private set; }

    /// <summary>Set by the window when the processor draws.</summary>
    internal static bool IsSoftware { get; set; }

    internal static int ShadowSize => IsSoftware
        ? level switch { 0 => 0, 1 => 512, <= 3 => 1024, _ => 2048 }
        : level switch { 0 => 1024, <= 2 => 2048, _ => 4096 };

    internal static int ShadowTaps => IsSoftware
        ? level switch { <= 2 => 1, <= 4 => 4, _ => 12 }
        : level switch { 0 => 1, <= 2 => 4, _ => 12 };

    internal static int Samples => IsSoftware
        ? level == 5 ? 4 : 0
        : level switch { <= 1 => 0, <= 3 => 4, _ => 8 };

    internal static bool Smooths => Samples == 0 && level > 1;

    internal static int GlowSteps => IsSoftware ? level switch { 0 => 0, <= 2 => 3, _ => 4 } : 5;
}
