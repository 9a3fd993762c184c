using Zelk.Engine;
using Zelk.Utils;

namespace Zelk;

/// <summary>A stored path of an asset, which is loaded when first asked for. Data files write it as one text.</summary>
public class RefResource<T> : IAssetLink where T : EngineObject
{
    /// <summary>Without extension, from the content folder.</summary>
    public string path = "";

    [NonSerialized]
    T? _cache;

    [NonSerialized]
    bool _isAddressable;

    string IAssetLink.AssetPath => path;

    Type IAssetLink.AssetType => typeof(T);

    public bool IsValid() => path.Length > 0;

    public T? Get()
    {
        if (_cache != null || path.Length == 0)
            return _cache;
        _cache = ResourceManager.Load<T>(path, RefUtils.GetExt(typeof(T)));
        if (_cache == null)
            LogMissing();
        return _cache;
    }

    /// <summary>Calls back at once when nothing is left to load.</summary>
    public void GetAsync(Action<T?>? onResult)
    {
        if (_cache != null || path.Length == 0)
        {
            onResult?.Invoke(_cache);
            return;
        }
        _isAddressable = ResourceManager.LoadAsync<T>(path, RefUtils.GetExt(typeof(T)), asset =>
        {
            _cache = asset;
            if (asset == null)
                LogMissing();
            if (!CallbackHelper.InvokeSafe(onResult, asset))
                Log.Warning($"Calling callback for dead object, with resource at {path}, of type {typeof(T).Name}");
        });
    }

    public void Release()
    {
        if (_cache == null)
            return;
        ResourceManager.Release(_cache, _isAddressable);
        _cache = null;
    }

    void ITextForm.ReadText(string text) => path = text;

    void LogMissing() => Log.Error($"Cannot load resource at {path}, of type {typeof(T).Name}");
}
