namespace Zelk.Engine.Drawing;

/// <summary>What drawing needs to know of a material, worked out when it changes.</summary>
sealed class MaterialTwin
{
    int version;
    int valuesVersion = -1;
    ShaderForm form = null!;

    public ShaderVariant Variant { get; private set; }

    public (BlendFactor Source, BlendFactor Target) Blending { get; private set; }

    public bool WritesDepth { get; private set; }

    public bool TwoSided { get; private set; }

    public bool ReadsDepth { get; private set; }

    public bool IgnoresDepth { get; private set; }

    public bool IsBlended { get; private set; }

    /// <summary>Can be lit by <see cref="LateLight"/>.</summary>
    public bool WaitsForLight { get; private set; }

    /// <summary>Moves in the wind.</summary>
    public bool Sways => form.Sways;

    /// <summary>Drawn into the mask that outlines are made from, not into the picture.</summary>
    public bool IsOutline { get; private set; }

    /// <summary>Does nothing by itself: it marks what an outline may not cover.</summary>
    public bool IsStencil { get; private set; }

    public static MaterialTwin Of(Material material)
    {
        if (material.Twin is not MaterialTwin twin)
            material.Twin = twin = new MaterialTwin();
        if (twin.version != material.Version || twin.valuesVersion != material.Values.Version || twin.form is null)
            twin.WorkOut(material);
        return twin;
    }

    /// <param name="more">What the drawn mesh adds.</param>
    /// <param name="own">One renderer's values, which may bring a picture along.</param>
    public GpuProgram Program(ShaderVariant more, ShaderValues? own) => form.Program(
        Variant | more | (own?.Texture("_MainTex") == null ? 0 : ShaderVariant.Textured));

    /// <summary>Such light is added to a surface, for which <see cref="LateLight"/> has no room.</summary>
    public static bool Glows(ShaderValues values) => values.TryVector("_EmissionColor", out var light) && light.X + light.Y + light.Z > 0;

    void WorkOut(Material material)
    {
        (version, valuesVersion) = (material.Version, material.Values.Version);
        form = ShaderForms.Of(material.Shader);
        var values = material.Values;
        Blending = values.Has("_SrcBlend")
            ? ((BlendFactor)values.Int("_SrcBlend"), (BlendFactor)values.Int("_DstBlend"))
            : form.Blending;
        // Shaders leave their colours whole, so that the blending does what this keyword asks of them.
        if (material.HasKeyword("_ALPHAPREMULTIPLY_ON") && Blending.Source == BlendFactor.One)
            Blending = (BlendFactor.SourceAlpha, Blending.Target);
        WritesDepth = values.Has("_ZWrite") ? values.Int("_ZWrite") != 0 : form.WritesDepth;
        (ReadsDepth, IgnoresDepth) = (form.ReadsDepth, form.IgnoresDepth);
        TwoSided = form.TwoSided || material.HasKeyword("_DOUBLESIDED");
        IsBlended = Blending != (BlendFactor.One, BlendFactor.Zero);
        WaitsForLight = form.IsSurface && !IsBlended && WritesDepth && !Glows(values);
        IsOutline = material.Shader.Name == "Outline";
        IsStencil = material.Shader.Name == "Stencil";
        Variant = (values.Texture("_MainTex") == null ? 0 : ShaderVariant.Textured)
            | (IsBlended ? ShaderVariant.Blended : 0)
            | (material.HasKeyword("_ALPHATEST_ON") ? ShaderVariant.CutOut : 0)
            | (TwoSided ? ShaderVariant.TwoSided : 0);
    }
}
