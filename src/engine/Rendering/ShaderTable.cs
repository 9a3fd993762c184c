/*
 * Gives a new shader its default values and its place in the drawing order, and tells which names
 * have a look of their own. Shader's constructor asks HasOwnLook whether the name needs "Standard"
 * in front; Shader.Find then sends the new shader through SetUp.
 */
using Zelk.Engine.Drawing;

namespace Zelk.Engine;

/// <summary>The properties that each kind of shader offers.</summary>
static class ShaderTable
{
    public const int Solid = 2000;
    public const int CutOut = 2450;
    public const int Blended = 3000;

    /// <summary>Surfaces of ordinary things.</summary>
    static readonly string[] Surfaces = ["Standard", "Skin", "Cloth", "Hair", "Foliage", "Glass"];

    static readonly string[] Others =
    [
        "Water", "Unlit", "Blended", "Additive", "Highlight", "Outline", "Stencil", "Cells", "Mark", "Smoke", "Rain", "Sparks",
        "Scan", "Atmosphere", "Decal", "Fog", "Sky", "Blur", "Hallucination", "NightVision", "Map", "Veil",
    ];

    public static IEnumerable<string> Names => Surfaces.Concat(Others);

    /// <summary>
    /// A kind outside the list still counts if a fragment text lies under its lower-case name:
    /// "Lava" would need "lava.frag".
    /// </summary>
    public static bool HasOwnLook(string kind) => Others.Contains(kind) || ShaderText.Exists(kind.ToLowerInvariant() + ".frag");

    public static bool IsKnown(string name) => name.Contains("Standard") || Surfaces.Contains(name) || HasOwnLook(name);

    /// <summary>
    /// Fills the shader in place and returns it. The three values at the top go to each kind; a
    /// case may replace them, as "Glass" does with "_Color". Kinds without a case keep queue 2000.
    /// </summary>
    public static Shader SetUp(Shader shader)
    {
        var values = shader.Defaults;
        values.Set("_Color", Color.White);
        values.Set("_EmissionColor", Color.Black);
        values.Set("_Cutoff", 0.5f);
        // Find has cut off a leading "Standard ", so "Standard Glass" arrives here as "Glass".
        switch (shader.Kind)
        {
            case "Water":
                // Lower queues within the blended range: decals and cells 2980, marks 2985, water
                // 2990, fog 2995, the rest 3000.
                shader.Queue = Blended - 10;
                break;
            case "Decal":
                values.Set("_MaskColor", Color.White);
                shader.Queue = Blended - 20;
                break;
            case "Fog":
                values.Set("_Wide", 1);
                shader.Queue = Blended - 5;
                break;
            case "Cells":
                values.Set("_Color", Color.Hex("#ffc266"));
                values.Set("_Fill", 1);
                shader.Queue = Blended - 20;
                break;
            case "Glass":
                values.Set("_Color", new Color(0.75f, 0.85f, 0.85f, 0.35f));
                shader.Queue = Blended;
                break;
            case "Mark":
                shader.Queue = Blended - 15;
                break;
            case "Blended" or "Additive" or "Highlight" or "Outline" or "Smoke" or "Sparks" or "Rain" or "Scan" or "Atmosphere":
                shader.Queue = Blended;
                break;
            case "Sky":
                values.Set("_AtmosphereThickness", 1);
                values.Set("_SkyTint", new Color(0.5f, 0.5f, 0.5f));
                values.Set("_GroundColor", new Color(0.37f, 0.35f, 0.34f));
                break;
        }
        return shader;
    }
}
