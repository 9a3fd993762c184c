/*
 * Turns a parsed data file into a tree of objects wrapped in a Template, in two passes. Build
 * makes the objects and their components, recursing through Apply and AddChildren, and notes in
 * fills which node belongs to which component. Read then fills the components one by one. During
 * that pass the reader can call back through Resolve and Explain, which search the finished tree
 * from root, or from the object in at. Unknown fields, classes and layers are reported to the file
 * and skipped, so one mistake does not stop the rest.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Builds a template from its file. An object is a record: fields in lower case describe the object itself,
/// fields named after a class are its components. Components can link to any object of the file, so all
/// objects are made before the first field is filled.
/// </summary>
sealed class TemplateReader : IDataLinks
{
    /// <summary>
    /// Apply reports any field that is missing here, unless it starts with a capital or "$"; a new
    /// field needs an entry here as well as code that reads it.
    /// </summary>
    static readonly string[] Own = ["name", "tag", "layer", "active", "position", "rotation", "scale", "template", "children"];

    readonly DataFile file;
    readonly DataReader reader;
    /// <summary>
    /// Filled in the order in which the components were met, after the whole tree stands.
    /// </summary>
    readonly List<(Component Component, DataNode Fields)> fills = [];
    /// <summary>
    /// Null until the outermost Build returns, so links can be looked up only in the fill pass.
    /// </summary>
    SceneObject root = null!;
    /// <summary>
    /// The object whose component is being filled; the link "#." means this one.
    /// </summary>
    SceneObject at = null!;

    TemplateReader(DataFile file, AssetStore assets)
    {
        this.file = file;
        reader = new DataReader(file, assets, this);
    }

    public static Template? Read(DataFile file, AssetStore assets, string name)
    {
        if (file.Root.Kind != DataKind.Record)
        {
            // A file that already has a problem gets no second message about its root.
            if (file.Problems.Count == 0)
                file.Report(file.Root, "", "a template is a record { \"name\": ..., \"children\": [...] }");
            return null;
        }
        var work = new TemplateReader(file, assets);
        work.root = work.Build(file.Root, null, name);
        foreach (var (component, fields) in work.fills)
        {
            // Must be set before Fill, or "#." would lead to the object of the component before.
            work.at = component.SceneObject;
            work.reader.Fill(component, fields);
        }
        return new Template(work.root);
    }

    public EngineObject? Resolve(Type type, string link)
    {
        var found = FindObject(link);
        // A link to an object is the object itself; for another type it is what the object's Get
        // finds for that type.
        return found is null || type == typeof(SceneObject) ? found : found.Get(type);
    }

    public string Explain(Type type, string link)
    {
        if (!link.StartsWith('#'))
            return "\"#Name\" of an object in this file";
        var found = FindObject(link);
        // The object exists, so what it lacks is the wanted component; the message lists those it
        // has.
        if (found is not null)
            return $"an object with a {type.Name}; '{found.Name}' has {string.Join(", ", found.Components.Select(x => x.GetType().Name).DefaultIfEmpty("no components"))}";
        return "the name of an object in this file" + file.Suggest(link[1..], Names(root));
    }

    SceneObject? FindObject(string link)
    {
        if (!link.StartsWith('#'))
            return null;
        var path = link[1..];
        if (path is ".")
            return at;
        if (path is "/")
            return root;
        // "#door/Lid" is cut into "door", looked for from the root down, and "Lid", looked for
        // from that door. Without a slash the first name is the whole link.
        var cut = path.IndexOf('/');
        var first = cut < 0 ? path : path[..cut];
        var start = root.Name == first ? root : root.FindDeep(first);
        return start is null || cut < 0 ? start : start.Find(path[(cut + 1)..]);
    }

    SceneObject Build(DataNode node, SceneObject? parent, string defaultName)
    {
        reader.TryRead<Template>(node["template"], "template", out var inner);
        // The node's own name wins, then the inner template's, then the default.
        var name = node["name"]?.Text ?? (inner == null ? defaultName : inner.Name);
        // The inner template is copied, so changes made by this file do not reach its original.
        var made = inner == null ? new SceneObject(name, null, parent) : TreeCopy.Of(inner.Root);
        // With keepWorld false the copy keeps its local place, now counted from the new parent.
        if (inner != null && parent is not null)
            made.SetParent(parent, keepWorld: false);
        made.Name = name;
        Apply(node, made);
        return made;
    }

    /// <summary>Sets what the file says; for an object from an inner template the rest stays.</summary>
    void Apply(DataNode node, SceneObject made)
    {
        foreach (var (field, value) in node.Fields)
        {
            // A capital marks a component class. Fields that start with "$" are passed over
            // without a report.
            if (field.Length > 0 && char.IsUpper(field[0]))
                AddComponents(made, field, value);
            else if (!Own.Contains(field) && !field.StartsWith('$'))
                file.Report(value, field, $"an object has no such field; it has {string.Join(", ", Own)}, and its components by their class names");
        }
        if (node["tag"] is { } tag)
            made.Tag = tag.Text;
        if (node["layer"] is { } layer)
            SetLayer(made, layer);
        if (reader.TryRead<bool>(node["active"], "active", out var active))
            made.Active = active;
        if (reader.TryRead<Vector3>(node["position"], "position", out var position))
            made.LocalPosition = position;
        if (reader.TryRead<Quaternion>(node["rotation"], "rotation", out var rotation))
            made.LocalRotation = rotation;
        // One number scales evenly: 2 gives (2, 2, 2).
        if (node["scale"] is { Kind: DataKind.Number } number && reader.TryRead<float>(number, "scale", out var size))
            made.LocalScale = new Vector3(size);
        else if (reader.TryRead<Vector3>(node["scale"], "scale", out var scale))
            made.LocalScale = scale;
        if (node["children"] is { } children)
            AddChildren(made, children);
    }

    void AddChildren(SceneObject made, DataNode children)
    {
        if (children.Kind != DataKind.List)
        {
            file.Report(children, "children", "expected a list of objects");
            return;
        }
        // Counted before the loop, so only children from an inner template can be changed by name.
        // If it brought a "Lid", a child "Lid" alters that one, while two new children both named
        // "Bolt" become two objects.
        var inherited = made.Children.Count;
        foreach (var child in children.Items)
        {
            var name = child["name"]?.Text ?? "";
            var existing = made.Children.Take(inherited).FirstOrDefault(x => x.Name == name);
            if (existing is not null)
                Apply(child, existing);
            else
                Build(child, made, "Object");
        }
    }

    void AddComponents(SceneObject made, string typeName, DataNode value)
    {
        var type = DataTypes.Find(typeName, typeof(Component));
        if (type is null)
        {
            file.Report(value, typeName, $"there is no component of this class{file.Suggest(typeName, DataTypes.NamesOf(typeof(Component)))}");
            return;
        }
        if (value.Kind == DataKind.List)
        {
            // Each item of a list adds a component of its own, even if the object already has one
            // of this class.
            foreach (var item in value.Items)
                fills.Add((made.Add(type), item));
            return;
        }
        // A single record reuses a component of exactly this class, such as one copied from an
        // inner template, so that its fields are changed rather than a second component added.
        var existing = made.Components.FirstOrDefault(x => x.GetType() == type);
        fills.Add((existing is null ? made.Add(type) : existing, value));
    }

    void SetLayer(SceneObject made, DataNode layer)
    {
        var found = Layers.Find(layer.Text);
        // A negative result means that no layer has this name; the object then keeps its layer.
        if (found < 0)
            file.Report(layer, "layer", $"expected one of {string.Join(", ", Layers.All.Where(x => x.Length > 0))}");
        else
            made.Layer = found;
    }

    /// <summary>
    /// Lists each object before its children, down the whole tree.
    /// </summary>
    static IEnumerable<string> Names(SceneObject at) => at.Children.SelectMany(Names).Prepend(at.Name);
}
