namespace Zelk.Engine;

sealed class TemplateLoader : AssetLoader
{
    public override Type AssetType => typeof(Template);

    public override IReadOnlyList<string> Extensions { get; } = [".template"];

    public override object Decode(AssetFile file) => DataFile.Parse(file.FullName, file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        var data = (DataFile)decoded!;
        var template = TemplateReader.Read(data, assets, file.Name);
        assets.Report(data);
        return template;
    }
}
