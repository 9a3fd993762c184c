using Zelk.Engine;

namespace Zelk;

/// <summary>An add-on's assets. Names are full paths in lower case with the extension.</summary>
public abstract class Bundle
{
    /// <summary>The asset, or none when there is none of that type.</summary>
    public abstract EngineObject? LoadAsset(string name, Type type);

    public abstract void Unload(bool unloadAllLoadedObjects);

    public abstract bool Contains(string name);

    public abstract string[] GetAllAssetNames();

    /// <summary>This add-on's own file, also where another one's takes its place.</summary>
    public virtual byte[]? ReadFile(string name) => LoadAsset<TextAsset>(name).Exists(out var text) ? text.Bytes : null;

    public EngineObject? LoadAsset(string name) => LoadAsset(name, typeof(EngineObject));

    public T? LoadAsset<T>(string name) where T : EngineObject => (T?)LoadAsset(name, typeof(T));
}

/// <summary>An add-on file that the player put into the data folder.</summary>
public sealed class EngineBundle(string modName, AssetBundle assetBundle) : Bundle
{
    public readonly string modName = modName;
    public readonly AssetBundle assetBundle = assetBundle;

    public override EngineObject? LoadAsset(string name, Type type) => assetBundle.Load(name, type);

    public override void Unload(bool unloadAllLoadedObjects) => assetBundle.Unload(unloadAllLoadedObjects);

    public override bool Contains(string name) => assetBundle.Contains(name);

    public override string[] GetAllAssetNames() => assetBundle.GetAllAssetNames();

    public override byte[]? ReadFile(string name) => assetBundle.ReadFile(name);
}
