namespace Zelk.Engine;

/// <summary>The materials that models name. One from "Materials/" comes first, else the shader of that name serves.</summary>
static class Materials
{
    static readonly Dictionary<(string, bool), Material> Plain = [];

    public static Material Named(AssetStore assets, string name, bool twoSided = false)
    {
        if (assets.Load<Material>("Materials/" + name) is { } authored)
            return authored;
        if (Plain.TryGetValue((name, twoSided), out var known) && known != null)
            return known;
        var made = new Material(name);
        if (twoSided)
            made.SetKeyword("_DOUBLESIDED", true);
        return Plain[(name, twoSided)] = made;
    }
}
