/*
 * Checks the entity records of one data file against the classes, assets, scripts and factions
 * that exist, and adds what it finds to the list it was given. ReadEntity settles the class first,
 * then looks up the named assets and, if they are there, has Make load the record to learn which
 * keys are read. FindScript can also be called by itself. Findings go through Report, which takes
 * the line from the node and lets Near add a similar name.
 */
using System.Globalization;
using JSon;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Finds what people, things and scripts name, and says which name was probably meant.</summary>
sealed class NameCheck(DataFile file, AssetStore assets, List<DataProblem> problems)
{
    const string Behaviors = "Entities/Behavior/";

    /// <summary>Read by the level, and not by what stands in it.</summary>
    static readonly string[] KeysOfLevel = ["class", "name", "active", "transform"];

    static readonly string[] KeysOfPlace = ["pos", "rot", "scale"];

    /// <summary>What one of a few words can stand for, by who reads it. The game passes over any other.</summary>
    static readonly (Type Reader, string Key, string What, Type Words)[] Choices =
    [
        (typeof(Locker), "lockType", "lock", typeof(Locker.LockType)),
        (typeof(Character), "caps", "role", typeof(Character.CharacterCaps)),
        (typeof(Character), "skin", "skin", typeof(Character.Skin)),
        (typeof(Character), "hair", "hair", typeof(Character.Hair)),
        (typeof(Character), "hairColor", "colour of hair", typeof(Character.HairColor)),
        (typeof(Character), "beard", "beard", typeof(Character.Beard)),
    ];

    /// <summary>Looks at somebody or something: its kind, its prototype and all that it names.</summary>
    public void ReadEntity(string field, DataNode record)
    {
        if (record["class"] is not { } kind)
            return;
        // Comparing with true covers both an unknown name, where the result is null, and a class
        // that is no entity. Nothing further is checked then, since the lookups below build on the
        // class.
        if (ClassCreator.TypeGetType(kind.Text)?.IsSubclassOf(typeof(Entity)) != true)
        {
            Report(kind, field, $"there is no kind of thing called '{kind.Text}'", typeof(Entity).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(Entity))).Select(x => x.Name));
            return;
        }
        // Make runs only if the three lookups that follow add nothing, so no load is tried with an
        // asset just reported missing.
        var before = problems.Count;
        // A person is a body and somebody who lives in it.
        FindAsset(field, kind.Text == nameof(Character) ? "Creature" : kind.Text, record["proto"]);
        FindAsset(field, nameof(Character), record["character"]);
        FindAsset(field, nameof(Ammo), record["ammo"]?["proto"]);
        if (problems.Count == before)
            Make(field, record);
        if (record["fraction"] is { } faction)
            FindFaction(field, faction);
        // The folder is added only where it is missing, so 'Guard' and 'Entities/Behavior/Guard'
        // name the same script.
        if (record["behavior"] is { } behavior)
            FindScript(behavior.Text.StartsWith(Behaviors, StringComparison.Ordinal) ? behavior.Text : Behaviors + behavior.Text, behavior, field);
        if (record["transform"] is { } place)
            CheckPlace(field, place);
    }

    /// <summary>
    /// Takes the path without its extension. For 'Entities/Behavior/Gard' the suggestions come from
    /// 'Entities/Behavior/' and are compared with 'Gard', because a whole path would be far from
    /// every bare file name.
    /// </summary>
    public void FindScript(string path, DataNode at, string field)
    {
        if (!assets.HasFile(path + ".json"))
            Report(at, field, $"there is no script '{path}'", Names(path[..(path.LastIndexOf('/') + 1)], ".json"), Path.GetFileName(path));
    }

    /// <summary>Reads the record as the game does. What nobody asked for then is a slip of the pen.</summary>
    void Make(string field, DataNode record)
    {
        // The wrapper notes which keys the load asks for, so the keys of each class needn't be
        // listed here. Its sets can be used only after Entity.Load has run.
        var watched = new WatchedRecord(ToJson(record));
        var made = Entity.Load(watched, null);
        foreach (var (key, value) in record.Fields)
            if (watched.Unread.Contains(key))
                Report(value, field, $"'{key}' is no number: '{value.Text}'", []);
            else if (!watched.Asked.Contains(key) && !KeysOfLevel.Contains(key))
                Report(value, field, $"{(record["class"]!.Text is ['A' or 'E' or 'I', ..] ? "an" : "a")} {record["class"]!.Text} has no '{key}'", watched.Asked, key);
        // Tested on the object made, so classes derived from a reader are covered too. Parsing
        // minds upper and lower case but Near does not, so a word that is wrong only in its case
        // is reported with the right spelling.
        foreach (var (reader, key, what, words) in Choices)
            if (reader.IsInstanceOfType(made) && record[key] is { } word && !Enum.TryParse(words, word.Text, out _))
                Report(word, field, $"there is no {what} '{word.Text}'", Enum.GetNames(words));
        if (made is Weapon && record["ammo"] is { } ammo)
            CheckLoad(field, record, ammo);
    }

    /// <summary>What can't be read here would stand in the corner of the level.</summary>
    void CheckPlace(string field, DataNode place)
    {
        // Each known key needs exactly three items that parse as numbers with a decimal point: [1,
        // 2.5, 0] passes, [1, 2] does not.
        foreach (var (key, value) in place.Fields)
            if (!KeysOfPlace.Contains(key))
                Report(value, field, $"a place has no '{key}', only {string.Join(", ", KeysOfPlace)}", []);
            else if (value.Items.Count != 3 || value.Items.Exists(x => !float.TryParse(x.Text, CultureInfo.InvariantCulture, out _)))
                Report(value, field, $"'{key}' takes three numbers", []);
    }

    /// <summary>The game takes out what doesn't fit.</summary>
    void CheckLoad(string field, DataNode weapon, DataNode ammo)
    {
        var shoots = assets.Load<WeaponProto>(WeaponProto.WeaponFolder + weapon["proto"]?.Text);
        var loaded = assets.Load<AmmoProto>(AmmoProto.AmmoFolder + ammo["proto"]?.Text);
        if (shoots == null || loaded == null)
            return;
        // The count is looked at only if the type fits or the weapon names no ammunition. With a
        // capacity of 12, a count of 12 passes and 13 is reported; a count that is missing or no
        // whole number is passed over.
        if (shoots.Ammo.Get().Exists(out var wanted) && wanted.Type != loaded.Type)
            Report(ammo, field, $"a {shoots.Name} can't shoot '{loaded.Name}'", []);
        else if (int.TryParse(ammo["count"]?.Text, out var count) && count > shoots.AmmoCapacity)
            Report(ammo, field, $"a {shoots.Name} holds {shoots.AmmoCapacity} cartridges, not {count}", []);
    }

    /// <summary>
    /// Rebuilds the node and all below it as the JSON that Entity.Load takes. Single values are
    /// handed over as their text, numbers included.
    /// </summary>
    static JNode ToJson(DataNode value)
    {
        JNode made = value.Kind == DataKind.Record ? new JObject() : value.Kind == DataKind.List ? new JArray() : new JData(value.Text);
        foreach (var item in value.Items)
            made.Add(ToJson(item));
        foreach (var (key, inner) in value.Fields)
            made.Add(key, ToJson(inner));
        return made;
    }

    /// <summary>
    /// A missing key arrives as null and is no problem. A present one needs its file: kind 'Weapon'
    /// and name 'Pistol' ask for 'Entities/Weapon/Pistol.asset'.
    /// </summary>
    void FindAsset(string field, string kind, DataNode? name)
    {
        var folder = $"Entities/{kind}/";
        if (name is not null && !assets.HasFile($"{folder}{name.Text}.asset"))
            Report(name, field, $"there is no {kind} called '{name.Text}'", Names(folder, ".asset"));
    }

    /// <summary>A faction is one that has relations; nobody is at odds with another.</summary>
    void FindFaction(string field, DataNode name)
    {
        // An empty name is let through, and without the settings there is nothing to compare with.
        var settings = assets.Load<RelationshipSettings>(RelationshipSettings.SettingsAssetName);
        if (name.Text.Length == 0 || settings == null)
            return;
        var known = settings.Relations.SelectMany(x => new[] { x._fractionA, x._fractionB }).ToHashSet();
        if (!known.Contains(name.Text))
            Report(name, field, $"there is no faction '{name.Text}'", known);
    }

    IEnumerable<string> Names(string folder, string extension) =>
        assets.ListFiles(folder).Where(x => Path.GetExtension(x) == extension).Select(x => Path.GetFileNameWithoutExtension(x));

    /// <summary>
    /// The hint is sought for the node's own text unless the caller passes a name, as it does where
    /// a key or the end of a path is in question. An empty list of names gives no hint.
    /// </summary>
    void Report(DataNode at, string field, string message, IEnumerable<string> names, string? name = null) =>
        problems.Add(new DataProblem(file.Name, at.Line, field, message + Near(name ?? at.Text, names)));

    /// <summary>
    /// Allows one slip, and one more for every four letters: 'Gun' may be 1 away, 'Knife' 2,
    /// 'Revolver' 3. Without names MinBy gives null, and nothing is added.
    /// </summary>
    static string Near(string name, IEnumerable<string> names)
    {
        var near = names.MinBy(x => Slips(name, x));
        return near != null && Slips(name, near) <= 1 + (name.Length / 4) ? $"; '{near}' is near" : "";
    }

    /// <summary>How many letters must be changed, added or left out to make one name of the other.</summary>
    static int Slips(string a, string b)
    {
        // One row of the table of edit distances is enough. Before round i, row[j] is the cost of
        // turning the first i - 1 letters of a into the first j of b, which for no letters is j.
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            // Keeps the value diagonally above, which the row is about to lose. The first cell
            // rises by one, as i letters against none take i removals.
            var corner = row[0]++;
            // The right side is worked out before either assignment, so corner receives the old
            // row[j] for the next column. Old row[j] lies above, row[j - 1] is already of this
            // round, and corner costs nothing more if the letters agree. 'Gard' and 'Guard' come
            // to 1.
            for (var j = 1; j <= b.Length; j++)
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1)));
        }
        return row[b.Length];
    }
}
