using System.Runtime.InteropServices;
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>How much the picture may cost. Where there is no graphics card, each level asks for less.</summary>
public static class RenderQuality
{
    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    /// <summary>Below this part of the size, people can't be told apart.</summary>
    const float Smallest = 0.4f;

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

    /// <summary>Draws as with a graphics card where there is none: slowly, so that both pictures can be compared.</summary>
    public static bool PretendsCard { get; set; }

    internal static int Version { get; private set; }

    /// <summary>The processor draws, because there is no graphics card or no driver for it.</summary>
    internal static bool IsSoftware { get; private set; }

    static int MostSamples { get; set; } = 4;

    internal static int ShadowSize => IsSoftware
        ? level switch { 0 => 0, 1 or 2 => 1024, _ => 2048 }
        : level switch { 0 => 1024, <= 2 => 2048, _ => 4096 };

    internal static int ShadowTaps => IsSoftware
        ? level switch { <= 1 => 1, <= 4 => 8, _ => 12 }
        : level switch { 0 => 1, <= 2 => 8, _ => 12 };

    internal static int Samples => IsSoftware
        ? level == 5 ? Math.Min(4, MostSamples) : 0
        : Math.Min(level switch { <= 1 => 0, <= 3 => 2, 4 => 4, _ => 8 }, MostSamples);

    /// <summary>Draws edges out where there are no samples. For the processor that is a fifth of a frame.</summary>
    internal static bool Smooths => Samples == 0 && level > (IsSoftware ? 1 : 0);

    /// <summary>The glow begins at this part of the picture's size.</summary>
    internal static int GlowShrink => IsSoftware ? 4 : 2;

    internal static bool PaintsGround => IsSoftware && level < 5;

    /// <summary>Each pixel is lit once, after all solid things have been drawn.</summary>
    internal static bool LightsLate => IsSoftware && Samples == 0;

    internal static int LampShadowSize => level < 2 ? 0 : IsSoftware ? 512 : 1024;

    internal static int MostLampShadows => IsSoftware ? level < 4 ? 1 : 2 : level < 3 ? 2 : LampShadow.Most;

    internal static bool GrassCasts => level >= (IsSoftware ? 3 : 2);

    /// <summary>The part of all grass that is drawn.</summary>
    internal static float ScatterShare => IsSoftware ? level switch { 0 => 0.2f, 1 => 0.35f, 2 => 0.5f, 3 => 0.75f, _ => 1 } : level == 0 ? 0.5f : 1;

    /// <summary>
    /// Grass lower than this part of the picture is left out: turf can't be told from the ground below it, and has half of
    /// all grass's corners.
    /// </summary>
    internal static float LowestGrass => IsSoftware && level < 3 ? 0.014f : 0;

    /// <summary>Shapes are as fine as if they were this much of their size: the processor works out each corner on one thread.</summary>
    internal static float Detail => IsSoftware && level < 3 ? 0.35f : 1;

    /// <summary>The size at which light is gathered, beside that of the finished picture.</summary>
    internal static float Scale => IsSoftware ? Math.Max(Pace * (level switch { 0 => 0.5f, 1 or 2 => 0.8f, _ => 1 }), Smallest) : 1;

    /// <summary>Lines are drawn over the enlarged picture, at its own size.</summary>
    internal static bool DrawsLinesLast => LightsLate && Scale < 1;

    /// <summary>What is left of that size while the game falls behind.</summary>
    internal static float Pace { get; set; } = 1;

    internal static unsafe void Detect()
    {
        var name = Marshal.PtrToStringAnsi((nint)Gl.GetString(GlName.Renderer)) ?? "";
        IsSoftware = !PretendsCard && SoftwareRenderers.Any(x => name.Contains(x, StringComparison.OrdinalIgnoreCase));
        int most;
        Gl.GetIntegerv(GlName.MaxSamples, &most);
        MostSamples = most;
        Version++;
        Log.Info($"Drawing with {name}.");
    }

    internal static int GlowSteps => IsSoftware ? level == 0 ? 0 : 3 : 5;
}
