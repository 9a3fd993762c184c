/*
 * Sets a material's tag, blend factors, depth writing, keywords and queue together, so that
 * nothing of its former mode remains.
 */
namespace Zelk;

public static class StandartShaderUtils
{
    const string Cut = "_ALPHATEST_ON";
    const string Fading = "_ALPHABLEND_ON";
    const string Clear = "_ALPHAPREMULTIPLY_ON";

    public static void SetupMaterialWithBlendMode(Material material, BlendMode blendMode)
    {
        // An undefined mode leaves the material untouched, so the default arm below serves Opaque
        // alone.
        if (!Enum.IsDefined(blendMode))
            return;
        var (tag, source, target, depth, keyword, queue) = blendMode switch
        {
            BlendMode.Cutout => ("TransparentCutout", BlendFactor.One, BlendFactor.Zero, 1, Cut, 2450),
            BlendMode.Fade => ("Transparent", BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha, 0, Fading, 3000),
            BlendMode.Transparent => ("Transparent", BlendFactor.One, BlendFactor.OneMinusSourceAlpha, 0, Clear, 3000),
            _ => ("", BlendFactor.One, BlendFactor.Zero, 1, "", -1),
        };
        material.Tags["RenderType"] = tag;
        material.Values.Set("_SrcBlend", (int)source);
        material.Values.Set("_DstBlend", (int)target);
        material.Values.Set("_ZWrite", depth);
        // Turns on the chosen keyword and the other two off; for Opaque the keyword is empty and
        // matches none, so all three go off.
        foreach (var each in new[] { Cut, Fading, Clear })
            material.SetKeyword(each, each == keyword);
        material.Queue = queue;
    }
}
