namespace Zelk.Engine;

/// <summary>Makes one type of asset from files with certain extensions.</summary>
public abstract class AssetLoader
{
    public abstract Type AssetType { get; }

    /// <summary>With the dot, the preferred one first.</summary>
    public abstract IReadOnlyList<string> Extensions { get; }

    /// <summary>The slow part, which may run on another thread: touch nothing shared.</summary>
    public virtual object? Decode(AssetFile file) => null;

    /// <summary>The rest, on the game's thread. <paramref name="type"/> is the type asked for.</summary>
    public abstract EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets);
}

/// <summary>A loader written as one function.</summary>
public sealed class AssetLoader<T>(Func<AssetFile, T?> create, params string[] extensions) : AssetLoader where T : EngineObject
{
    public override Type AssetType => typeof(T);

    public override IReadOnlyList<string> Extensions => extensions;

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) => create(file);
}
