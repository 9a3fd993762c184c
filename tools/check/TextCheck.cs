/*
 * Compares the keys of written texts with what is shown, in three checks that share no state. Run
 * takes one file and looks for the texts that its fields or its path call for. Untranslated sets
 * the English texts against the Russian ones, and Namesakes sets the names of characters against
 * those offered to players. These two use Texts and Leaves, which flatten the text files into keys
 * such as 'strings/character.anna'.
 */
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Finds texts that something shows though nobody wrote them, and those that were written in English only.</summary>
static class TextCheck
{
    const string Written = "Texts/en/";
    const string Translated = "Texts/ru/";
    const string Weapons = "Entities/Weapon/";
    const string Levels = "Levels/";

    /// <summary>What a template, a person or a thing shows.</summary>
    public static IEnumerable<DataProblem> Run(AssetStore assets, string file)
    {
        var extension = Path.GetExtension(file);
        if (extension is not (".template" or ".asset"))
            yield break;
        // Missing gives null for a text that exists, so the pattern matches only when there is
        // something to report.
        if (extension == ".asset" && file.StartsWith(Weapons, StringComparison.Ordinal) && Missing($"weapon.{Path.GetFileNameWithoutExtension(file)}.short") is { } fault)
            yield return new DataProblem(file, 1, "", fault);
        if (file.StartsWith(Levels, StringComparison.Ordinal) && Path.GetFileName(file) == "Level.template")
        {
            // The folder names the level: 'Levels/Swamp/Level.template' needs the text
            // 'location.swamp' and the picture 'UI/Minimap/Swamp.jpg'.
            var level = Path.GetFileName(Path.GetDirectoryName(file)!);
            if (Missing("location." + level.ToLowerInvariant()) is { } nameless)
                yield return new DataProblem(file, 1, "", nameless);
            if (!assets.HasFile($"UI/Minimap/{level}.jpg"))
                yield return new DataProblem(file, 1, "", $"there is no map of '{level}'; tools/maps draws it");
        }
        foreach (var (name, value) in Fields(DataFile.Parse(file, assets.ReadFile(file) ?? []).Root))
        {
            // A thing has several texts under its key, and always a short one.
            var shown = name == "locText" || (name == "localization" && Missing(value.Text + ".short") != null);
            // An empty value is passed over. A 'localization' whose short text exists does not
            // count as shown, so its bare key may be absent.
            if (shown && value.Text.Length > 0 && Missing(value.Text) is { } missing)
                yield return new DataProblem(file, value.Line, name, missing);
        }
    }

    /// <summary>Numbers and signs are the same in every language.</summary>
    public static IEnumerable<DataProblem> Untranslated(AssetStore assets)
    {
        var known = Texts(assets, Translated).Select(x => x.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        // The report leaves out the folder: 'strings/quests.rats' becomes 'quests.rats'.
        return from text in Texts(assets, Written)
               where !known.Contains(text.Key) && text.Node.Text.Any(char.IsLetter)
               select new DataProblem(text.File, text.Node.Line, text.Key[(text.Key.IndexOf('/') + 1)..], $"has no Russian in {Translated}");
    }

    /// <summary>People of the story whose names the new game offers to players.</summary>
    public static IEnumerable<DataProblem> Namesakes(AssetStore assets)
    {
        // Each language is judged by itself, as two names may be alike in one and differ in the
        // other.
        foreach (var folder in (string[])[Written, Translated])
        {
            // The group is what stands before the first dot, so 'strings/character.anna' falls
            // under 'strings/character'. A key must therefore hold a dot.
            var texts = Texts(assets, folder).ToLookup(x => x.Key[..x.Key.IndexOf('.')]);
            var people = texts["strings/character"].Select(x => x.Node.Text).ToHashSet();
            foreach (var list in texts["strings/names"])
                foreach (var name in list.Node.Items.Where(x => people.Contains(x.Text)))
                    yield return new DataProblem(list.File, name.Line, list.Key[(list.Key.IndexOf('.') + 1)..], $"players meet somebody called '{name.Text}'");
        }
    }

    static string? Missing(string key) => Localization.HasKey(key) ? null : $"there is no text '{key}'";

    /// <summary>
    /// Gives the node's own fields first, then those within its values and list items, at any
    /// depth.
    /// </summary>
    static IEnumerable<KeyValuePair<string, DataNode>> Fields(DataNode node) =>
        node.Fields.Concat(node.Fields.Select(x => x.Value).Concat(node.Items).SelectMany(Fields));

    /// <summary>
    /// 'strings/character.json' gives keys that begin with 'strings/character.', while
    /// 'strings/small.json' gives only 'strings/' and leaves it to its top fields to name the
    /// groups.
    /// </summary>
    static IEnumerable<(string File, string Key, DataNode Node)> Texts(AssetStore assets, string folder) =>
        from file in assets.ListFiles(folder)
        let name = file[folder.Length..^".json".Length]
        // Small groups share a file, and are named in it.
        from text in Leaves(name.EndsWith("/small", StringComparison.Ordinal) ? Path.GetDirectoryName(name) + "/" : name + ".", DataFile.Parse(file, assets.ReadFile(file) ?? []).Root)
        select (file, text.Key, text.Node);

    /// <summary>
    /// Only values with fields are entered. Lists count as leaves, which Namesakes needs to get its
    /// lists of names whole.
    /// </summary>
    static IEnumerable<(string Key, DataNode Node)> Leaves(string group, DataNode node) =>
        node.Fields.SelectMany(x => x.Value.Fields.Count > 0 ? Leaves($"{group}{x.Key}.", x.Value) : [(group + x.Key, x.Value)]);
}
