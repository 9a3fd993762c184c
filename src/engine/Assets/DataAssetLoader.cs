namespace Zelk.Engine;

/// <summary>
/// Reads records { "type": "ClassName", fields }. Kinds with an extension of their own can leave out the type.
/// </summary>
sealed class DataAssetLoader(Type assetType, string extension) : DataFileLoader(assetType, extension)
{
    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        // Whoever looks through a folder for one class passes over the others.
        if (((DataFile)decoded!).Root["type"] is { } named && DataTypes.Find(named.Text, AssetType) is { } found && !type.IsAssignableFrom(found))
            return null;
        return base.Create(file, decoded, type, assets);
    }

    protected override EngineObject? Read(DataFile data, string name, AssetStore assets) =>
        data.Problems.Count > 0 ? null : new DataReader(data, assets).Asset(data.Root, AssetType, name, assets.Announce);
}
