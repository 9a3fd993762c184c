namespace Zelk.Engine.Drawing;

/// <summary>Which texture is bound where. Materials use the first units, the renderer the last ones.</summary>
static unsafe class TextureUnits
{
    const int First = 6;

    static readonly string[] Own = ["uShadowMap", "uLampTiles", "uNoise", "uPicture", "uGlow", "uDepth", "uColors", "uLampShadow", "uMask", "uShape", "uShadowPoints"];
    static readonly uint[] Bound = new uint[First + 11];

    /// <summary>One white pixel, for materials without a picture.</summary>
    public static uint White { get; private set; }

    public static int Of(string sampler) => Array.IndexOf(Own, sampler) is >= 0 and var at ? First + at : First - 1;

    public static void Bind(string sampler, uint texture) => Bind(Of(sampler), texture);

    public static void Bind(int unit, uint texture)
    {
        if (Bound[unit] == texture)
            return;
        Bound[unit] = texture;
        Gl.ActiveTexture(GlName.Texture0 + (uint)unit);
        Gl.BindTexture(GlName.Texture2D, texture);
        Gl.ActiveTexture(GlName.Texture0);
    }

    /// <summary>Binds a texture whose pixels or settings are about to change.</summary>
    public static void Edit(uint texture)
    {
        Bound[0] = texture;
        Gl.BindTexture(GlName.Texture2D, texture);
    }

    /// <summary>After others have bound textures, or have freed some.</summary>
    public static void Forget() => Array.Fill(Bound, uint.MaxValue);

    /// <summary>The flat drawing library leaves ways of reading on units, which hold for any texture bound there.</summary>
    public static void ForgetSamplers()
    {
        for (var unit = 0u; unit < Bound.Length; unit++)
            Gl.BindSampler(unit, 0);
    }

    public static void Begin()
    {
        var made = Gl.New(Gl.GenTextures);
        Gl.BindTexture(GlName.Texture2D, made);
        var pixel = uint.MaxValue;
        Gl.TexImage2D(GlName.Texture2D, 0, GlName.Rgba8, 1, 1, 0, GlName.Rgba, GlName.UnsignedByte, &pixel);
        GpuTexture.Smooth();
        White = made;
    }
}
