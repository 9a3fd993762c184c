namespace Zelk.Engine;

/// <summary>Other looks of the same assets: a small screen has buttons of its own, under the names that everybody uses.</summary>
public sealed partial class AssetStore
{
    readonly HashSet<string> variants = [];
    string variantFolder = "";

    /// <summary>
    /// Files in this folder take the place of those whose path below the content is the same. One that names its own path
    /// means the usual asset, and so builds on it. What is loaded already stays as it is.
    /// </summary>
    public string VariantFolder
    {
        get => variantFolder;
        set
        {
            if (variantFolder == value)
                return;
            variantFolder = value;
            variants.Clear();
            if (value.Length > 0)
                variants.UnionWith(PathsOf(typeof(EngineObject), value).Select(x => x[(value.Length + 1)..]));
            // Templates hold others, so none can be trusted any more.
            foreach (var atPath in entries.Values)
                atPath.RemoveAll(static x => x.Asset is Template);
        }
    }

    string Varied(string path)
    {
        if (!variants.Contains(path))
            return path;
        var varied = $"{variantFolder}/{path}";
        return making.Exists(x => x.Path == varied) ? path : varied;
    }
}
