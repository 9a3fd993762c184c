/*
 * Finds the files, defines and drawing states that belong to a shader. Of looks the shader up and
 * lets Make build a form from its kind the first time; later calls share that form and with it the
 * programs it has compiled.
 */
namespace Zelk.Engine.Drawing;

/// <summary>Which files draw which shader. An unknown name is drawn as an ordinary surface.</summary>
static class ShaderForms
{
    /// <summary>
    /// Forms can stay here when the quality changes, because each one throws away its own outdated
    /// programs.
    /// </summary>
    static readonly Dictionary<Shader, ShaderForm> Known = [];

    public static ShaderForm Of(Shader shader)
    {
        if (!Known.TryGetValue(shader, out var form))
            Known[shader] = form = Make(shader.Kind);
        return form;
    }

    /// <summary>
    /// Names are matched with their case. A form that blends writes no depth, so that it does not
    /// hide what is drawn behind it afterwards. A name outside the table is tried as a file in
    /// lower case: "Blur" becomes a screen shader if blur.frag exists, and an ordinary surface if
    /// not.
    /// </summary>
    static ShaderForm Make(string name) => name switch
    {
        "Skin" => new ShaderForm("surface.vert", "surface.frag", "SKIN"),
        "Hair" => new ShaderForm("surface.vert", "surface.frag", "SHINE") { TwoSided = true },
        "Cloth" => new ShaderForm("surface.vert", "surface.frag") { TwoSided = true },
        "Foliage" => new ShaderForm("surface.vert", "surface.frag", "SWAY") { TwoSided = true },
        "Water" => new ShaderForm("surface.vert", "water.frag") { Blending = Laid, WritesDepth = false, ReadsDepth = true },
        "Glass" => new ShaderForm("surface.vert", "surface.frag", "SHINE BLENDED") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Unlit" => new ShaderForm("surface.vert", "unlit.frag") { TwoSided = true },
        "Blended" => new ShaderForm("surface.vert", "unlit.frag") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Mark" => new ShaderForm("surface.vert", "unlit.frag", "ON_GROUND") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Additive" => new ShaderForm("surface.vert", "unlit.frag") { Blending = Added, WritesDepth = false, TwoSided = true },
        "Highlight" => new ShaderForm("surface.vert", "highlight.frag") { Blending = Added, WritesDepth = false },
        "Outline" => new ShaderForm("surface.vert", "outline.frag") { TwoSided = true },
        "Cells" => new ShaderForm("surface.vert", "cells.frag", "TEXTURED ON_GROUND") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Smoke" => new ShaderForm("particle.vert", "particle.frag", "CLOUDY") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Rain" => new ShaderForm("particle.vert", "particle.frag") { Blending = Laid, WritesDepth = false, TwoSided = true },
        "Sparks" => new ShaderForm("particle.vert", "particle.frag") { Blending = Added, WritesDepth = false, TwoSided = true },
        "Scan" or "Atmosphere" or "Decal" or "Fog" => new ShaderForm("surface.vert", name.ToLowerInvariant() + ".frag")
        {
            Blending = Laid,
            WritesDepth = false,
            ReadsDepth = true,
            IgnoresDepth = true,
            TwoSided = name is not ("Decal" or "Fog"),
        },
        _ => ShaderText.Exists(name.ToLowerInvariant() + ".frag")
            ? new ShaderForm("screen.vert", name.ToLowerInvariant() + ".frag")
            : new ShaderForm("surface.vert", "surface.frag"),
    };

    /// <summary>
    /// Covers by alpha: at 0.25, a quarter of the new colour is mixed with three quarters of the
    /// old.
    /// </summary>
    static (BlendFactor, BlendFactor) Laid => (BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha);

    /// <summary>
    /// Adds light and keeps all of the old colour, so it never darkens and the order of such things
    /// makes no difference.
    /// </summary>
    static (BlendFactor, BlendFactor) Added => (BlendFactor.SourceAlpha, BlendFactor.One);
}
