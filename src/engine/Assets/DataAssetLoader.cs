namespace Zelk.Engine;

/// <summary>
/// Reads records { "type": "ClassName", fields }. Kinds with an extension of their own can leave out the type.
/// </summary>
sealed class DataAssetLoader(Type assetType, string extension) : AssetLoader
{
    public override Type AssetType => assetType;

    public override IReadOnlyList<string> Extensions { get; } = [extension];

    public override object Decode(AssetFile file) => DataFile.Parse(file.FullName, file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        var data = (DataFile)decoded!;
        // Whoever looks through a folder for one class passes over the others.
        if (data.Root["type"] is { } named && DataTypes.Find(named.Text, assetType) is { } found && !type.IsAssignableFrom(found))
            return null;
        var asset = data.Problems.Count > 0 ? null : new DataReader(data, assets).Asset(data.Root, assetType, file.Name, assets.Announce);
        assets.Report(data);
        return asset;
    }
}
