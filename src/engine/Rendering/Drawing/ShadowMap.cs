using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The sun's view of what the camera sees.</summary>
sealed unsafe class ShadowMap(InstanceBuffer instances, BoneBuffer bones)
{
    /// <summary>How soft an edge is, in units.</summary>
    const float Softness = 0.065f;

    /// <summary>Further apart, in texels, the few reads of an edge would miss what lies between them.</summary>
    const float Widest = 2.4f;

    static readonly ShaderForm Form = new("shadow.vert", "shadow.frag");

    static uint points;

    readonly ShadowCasters casters = new(instances, bones);
    readonly Dictionary<int, ShadowFit> fits = [];

    public void Render(Camera camera, Vector3 sunDirection, Color sunColor, bool casts, Stage stage, FrameBlock frame)
    {
        casters.Resize(casts && sunColor.R + sunColor.G + sunColor.B > 0.01f ? RenderQuality.ShadowSize : 0, camera);
        if (casters.Size == 0)
        {
            // Without a map everything lies outside it, and so in the sun.
            frame.SetSun(Matrix4x4.CreateTranslation(9, 9, 9), -Maths.Normalize(sunDirection), 0, sunColor);
            return;
        }
        var fit = fits[casters.Size] = ShadowFit.Of(camera, stage, sunDirection, casters.Size, fits.GetValueOrDefault(casters.Size));
        frame.SetSun(fit.ToMap, -fit.Direction, MathF.Min(Softness / fit.Width, Widest / fit.Size), sunColor);
        frame.Send();
        var texels = new PixelScale(default, fit.Size / fit.Width, true);
        casters.Draw(stage, camera.LayerMask, new ShadowReach(new Frustum(fit.ToClip), fit.ToClip, default, 0, texels), fit.GetHashCode(), Form);
    }

    public void Bind()
    {
        TextureUnits.Bind("uShadowMap", casters.Texture);
        if (!RenderQuality.LightsLate)
            return;
        TextureUnits.Bind("uShadowPoints", casters.Texture);
        Gl.BindSampler((uint)TextureUnits.Of("uShadowPoints"), points == 0 ? points = Points() : points);
    }

    /// <summary>Reads single texels, which costs the processor a third of reading between them.</summary>
    static uint Points()
    {
        var made = Gl.New(Gl.GenSamplers);
        foreach (var filter in new[] { GlName.MinFilter, GlName.MagFilter })
            Gl.SamplerParameteri(made, filter, GlName.Nearest);
        foreach (var wrap in new[] { GlName.WrapS, GlName.WrapT })
            Gl.SamplerParameteri(made, wrap, GlName.ClampToEdge);
        Gl.SamplerParameteri(made, GlName.CompareMode, (int)GlName.CompareToTexture);
        Gl.SamplerParameteri(made, GlName.CompareFunction, (int)GlName.LessOrEqual);
        return made;
    }
}
