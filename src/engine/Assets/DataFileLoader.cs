namespace Zelk.Engine;

/// <summary>Makes assets from data files, and reports every mistake in them.</summary>
abstract class DataFileLoader(Type assetType, string extension) : AssetLoader
{
    public sealed override Type AssetType => assetType;

    public sealed override IReadOnlyList<string> Extensions { get; } = [extension];

    public sealed override object Decode(AssetFile file) => DataFile.Parse(file.FullName, file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        var data = (DataFile)decoded!;
        var asset = Read(data, file.Name, assets);
        assets.Report(data);
        return asset;
    }

    /// <summary>The file may have problems already; it is up to each kind what it makes of the rest.</summary>
    protected abstract EngineObject? Read(DataFile data, string name, AssetStore assets);
}
