/*
 * Remembers blending, depth writes, culling and depth tests as last set, so that a Set method
 * calls OpenGL only when the wanted value differs. Reset sends the state without comparing and
 * brings the fields in line with it, so it has to run before the Set methods can be relied on.
 * Apply then turns the switches for each material, and BeginScreen does so for passes over the
 * whole screen. Leave hands OpenGL over to other libraries, after which a new Reset is needed.
 */
namespace Zelk.Engine.Drawing;

/// <summary>The switches that materials turn, changed only when they differ.</summary>
static unsafe class GlState
{
    /// <summary>
    /// These four mirror OpenGL's state. A direct call that changes one of these switches elsewhere
    /// makes the mirror wrong, and the next Set call may then be skipped.
    /// </summary>
    static (BlendFactor Source, BlendFactor Target) blending;
    static bool writesDepth;
    static bool twoSided;
    static bool testsDepth;

    public static void Apply(MaterialTwin material)
    {
        SetBlending(material.Blending);
        SetDepthWrites(material.WritesDepth);
        SetTwoSided(material.TwoSided);
        SetDepthTests(!material.IgnoresDepth);
    }

    public static void SetBlending((BlendFactor Source, BlendFactor Target) to)
    {
        if (blending == to)
            return;
        blending = to;
        // One and Zero mean that the new colour replaces the old one, which is the same as no
        // blending at all.
        if (to == (BlendFactor.One, BlendFactor.Zero))
        {
            Gl.Disable(GlName.Blend);
            return;
        }
        // Opacity gets factors of its own. Laying 0.5 over 0.5 gives 0.5 + 0.5 * (1 - 0.5) = 0.75;
        // with a target factor of One the two are simply added.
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

    public static void SetDepthTests(bool to)
    {
        if (testsDepth == to)
            return;
        testsDepth = to;
        if (to)
            Gl.Enable(GlName.DepthTest);
        else
            Gl.Disable(GlName.DepthTest);
    }

    /// <summary>Begins a pass: everything as solid things want it.</summary>
    public static void Reset()
    {
        (blending, writesDepth, twoSided, testsDepth) = ((BlendFactor.One, BlendFactor.Zero), true, false, true);
        // Sent without a comparison, because other code may have changed OpenGL since the fields
        // were last written.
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
        // What has no tints of its own reads white.
        Gl.VertexAttrib4f(GpuMesh.TintPlace, 1, 1, 1, 1);
        // The caches of the bound program, textures and samplers may be just as stale, so they are
        // dropped too.
        GpuProgram.Forget();
        TextureUnits.Forget();
        TextureUnits.ForgetSamplers();
    }

    /// <summary>Leaves OpenGL as the window library and the flat drawing library expect it.</summary>
    public static void Leave()
    {
        // The vertex array goes first, so that later binding by other code cannot alter a mesh's
        // own array.
        Gl.BindVertexArray(0);
        Gl.UseProgram(0);
        Gl.ActiveTexture(GlName.Texture0);
        Gl.BindTexture(GlName.Texture2D, 0);
        Gl.BindBuffer(GlName.ArrayBuffer, 0);
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
        Reset();
        // From here on OpenGL is changed past the fields, which still hold the values from Reset.
        // They disagree until Reset runs again.
        Gl.Disable(GlName.DepthTest);
        Gl.Disable(GlName.CullFace);
        Gl.FrontFace(GlName.CounterClockwise);
        Gl.Enable(GlName.Blend);
        Gl.BlendFuncSeparate(GlName.SourceAlpha, GlName.OneMinusSourceAlpha, GlName.SourceAlpha, GlName.OneMinusSourceAlpha);
    }

    /// <summary>For passes over the whole screen.</summary>
    public static void BeginScreen()
    {
        // Depth writes need no call here, since OpenGL writes no depth while the depth test is
        // off.
        SetBlending((BlendFactor.One, BlendFactor.Zero));
        SetTwoSided(true);
        SetDepthTests(false);
    }

    static uint Number(BlendFactor factor) => factor switch
    {
        BlendFactor.Zero => GlName.Zero,
        BlendFactor.SourceAlpha => GlName.SourceAlpha,
        BlendFactor.OneMinusSourceAlpha => GlName.OneMinusSourceAlpha,
        _ => GlName.One,
    };
}
