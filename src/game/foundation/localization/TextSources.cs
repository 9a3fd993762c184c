using JSon;
using Zelk.Engine;

namespace Zelk;

/// <summary>
/// The texts as they are written: content/Texts/LANGUAGE/KIND/GROUP.json, where the group is the first part of
/// the keys. Groups of a few texts share the file small.json. What a language lacks is taken from the English texts.
/// Add-ons have such files, too, and change only the texts that stand in them.
/// </summary>
static class TextSources
{
    const string Root = "Texts/";
    const string Complete = "en";
    const string SmallGroups = "small";

    public static bool Has(string language) =>
        App.Current.Assets.ListFiles(Root + language).Any() || ResourceManager.ReadAddOnTexts(Root + language).Any();

    /// <summary>The table of a language, or none when there are no texts at all.</summary>
    public static byte[]? Pack(string language)
    {
        if (!Has(Complete) && !Has(language))
            return null;
        return new TableBuilder(new RepeatedTexts()).Pack(Merge("strings"), Merge("texts"), Merge("override")).Write();

        string Merge(string kind)
        {
            var all = new JObject();
            foreach (var from in language == Complete ? [Complete] : new[] { Complete, language })
                foreach (var (file, text) in ReadOwnTexts($"{Root}{from}/{kind}").Concat(ResourceManager.ReadAddOnTexts($"{Root}{from}/{kind}")))
                    Add(Read(file, text), Path.GetFileNameWithoutExtension(file), all);
            return all.ToString();
        }
    }

    static IEnumerable<(string Name, TextAsset Text)> ReadOwnTexts(string folder)
    {
        var assets = App.Current.Assets;
        foreach (var file in assets.ListFiles(folder))
            yield return (file, new TextAsset(assets.ReadOwnFile(file) ?? []));
    }

    static void Add(JNode? texts, string group, JObject all)
    {
        if (group != SmallGroups || texts is not JObject groups)
            Lay(texts, all, group);
        else
            foreach (var (name, small) in groups)
                Lay(small, all, name);
    }

    static JNode? Read(string file, TextAsset text)
    {
        try
        {
            return JParser.Parse(text.Text, emptyToo: true);
        }
        catch (FormatException e)
        {
            Log.Error($"{file}: {e.Message}");
            return null;
        }
    }

    /// <summary>Text by text, so that one translated line does not hide its neighbours.</summary>
    static void Lay(JNode? over, JNode under, string key)
    {
        if (over is not JObject group || under[key] is not JObject known)
        {
            if (over != null)
                under[key] = over;
            return;
        }
        foreach (var (name, value) in group)
            Lay(value, known, name);
    }
}
