using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Turns the light a camera gathered into a picture.</summary>
sealed unsafe class FinalPass
{
    readonly ShaderForm bright = new("screen.vert", "bright.frag");
    readonly ShaderForm soften = new("screen.vert", "soften.frag");
    readonly ShaderForm final = new("screen.vert", "final.frag");
    readonly ShaderForm finalWithAlpha = new("screen.vert", "final.frag", "KEEP_ALPHA");
    readonly ShaderForm smooth = new("screen.vert", "smooth.frag");
    readonly List<Surface> glow = [];
    readonly Surface plain = new(GlName.Rgba8, false);

    /// <param name="draw">Binds what the picture goes to.</param>
    public void Draw(Surface light, Grade grade, bool keepAlpha, ScreenOutput draw)
    {
        GlState.BeginScreen();
        var shine = grade.Glow > 0 && !keepAlpha ? Glow(light) : 0;
        var smooths = RenderQuality.Smooths && !keepAlpha;
        if (smooths)
        {
            plain.Resize(light.Width, light.Height);
            plain.Bind();
        }
        else
            draw.Bind();
        var program = (keepAlpha ? finalWithAlpha : final).Program();
        program.Use();
        program.Set("uGrade", new Vector4(grade.Exposure, shine == 0 ? 0 : grade.Glow, grade.Contrast, grade.Saturation));
        program.Set("uLift", new Vector4(grade.Lift.R, grade.Lift.G, grade.Lift.B, keepAlpha ? 0 : grade.Vignette));
        program.Set("uGain", new Vector4(grade.Gain.R, grade.Gain.G, grade.Gain.B, 1));
        TextureUnits.Bind("uPicture", light.Color);
        TextureUnits.Bind("uGlow", shine == 0 ? TextureUnits.White : shine);
        if (!smooths && draw.Blends)
            GlState.SetBlending((BlendFactor.One, BlendFactor.OneMinusSourceAlpha));
        ScreenTriangle.Draw();
        if (!smooths)
            return;
        draw.Bind();
        program = smooth.Program();
        program.Use();
        program.Set("uTexel", new Vector4(1f / light.Width, 1f / light.Height, 0, 0));
        TextureUnits.Bind("uPicture", plain.Color);
        ScreenTriangle.Draw();
    }

    uint Glow(Surface light)
    {
        var steps = RenderQuality.GlowSteps;
        if (steps == 0)
            return 0;
        while (glow.Count < steps)
            glow.Add(new Surface(GlName.R11G11B10F, false));
        var (width, height) = (light.Width / 2, light.Height / 2);
        for (var i = 0; i < steps; i++)
        {
            glow[i].Resize(width >> i, height >> i);
            glow[i].Bind();
            var source = i == 0 ? light : glow[i - 1];
            Pass((i == 0 ? bright : soften).Program(), source, 0, 1);
        }
        for (var i = steps - 2; i >= 0; i--)
        {
            glow[i].Bind();
            GlState.SetBlending((BlendFactor.One, BlendFactor.One));
            Pass(soften.Program(), glow[i + 1], 1, 0.75f);
        }
        GlState.SetBlending((BlendFactor.One, BlendFactor.Zero));
        return glow[0].Color;
    }

    static void Pass(GpuProgram program, Surface source, float up, float strength)
    {
        program.Use();
        program.Set("uTexel", new Vector4(1f / source.Width, 1f / source.Height, up, strength));
        TextureUnits.Bind("uPicture", source.Color);
        ScreenTriangle.Draw();
    }
}
