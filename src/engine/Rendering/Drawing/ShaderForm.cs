using System.Text;

namespace Zelk.Engine.Drawing;

/// <summary>A shader's files and the programs compiled from them.</summary>
sealed class ShaderForm(string vertex, string fragment, string defines = "")
{
    static readonly (ShaderVariant, string)[] Names =
    [
        (ShaderVariant.Skinned, "SKINNED"), (ShaderVariant.Textured, "TEXTURED"), (ShaderVariant.Blended, "BLENDED"),
        (ShaderVariant.CutOut, "CUT_OUT"), (ShaderVariant.TwoSided, "TWO_SIDED"), (ShaderVariant.Painted, "PAINTED"),
        (ShaderVariant.Lamps, "LAMPS"), (ShaderVariant.LampShadow, "LAMP_SHADOW"), (ShaderVariant.Clouds, "CLOUDS"), (ShaderVariant.Spots, "SPOTS"),
        (ShaderVariant.Late, "LATE"), (ShaderVariant.Last, "LAST"),
    ];

    readonly GpuProgram?[] programs = new GpuProgram?[(int)ShaderVariant.Count];
    int quality = -1;

    /// <summary>Works on a whole picture instead of surfaces.</summary>
    public bool IsForScreen => vertex == "screen.vert";

    /// <summary>An ordinary surface, which may be lit after everything has been drawn.</summary>
    public bool IsSurface => fragment == "surface.frag";

    /// <summary>Moves in the wind.</summary>
    public bool Sways => defines == "SWAY";

    /// <summary>Lamps and clouds in view make a difference to it.</summary>
    bool IsLit => IsSurface || fragment is "late.frag" or "water.frag" or "decal.frag";

    /// <summary>How each colour is laid over what is there, unless the material says otherwise.</summary>
    public (BlendFactor Source, BlendFactor Target) Blending { get; init; } = (BlendFactor.One, BlendFactor.Zero);

    public bool WritesDepth { get; init; } = true;

    public bool TwoSided { get; init; }

    /// <summary>Wants to know how far away the solid things are.</summary>
    public bool ReadsDepth { get; init; }

    /// <summary>Lies on solid things, and so is not hidden by them.</summary>
    public bool IgnoresDepth { get; init; }

    public GpuProgram Program(ShaderVariant variant = ShaderVariant.Plain)
    {
        if (quality != RenderQuality.Version)
        {
            Array.Clear(programs);
            quality = RenderQuality.Version;
        }
        if (!IsLit)
            variant &= ~ShaderVariant.Lights;
        return programs[(int)variant] ??= new GpuProgram(
            ShaderText.Read(vertex, Defines(variant)), ShaderText.Read(fragment, Defines(variant)), fragment);
    }

    string Defines(ShaderVariant variant)
    {
        var text = new StringBuilder();
        text.Append("#define SHADOW_TAPS ").Append(RenderQuality.ShadowTaps).Append('\n');
        text.Append("#define SHADOW_LIFT 0.04\n#define GLOW 3.0\n");
        foreach (var define in defines.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            text.Append("#define ").Append(define).Append('\n');
        foreach (var (flag, name) in Names)
            if (variant.HasFlag(flag))
                text.Append("#define ").Append(name).Append('\n');
        return text.ToString();
    }
}
