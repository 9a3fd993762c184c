using Zelk.Engine;

namespace Zelk;

public static class RefUtils
{
    const string ResourceFolder = "assets/resources/";

    /// <summary>The extension under which assets of a type are stored.</summary>
    public static string GetExt(Type type) => type.Name switch
    {
        nameof(AnimationOverrides) => ResourceManager.EXT_OVERRIDE_CONTROLLER,
        nameof(Texture) or nameof(Sprite) => ResourceManager.EXT_TEXTURE,
        nameof(AnimationClip) => ResourceManager.EXT_ANIMATION,
        nameof(AudioClip) => ResourceManager.EXT_AUDIO,
        nameof(Template) => ResourceManager.EXT_TEMPLATE,
        nameof(Material) => ResourceManager.EXT_MATERIAL,
        nameof(TextAsset) => ResourceManager.EXT_SCRIPT,
        _ => ResourceManager.EXT_ASSET,
    };

    /// <summary>Cuts a project path down to the stored one; keeps the old one when it lies elsewhere.</summary>
    public static string ConvertAssetPathToResPath(string path, string prev)
    {
        var at = path.IndexOf(ResourceFolder, StringComparison.OrdinalIgnoreCase);
        if (at < 0)
            return prev;
        var rest = path.Remove(at, ResourceFolder.Length);
        var dot = rest.LastIndexOf('.');
        return dot < 0 ? prev : rest[..dot];
    }
}
