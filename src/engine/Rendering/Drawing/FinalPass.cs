/*
 * Draws a camera's gathered light to an output with one screen-filling triangle that applies
 * exposure, contrast, colours and vignette. Before that, Glow may build a blurred picture of the
 * bright parts: it shrinks the light through a chain of surfaces, then adds them back from the
 * smallest to the largest. The chain belongs to the LightSurface, so a second drawing of the same
 * light can reuse it.
 */
using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Turns the light a camera gathered into a picture.</summary>
sealed unsafe class FinalPass
{
    readonly ShaderForm bright = new("screen.vert", "bright.frag");
    readonly ShaderForm soften = new("screen.vert", "soften.frag");
    /// <summary>
    /// Draw picks by index: 2 for smoothing plus 1 for equal sizes, so 3 is the form with both.
    /// </summary>
    readonly ShaderForm[] forms =
    [
        new("screen.vert", "final.frag"), new("screen.vert", "final.frag", "SAME_SIZE"),
        new("screen.vert", "final.frag", "SMOOTH"), new("screen.vert", "final.frag", "SMOOTH SAME_SIZE"),
    ];

    /// <param name="isWhole">False where clear parts are laid over something else: their colour must not reach the edges.</param>
    /// <param name="output">What the picture goes to.</param>
    /// <param name="again">The same light was drawn before, and its glow is still there.</param>
    public void Draw(LightSurface gathered, Grade grade, bool isWhole, in ScreenOutput output, bool again = false)
    {
        var light = gathered.Picture;
        GlState.BeginScreen();
        // Has to come before output.Bind, because Glow binds surfaces of its own as targets.
        var shine = grade.Glow > 0 && isWhole ? Glow(light, gathered.Glow, again) : 0;
        output.Bind();
        var sameSize = output.Width == light.Width && output.Height == light.Height;
        var program = forms[(RenderQuality.Smooths && isWhole ? 2 : 0) + (sameSize ? 1 : 0)].Program();
        program.Use();
        program.Set("uTexel", new Vector4(1f / light.Width, 1f / light.Height, 0, 0));
        program.Set("uGrade", new Vector4(grade.Exposure, shine == 0 ? 0 : grade.Glow, grade.Contrast, grade.Saturation));
        program.Set("uLift", new Vector4(grade.Lift.R, grade.Lift.G, grade.Lift.B, isWhole ? grade.Vignette : 0));
        program.Set("uGain", new Vector4(grade.Gain.R, grade.Gain.G, grade.Gain.B, 1));
        TextureUnits.Bind("uPicture", light.Color);
        TextureUnits.Bind("uGlow", shine == 0 ? TextureUnits.White : shine);
        // The picture's colour is added as it is, taken as already multiplied by its alpha, over
        // what the output holds.
        if (output.Blends)
            GlState.SetBlending((BlendFactor.One, BlendFactor.OneMinusSourceAlpha));
        ScreenTriangle.Draw();
        Traffic.Add(light.Width, light.Height, 8);
        Traffic.Add(output.Width, output.Height, 4);
    }

    /// <summary>
    /// Gives the texture of the largest level, or 0 when the quality allows no steps; Draw then
    /// binds white and sets the strength to 0.
    /// </summary>
    uint Glow(Surface light, List<Surface> glow, bool again)
    {
        var steps = RenderQuality.GlowSteps;
        if (steps == 0)
            return 0;
        if (again && glow.Count > 0)
            return glow[0].Color;
        // The list grows but does not shrink: after a change from 5 steps to 3, the last two
        // surfaces stay unused.
        while (glow.Count < steps)
            glow.Add(new Surface(RenderQuality.IsSoftware ? GlName.Rgba16F : GlName.R11G11B10F, false));
        var (width, height) = (light.Width / RenderQuality.GlowShrink, light.Height / RenderQuality.GlowShrink);
        for (var i = 0; i < steps; i++)
        {
            // A first level of 480 by 270 is followed by 240 by 135 and 120 by 67.
            glow[i].Resize(width >> i, height >> i);
            glow[i].Bind();
            var source = i == 0 ? light : glow[i - 1];
            Pass((i == 0 ? bright : soften).Program(), source, 0, 1);
            Traffic.Add(source.Width, source.Height, i == 0 ? 8 : 4);
            Traffic.Add(glow[i].Width, glow[i].Height, 4);
        }
        // With 3 steps, level 2 is added to level 1, then that sum to level 0. The other direction
        // would lose what the smaller levels bring.
        for (var i = steps - 2; i >= 0; i--)
        {
            glow[i].Bind();
            GlState.SetBlending((BlendFactor.One, BlendFactor.One));
            Pass(soften.Program(), glow[i + 1], 1, 0.75f);
            Traffic.Add(glow[i].Width, glow[i].Height, 9);
        }
        // Back to plain replacing, or the final triangle would be added to the output.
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
