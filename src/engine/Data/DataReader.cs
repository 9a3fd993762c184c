/*
 * Builds objects from parsed nodes by reflection. Fill walks through a record's fields and looks
 * up the member for each; Read picks a reader by the member's type, and nested values lead back
 * into Read or Fill. Mistakes go to File as problems and reading carries on, so one pass can find
 * many. Asset stands above this: it picks the class, makes the object, fills it and lets it check
 * itself.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>Turns the values of a data file into fields of objects. A wrong value is reported and its field left as it was.</summary>
sealed partial class DataReader(DataFile file, AssetStore assets, IDataLinks? links = null)
{
    /// <summary>
    /// Marks a value that was already reported. It is compared by reference and kept apart from
    /// null, which is a proper value for a field.
    /// </summary>
    static readonly object Wrong = new();

    public DataFile File { get; } = file;

    /// <summary>
    /// The names in "except" are those the caller handles itself; names that begin with '$' are
    /// passed over without a report. A name written twice is set twice, so the later readable value
    /// holds, whereas the indexer of DataNode gives the first.
    /// </summary>
    public void Fill(object target, DataNode record, params ReadOnlySpan<string> except)
    {
        var shape = DataShape.Of(target.GetType());
        foreach (var (name, node) in record.Fields)
        {
            if (except.Contains(name) || name.StartsWith('$'))
                continue;
            var member = shape.Find(name);
            if (member is null)
            {
                File.Report(node, name, shape.IsReadOnly(name)
                    ? $"{target.GetType().Name} lets nobody set this; give it a public setter"
                    : $"{target.GetType().Name} has no such field{File.Suggest(name, shape.Names)}");
                continue;
            }
            // The current value goes along so that a nested record or event list can be filled in
            // place. It must still be set afterwards, because a struct comes out of the member as
            // a boxed copy.
            var value = Read(member.Type, node, name, member.Get(target));
            if (!ReferenceEquals(value, Wrong))
                Set(member, target, value, node);
        }
    }

    /// <summary>Reads a value for a place outside any field; none when it is wrong.</summary>
    public T? Value<T>(DataNode node, string field) => TryRead<T>(node, field, out var value) ? value : default;

    /// <summary>The same for places that keep what they have when the value is missing or wrong.</summary>
    public bool TryRead<T>(DataNode? node, string field, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        // "is var found" matches whatever Read returns and only gives it a name. A missing node, a
        // wrong value and a null all end in false, but only the wrong one is reported.
        if (node is null || Read(typeof(T), node, field, null) is var found && ReferenceEquals(found, Wrong))
            return false;
        value = (T)found!;
        return found is not null;
    }

    /// <summary>
    /// Makes a data asset of the class that the record names, or of the expected one. Whoever asks hears of it before its
    /// fields are read; a record inside another file, of which nobody hears, may have a name. What it leaves out is as in the
    /// asset that it is "like".
    /// </summary>
    public DataAsset? Asset(DataNode node, Type expected, string assetName, Action<DataAsset>? made = null)
    {
        // Read before the class is chosen, because the model's class is the usual one when the
        // record names none.
        TryRead<DataAsset>(node["like"], "like", out var model);
        var usual = model is null ? expected : model.GetType();
        // The record's "type" goes first, then the model's class, then the expected class. An
        // abstract class gives no name, as it cannot be made.
        var name = node["type"]?.Text ?? (usual.IsAbstract ? "" : usual.Name);
        var type = DataTypes.Find(name, expected);
        if (type is null)
        {
            File.Report(node["type"] ?? node, "type", $"there is no {expected.Name} of the class '{name}'{File.Suggest(name, DataTypes.NamesOf(expected))}");
            return null;
        }
        // A model of another class is reported and then ignored: the asset starts from the class's
        // own defaults.
        if (model is not null && model.GetType() != type)
            File.Report(node["like"]!, "like", $"expected a {type.Name}; '{model.Name}' is a {model.GetType().Name}");
        // The copy keeps the model itself untouched by the fields that follow.
        var asset = model?.GetType() == type ? model.Copy(assetName) : (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.Name = assetName;
        if (made is not null)
            made(asset);
        var isNamed = made is null && DataShape.Of(type).Find("name") is null;
        // An inline record's "name" was already used for assetName, so it is skipped unless the
        // class has such a member. Otherwise "type" stands twice, which changes nothing.
        Fill(asset, node, "type", "like", isNamed ? "name" : "type");
        // A copied model has had this call once already inside Copy; it is needed again because
        // Fill changed the fields.
        asset.OnLoaded();
        foreach (var fault in asset.FindFaults())
            File.Report(node, "", fault);
        return asset;
    }

    /// <summary>Setters may refuse what no type can rule out.</summary>
    void Set(DataMember member, object target, object? value, DataNode node)
    {
        try
        {
            member.Set(target, value);
        }
        catch (TargetInvocationException e)
        {
            File.Report(node, member.Name, $"{node.Describe()} was refused: {e.InnerException!.Message}");
        }
    }

    /// <summary>
    /// The order of the tests counts, since the first that fits decides and ReadRecord takes what
    /// is left. A class with a text form, for example, is read by ReadTextForm from a text, but a
    /// record for the same class passes on and is filled field by field.
    /// </summary>
    object? Read(Type type, DataNode node, string field, object? old)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Null is taken at once only for reference types; value types go on to their own reader.
        if (node.Kind == DataKind.Null && !type.IsValueType)
            return null;
        if (PlainValue.Is(type))
            return PlainValue.Read(type, node) ?? Expected(node, field, PlainValue.FormOf(type));
        if (typeof(EngineObject).IsAssignableFrom(type))
            return ReadReference(type, node, field);
        if (typeof(EventListBase).IsAssignableFrom(type))
            return ReadEvents(type, node, field, old);
        if (typeof(ITextForm).IsAssignableFrom(type) && node.Kind == DataKind.Text)
            return ReadTextForm(type, node, field);
        if (type.IsArray)
            return ReadArray(type, node, field);
        if (type.IsGenericType && typeof(IList).IsAssignableFrom(type))
            return ReadList(type, node, field);
        // Only string keys fit, because the names of the record's fields become the keys.
        if (type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type) && type.GetGenericArguments()[0] == typeof(string))
            return ReadMap(type, node, field);
        if (type.IsInterface || type == typeof(object) || type.IsAbstract)
            return Expected(node, field, "nothing: this field cannot be written in a file");
        return ReadRecord(type, node, field, old);
    }

    object? ReadReference(Type type, DataNode node, string field)
    {
        // Asset has already reported why it made nothing, so Wrong is returned without a second
        // message.
        if (node.Kind == DataKind.Record && typeof(DataAsset).IsAssignableFrom(type))
            return Asset(node, type, node["name"]?.Text ?? "") is { } made ? made : Wrong;
        if (node.Kind != DataKind.Text)
            return Expected(node, field, "a path of an asset, or \"#id\" of an object in this file");
        // An empty text means no object and clears the field without a problem.
        if (node.Text.Length == 0)
            return null;
        if (typeof(SceneObject).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type))
        {
            if (links is null)
                return Expected(node, field, "nothing here: only templates link to objects");
            var linked = links.Resolve(type, node.Text);
            return linked is not null ? linked : Expected(node, field, links.Explain(type, node.Text));
        }
        var asset = assets.Load(node.Text, type);
        return asset is not null ? asset : Expected(node, field, $"the path of a {type.Name} under the content folder{File.Suggest(node.Text, assets.PathsOf(type))}");
    }

    object ReadTextForm(Type type, DataNode node, string field)
    {
        var value = (ITextForm)Activator.CreateInstance(type, nonPublic: true)!;
        value.ReadText(node.Text);
        // A missing asset is reported, yet the link is kept as written. The check runs only when
        // the store asks for it and the path is not empty.
        if (assets.ChecksLinks && value is IAssetLink { AssetPath.Length: > 0 } link && !assets.Has(link.AssetPath, link.AssetType))
            File.Report(node, field, $"there is no {link.AssetType.Name} at {node.Describe()}");
        return value;
    }

    object ReadArray(Type type, DataNode node, string field)
    {
        if (node.Kind != DataKind.List)
            return Expected(node, field, "a list");
        var element = type.GetElementType()!;
        // Collected first, because wrong items drop out and the length is known only then: three
        // items with one wrong give an array of two.
        var values = ReadItems(element, node, field);
        var array = Array.CreateInstance(element, values.Count);
        for (var i = 0; i < values.Count; i++)
            array.SetValue(values[i], i);
        return array;
    }

    object ReadList(Type type, DataNode node, string field)
    {
        if (node.Kind != DataKind.List)
            return Expected(node, field, "a list");
        // A new list replaces the old one, unlike records and event lists, which are built upon.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var value in ReadItems(type.GetGenericArguments()[0], node, field))
            list.Add(value);
        return list;
    }

    object ReadMap(Type type, DataNode node, string field)
    {
        if (node.Kind != DataKind.Record)
            return Expected(node, field, "a record { \"name\": value }");
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var (name, item) in node.Fields)
            if (Read(type.GetGenericArguments()[1], item, name, null) is var value && !ReferenceEquals(value, Wrong))
                map[name] = value;
        return map;
    }

    object ReadRecord(Type type, DataNode node, string field, object? old)
    {
        if (node.Kind != DataKind.Record)
            return Expected(node, field, $"a record with fields of {type.Name}");
        // An existing record keeps the fields that the file leaves out.
        var record = old ?? Activator.CreateInstance(type, nonPublic: true)!;
        // A struct is filled inside its box, so the same box can be returned and set by the
        // caller.
        Fill(record, node);
        return record;
    }

    List<object?> ReadItems(Type type, DataNode node, string field)
    {
        var values = new List<object?>(node.Items.Count);
        // Items start without an old value. Null items stay in the list; only those marked Wrong
        // are left out.
        foreach (var item in node.Items)
            if (Read(type, item, field, null) is var value && !ReferenceEquals(value, Wrong))
                values.Add(value);
        return values;
    }

    /// <summary>
    /// Reports and returns the marker in one step, so that a reader can end with a single return.
    /// </summary>
    object Expected(DataNode node, string field, string what)
    {
        File.Report(node, field, $"{node.Describe()} is wrong here; expected {what}");
        return Wrong;
    }
}
