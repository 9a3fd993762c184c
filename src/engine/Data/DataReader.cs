using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>Turns the values of a data file into fields of objects. A wrong value is reported and its field left as it was.</summary>
sealed partial class DataReader(DataFile file, AssetStore assets, IDataLinks? links = null)
{
    static readonly object Wrong = new();

    public DataFile File { get; } = file;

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
                    : $"{target.GetType().Name} has no such field; {NearNames.Suggest(name, shape.Names)}");
                continue;
            }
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
        TryRead<DataAsset>(node["like"], "like", out var model);
        var usual = model is null ? expected : model.GetType();
        var name = node["type"]?.Text ?? (usual.IsAbstract ? "" : usual.Name);
        var type = DataTypes.Find(name, expected);
        if (type is null)
        {
            File.Report(node["type"] ?? node, "type", $"there is no {expected.Name} of the class '{name}'; {NearNames.Suggest(name, DataTypes.NamesOf(expected))}");
            return null;
        }
        if (model is not null && model.GetType() != type)
            File.Report(node["like"]!, "like", $"expected a {type.Name}; '{model.Name}' is a {model.GetType().Name}");
        var asset = model?.GetType() == type ? model.Copy(assetName) : (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.Name = assetName;
        if (made is not null)
            made(asset);
        var isNamed = made is null && DataShape.Of(type).Find("name") is null;
        Fill(asset, node, "type", "like", isNamed ? "name" : "type");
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

    object? Read(Type type, DataNode node, string field, object? old)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (node.Kind == DataKind.Null && !type.IsValueType)
            return null;
        if (type == typeof(string))
            return node.Kind is DataKind.Text or DataKind.Number or DataKind.Flag ? node.Text : Expected(node, field, "a text");
        if (type == typeof(bool))
            return node.Kind == DataKind.Flag ? node.Text == "true" : Expected(node, field, "true or false");
        if (type.IsEnum)
            return ReadEnum(type, node, field);
        if (type.IsPrimitive)
            return ReadNumber(type, node, field);
        if (type == typeof(Color))
            return ReadColor(node, field);
        if (ReadVector(type, node, field) is { } vector)
            return vector;
        if (type == typeof(Curve))
            return ReadCurve(node, field);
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
        if (type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type) && type.GetGenericArguments()[0] == typeof(string))
            return ReadMap(type, node, field);
        if (type.IsInterface || type == typeof(object) || type.IsAbstract)
            return Expected(node, field, "nothing: this field cannot be written in a file");
        return ReadRecord(type, node, field, old);
    }

    object ReadNumber(Type type, DataNode node, string field)
    {
        if (node.Kind == DataKind.Number)
        {
            try
            {
                if (type == typeof(float) || type == typeof(double))
                    return Convert.ChangeType(double.Parse(node.Text, CultureInfo.InvariantCulture), type, CultureInfo.InvariantCulture);
                if (decimal.TryParse(node.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var whole) && whole == decimal.Truncate(whole))
                    return Convert.ChangeType(whole, type, CultureInfo.InvariantCulture);
            }
            catch (OverflowException)
            {
            }
        }
        return Expected(node, field, type == typeof(float) || type == typeof(double) ? "a number" : $"a whole number that fits {type.Name}");
    }

    object ReadEnum(Type type, DataNode node, string field)
    {
        var text = node.Kind == DataKind.List ? string.Join(",", node.Items.Select(x => x.Text)) : node.Text;
        if (node.Kind is DataKind.Text or DataKind.Number or DataKind.List)
        {
            if (text.Length == 0 && node.Kind == DataKind.List)
                return Enum.ToObject(type, 0);
            if (Enum.TryParse(type, text, ignoreCase: true, out var value))
                return value;
        }
        return Expected(node, field, "one of " + string.Join(", ", Enum.GetNames(type).Take(24)));
    }

    object ReadColor(DataNode node, string field)
    {
        if (node.Kind == DataKind.Text && Color.TryParse(node.Text, out var color))
            return color;
        return Numbers(node, 3, 4) is { } n
            ? new Color(n[0], n[1], n[2], n.Length > 3 ? n[3] : 1)
            : Expected(node, field, "a colour such as \"#f0a83c\" or [1, 0.5, 0]");
    }

    object? ReadVector(Type type, DataNode node, string field)
    {
        var size = type == typeof(Vector2) ? 2 : type == typeof(Vector3) || type == typeof(Quaternion) ? 3 : type == typeof(Vector4) ? 4 : 0;
        if (size == 0)
            return null;
        if (Numbers(node, size, type == typeof(Quaternion) ? 4 : size) is not { } n)
            return Expected(node, field, type == typeof(Quaternion) ? "angles [pitch, yaw, roll] in degrees" : $"{size} numbers [x, y{(size > 2 ? ", z" : "")}{(size > 3 ? ", w" : "")}]");
        if (type == typeof(Vector2))
            return new Vector2(n[0], n[1]);
        if (type == typeof(Vector3))
            return new Vector3(n[0], n[1], n[2]);
        if (type == typeof(Vector4))
            return new Vector4(n[0], n[1], n[2], n[3]);
        return n.Length == 4 ? new Quaternion(n[0], n[1], n[2], n[3]) : Rotations.Euler(n[0], n[1], n[2]);
    }

    object ReadCurve(DataNode node, string field)
    {
        if (node.Kind == DataKind.Number)
            return new Curve(new CurveKey(0, Numbers(node, 1, 1)![0]));
        var keys = node.Kind == DataKind.List ? node.Items.Select(x => Numbers(x, 2, 2)).ToArray() : [null];
        return keys.All(x => x is not null)
            ? new Curve([.. keys.Select(x => new CurveKey(x![0], x[1]))])
            : Expected(node, field, "a number or a list of [time, value] pairs");
    }

    object? ReadReference(Type type, DataNode node, string field)
    {
        if (node.Kind == DataKind.Record && typeof(DataAsset).IsAssignableFrom(type))
            return Asset(node, type, node["name"]?.Text ?? "") is { } made ? made : Wrong;
        if (node.Kind != DataKind.Text)
            return Expected(node, field, "a path of an asset, or \"#id\" of an object in this file");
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
        return asset is not null ? asset : Expected(node, field, $"the path of a {type.Name} under the content folder; {NearNames.Suggest(node.Text, assets.PathsOf(type))}");
    }

    object ReadTextForm(Type type, DataNode node, string field)
    {
        var value = (ITextForm)Activator.CreateInstance(type, nonPublic: true)!;
        value.ReadText(node.Text);
        if (assets.ChecksLinks && value is IAssetLink { AssetPath.Length: > 0 } link && !assets.Has(link.AssetPath, link.AssetType))
            File.Report(node, field, $"there is no {link.AssetType.Name} at {node.Describe()}");
        return value;
    }

    object ReadArray(Type type, DataNode node, string field)
    {
        if (node.Kind != DataKind.List)
            return Expected(node, field, "a list");
        var element = type.GetElementType()!;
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
        Fill(record, node);
        return record;
    }

    List<object?> ReadItems(Type type, DataNode node, string field)
    {
        var values = new List<object?>(node.Items.Count);
        foreach (var item in node.Items)
            if (Read(type, item, field, null) is var value && !ReferenceEquals(value, Wrong))
                values.Add(value);
        return values;
    }

    object Expected(DataNode node, string field, string what)
    {
        File.Report(node, field, $"{node.Describe()} is wrong here; expected {what}");
        return Wrong;
    }

    static float[]? Numbers(DataNode node, int least, int most)
    {
        var parts = node.Kind switch
        {
            DataKind.Number => [node],
            DataKind.List => node.Items,
            DataKind.Record => [.. "xyzw".Select(c => node[c.ToString()]).OfType<DataNode>()],
            _ => new List<DataNode>(),
        };
        return parts.Count >= least && parts.Count <= most && parts.TrueForAll(x => x.Kind == DataKind.Number)
            ? [.. parts.Select(x => float.Parse(x.Text, CultureInfo.InvariantCulture))]
            : null;
    }
}
