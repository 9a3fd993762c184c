namespace Zelk.Engine;

/// <summary>One table of layers for physics and drawing. A mask has one bit a layer.</summary>
public static class Layers
{
    /// <summary>Rays pass through this one unless a mask names it.</summary>
    public const int Unhittable = 2;

    public const int DefaultMask = ~(1 << Unhittable);

    static readonly string[] Names =
    [
        "Default", "Terrain", "", "Level", "Water", "Character", "Particles", "Ragdoll", "UI", "CustomRT",
    ];

    public static IReadOnlyList<string> All => Names;

    /// <summary>The layer's number, or -1 for a name that no layer has.</summary>
    public static int Find(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);

    public static string NameOf(int layer) => layer >= 0 && layer < Names.Length ? Names[layer] : "";

    public static bool Has(int mask, int layer) => (mask & (1 << layer)) != 0;

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Find(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }
}
