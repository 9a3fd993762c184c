namespace Zelk.Engine;

/// <summary>Reads records { "type": "ClassName", fields }.</summary>
sealed class DataAssetLoader : AssetLoader
{
    public override Type AssetType => typeof(DataAsset);

    public override IReadOnlyList<string> Extensions { get; } = [".asset"];

    public override object Decode(AssetFile file) => DataFile.Parse(file.FullName, file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        var data = (DataFile)decoded!;
        var asset = Read(file, data, assets);
        assets.Report(data);
        return asset;
    }

    static DataAsset? Read(AssetFile file, DataFile data, AssetStore assets)
    {
        if (data.Problems.Count > 0)
            return null;
        var name = data.Root["type"]?.Text ?? "";
        var type = DataTypes.Find(name, typeof(DataAsset));
        if (type is null)
        {
            data.Report(data.Root["type"] ?? data.Root, "type", $"there is no data asset of this class; {DataReader.Suggest(name, DataTypes.NamesOf(typeof(DataAsset)))}");
            return null;
        }
        var asset = (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.Name = file.Name;
        new DataReader(data, assets).Fill(asset, data.Root, "type");
        asset.OnLoaded();
        return asset;
    }
}
