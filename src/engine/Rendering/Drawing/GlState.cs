namespace Zelk.Engine.Drawing;

/// <summary>The switches that materials turn, changed only when they differ.</summary>
static unsafe class GlState
{
    static (BlendFactor Source, BlendFactor Target) blending;
    static bool writesDepth;
    static bool twoSided;

    public static void Apply(MaterialTwin material)
    {
        SetBlending(material.Blending);
        SetDepthWrites(material.WritesDepth);
        SetTwoSided(material.TwoSided);
    }

    public static void SetBlending((BlendFactor Source, BlendFactor Target) to)
    {
        if (blending == to)
            return;
        blending = to;
        if (to == (BlendFactor.One, BlendFactor.Zero))
        {
            Gl.Disable(GlName.Blend);
            return;
        }
        Gl.Enable(GlName.Blend);
        // The picture's own opacity is kept, so that it can be laid over another.
        Gl.BlendFuncSeparate(Number(to.Source), Number(to.Target), GlName.One, to.Target == BlendFactor.One ? GlName.One : GlName.OneMinusSourceAlpha);
    }

    public static void SetDepthWrites(bool to)
    {
        if (writesDepth == to)
            return;
        writesDepth = to;
        Gl.DepthMask(to ? (byte)1 : (byte)0);
    }

    public static void SetTwoSided(bool to)
    {
        if (twoSided == to)
            return;
        twoSided = to;
        if (to)
            Gl.Disable(GlName.CullFace);
        else
            Gl.Enable(GlName.CullFace);
    }

    /// <summary>Begins a pass: everything as solid things want it.</summary>
    public static void Reset()
    {
        (blending, writesDepth, twoSided) = ((BlendFactor.One, BlendFactor.Zero), true, false);
        Gl.Disable(GlName.Blend);
        Gl.DepthMask(1);
        Gl.Enable(GlName.CullFace);
        Gl.Enable(GlName.DepthTest);
        Gl.DepthFunc(GlName.LessOrEqual);
        Gl.FrontFace(GlName.Clockwise);
        Gl.CullFace(GlName.Back);
        Gl.Disable(GlName.ScissorTest);
        Gl.Disable(GlName.StencilTest);
        Gl.Disable(GlName.FramebufferSrgb);
        Gl.ColorMask(1, 1, 1, 1);
        GpuProgram.Forget();
        TextureUnits.Forget();
    }

    /// <summary>For passes over the whole screen.</summary>
    public static void BeginScreen()
    {
        SetBlending((BlendFactor.One, BlendFactor.Zero));
        SetTwoSided(true);
        Gl.Disable(GlName.DepthTest);
    }

    static uint Number(BlendFactor factor) => factor switch
    {
        BlendFactor.Zero => GlName.Zero,
        BlendFactor.SourceAlpha => GlName.SourceAlpha,
        BlendFactor.OneMinusSourceAlpha => GlName.OneMinusSourceAlpha,
        _ => GlName.One,
    };
}
