/*
 * DataFileLoader parses the file, has TemplateReader build the template from it, then reports its
 * problems.
 */
namespace Zelk.Engine;

sealed class TemplateLoader() : DataFileLoader(typeof(Template), Extension)
{
    public const string Extension = ".template";

    protected override EngineObject? Read(DataFile data, string name, AssetStore assets) => TemplateReader.Read(data, assets, name);
}
