using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The hour's sky, changed by the values of the sky's material.</summary>
sealed class SkyPass
{
    const string Tint = "_SkyTint";
    const string Ground = "_GroundColor";
    const string Thickness = "_AtmosphereThickness";

    static readonly ShaderValues Usual = Shader.Find("Sky").Defaults;

    readonly ShaderForm form = new("screen.vert", "sky.frag");

    public void Draw(Material? sky)
    {
        var program = form.Program();
        program.Use();
        program.Set("uSky", Change(sky, Tint) with { W = sky != null && sky.Has(Thickness) ? sky.Values.Float(Thickness) : 1 });
        program.Set("uGround", Change(sky, Ground));
        GlState.SetTwoSided(true);
        GlState.SetDepthWrites(false);
        // The triangle lies at the far end, so only what nothing else covers is painted.
        ScreenTriangle.Draw();
    }

    /// <summary>How a colour differs from the one that leaves the hour's sky as it is.</summary>
    static Vector4 Change(Material? sky, string name)
    {
        if (sky == null || !sky.Has(name))
            return Vector4.One;
        var (now, usual) = (sky.Values.Color(name).ToLinear(), Usual.Color(name).ToLinear());
        return Vector4.Min(new Vector4(now.R / usual.R, now.G / usual.G, now.B / usual.B, 1), new Vector4(4));
    }
}
