using Zelk.Engine;
using Zelk.Utils;

namespace Zelk;

/// <summary>
/// The one way to assets: by path without extension, from the add-ons first, then from the game's own files.
/// Some folders can also be loaded in the background; such assets are counted and given back at a level change.
/// </summary>
public static class ResourceManager
{
    public const string EXT_ASSET = ".asset";
    public const string EXT_SCRIPT = ".json";
    public const string EXT_TEMPLATE = ".template";
    public const string EXT_TEXTURE = ".png";
    public const string EXT_TEXTURE_JPG = ".jpg";
    public const string EXT_MATERIAL = ".mat";
    public const string EXT_AUDIO = ".ogg";
    public const string EXT_OVERRIDE_CONTROLLER = ".overrides";
    public const string EXT_CONTROLLER = ".controller";
    public const string EXT_ANIMATION = ".fbx";

    const string BundleRoot = "assets/resources/";

    static readonly Dictionary<string, string> _resourcesToAddressable = new()
    {
        ["Particles"] = "Assets/Graphics/",
        ["Geometry"] = "Assets/Graphics/Models/",
        ["Levels"] = "Assets/",
        ["Models"] = "Assets/",
        ["UI"] = "Assets/",
        ["Events"] = "Assets/",
    };

    /// <summary>How often each asset was asked for in the background, by its id.</summary>
    static readonly Dictionary<int, int> _loadedAddressables = [];
    static readonly List<Bundle> _bundles = [];

    /// <summary>Where the add-ons of the player lie.</summary>
    public static string DlcPath => Files.DataFolder + "/";

    public static T? Load<T>(string path, string ext) where T : EngineObject =>
        FindBundle(path, ext) is { } bundle ? bundle.LoadAsset(BundleName(path, ext), typeof(T)) as T : App.Current.Assets.Load<T>(path);

    public static EngineObject? Load(string path, string ext) =>
        FindBundle(path, ext) is { } bundle ? bundle.LoadAsset(BundleName(path, ext)) : App.Current.Assets.Load(path, TypeOf(ext));

    /// <summary>There is such a file; it is not opened.</summary>
    public static bool Has<T>(string path, string ext) where T : EngineObject =>
        FindBundle(path, ext) is not null || App.Current.Assets.Has(path, typeof(T));

    /// <summary>All assets of a type in a folder and below; an add-on's asset takes the place of one of the same name.</summary>
    public static T[] LoadAll<T>(string path, string ext) where T : EngineObject
    {
        var found = App.Current.Assets.LoadAll<T>(path.TrimEnd('/'));
        foreach (var bundle in _bundles)
        {
            foreach (var name in bundle.GetAllAssetNames())
            {
                if (!name.Contains(BundleRoot + path.ToLowerInvariant(), StringComparison.Ordinal) || !name.Contains(ext, StringComparison.Ordinal)
                    || bundle.LoadAsset(name, typeof(T)) is not T asset)
                    continue;
                var same = found.FindIndex(x => x.Name.Equals(asset.Name, StringComparison.OrdinalIgnoreCase));
                if (same >= 0)
                    found[same] = asset;
                else
                    found.Add(asset);
            }
        }
        return [.. found];
    }

    /// <summary>The text files of all add-ons in a folder. Of two with the same name the one that wins comes last.</summary>
    public static IEnumerable<(string Name, TextAsset Text)> ReadAddOnTexts(string folder)
    {
        var start = BundleName(folder, "/");
        foreach (var bundle in Enumerable.Reverse(_bundles))
            foreach (var name in bundle.GetAllAssetNames().Where(x => x.StartsWith(start, StringComparison.Ordinal) && x.EndsWith(EXT_SCRIPT, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
                if (bundle.ReadFile(name) is { } bytes)
                    yield return (name, new TextAsset(bytes));
    }

    /// <summary>Calls back exactly once: before it returns false, or in a later frame.</summary>
    public static bool LoadAsync<T>(string path, string ext, Action<T?>? onResult) where T : EngineObject
    {
        if (FindBundle(path, ext) is null && LoadAddressableAsync(path, ext, onResult))
            return true;
        onResult?.Invoke(Load<T>(path, ext));
        return false;
    }

    public static bool LoadAddressableAsync<T>(string path, string ext, Action<T?>? onResult) where T : EngineObject
    {
        if (GetAddressablePath(path, ext).Length == 0)
            return false;
        App.Current.Assets.LoadInBackground<T>(path, asset =>
        {
            if (asset != null)
                _loadedAddressables[asset.Id] = CountLoaded(asset) + 1;
            if (!CallbackHelper.InvokeSafe(onResult, asset))
                Log.Warning($"Calling callback for dead object, with resource at {path}, of type {typeof(T).Name}");
        });
        return true;
    }

    /// <summary>
    /// Gives up the caller's hold; the asset itself goes when nothing uses it any more. What was loaded in the background
    /// belongs to a place, and the party may soon be back: the asset store keeps it for a while.
    /// </summary>
    public static void Release<T>(T? asset, bool isAddressable) where T : EngineObject
    {
        if (asset == null)
            return;
        if (!isAddressable)
            App.Current.Assets.Release(asset);
        else if (CountLoaded(asset) is > 1 and var count)
            _loadedAddressables[asset.Id] = count - 1;
        else
            _loadedAddressables.Remove(asset.Id);
    }

    /// <summary>The kind selects nothing: all that was loaded in the background is given back.</summary>
    public static void ReleaseAllAddressables(AddressableKind kind) => _loadedAddressables.Clear();

    public static void AddBundle(string modName, AssetBundle? bundle) =>
        AddBundle(modName, bundle == null ? null : new EngineBundle(modName, bundle));

    public static void AddBundle(string modName, Bundle? bundle)
    {
        if (bundle is null)
        {
            Log.Error($"Bundle load error, please update sdk and rebuild bundle:{modName}");
            return;
        }
        _bundles.Add(bundle);
        Log.Info($"Asset bundle added:{modName}");
    }

    /// <summary>Where a path is found in the background, or nothing for folders that are not.</summary>
    public static string GetAddressablePath(string path, string ext)
    {
        var slash = path.IndexOf('/');
        return _resourcesToAddressable.TryGetValue(slash > 0 ? path[..slash] : path, out var prefix) ? prefix + path + ext : "";
    }

    /// <summary>Forgets all add-ons, for tests and a new start of the application.</summary>
    internal static void RemoveBundles()
    {
        foreach (var bundle in _bundles)
            bundle.Unload(false);
        _bundles.Clear();
    }

    internal static int CountLoaded(EngineObject asset) => _loadedAddressables.GetValueOrDefault(asset.Id);

    static Bundle? FindBundle(string path, string ext)
    {
        if (_bundles.Count == 0)
            return null;
        var name = BundleName(path, ext);
        return _bundles.Find(x => x.Contains(name));
    }

    /// <summary>Several assets may share a path and differ in kind.</summary>
    static Type TypeOf(string ext)
    {
        foreach (var loader in App.Current.Assets.Loaders)
            if (loader.Extensions.Contains(ext))
                return loader.AssetType;
        return typeof(EngineObject);
    }

    static string BundleName(string path, string ext) => BundleRoot + path.ToLowerInvariant() + ext;
}

public enum AddressableKind
{
    None,
    Static,
    Dynamic,
}
