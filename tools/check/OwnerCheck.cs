using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Finds things that are made but never met: no pocket, level, recipe or script names them.</summary>
sealed class OwnerCheck
{
    static readonly string[] Kinds = ["Weapon", "Item", "Consumable", "Uniform", "Memo", "Explosive", "Ammo"];

    readonly Dictionary<string, DataProblem> things = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> named = new(StringComparer.OrdinalIgnoreCase);

    public void Read(DataFile file)
    {
        var path = file.Name.Split('/');
        var name = Path.GetFileNameWithoutExtension(file.Name);
        var isThing = path is ["Entities", var kind, _] && Kinds.Contains(kind);
        // Whatever is missing looks like the fallback.
        if (isThing && name != "Fallback" && file.Name.EndsWith(".asset", StringComparison.Ordinal))
            things[name] = new DataProblem(file.Name, 1, "", $"nobody has '{name}'");
        Collect(file.Root, isThing ? name : "");
    }

    public IEnumerable<DataProblem> Finish() => things.Where(x => !named.Contains(x.Key)).Select(x => x.Value);

    /// <param name="own">What a thing says about itself doesn't count.</param>
    void Collect(DataNode node, string own)
    {
        foreach (var item in node.Items)
            Collect(item, own);
        foreach (var (key, value) in node.Fields)
        {
            if (key == "proto")
                Note(value.Text);
            Collect(value, own);
        }
        if (node.Kind != DataKind.Text)
            return;
        // Somebody's goods may stand in a template as the text of a record.
        if (node.Text.StartsWith('{'))
            Collect(DataFile.Parse("", System.Text.Encoding.UTF8.GetBytes(node.Text)).Root, own);
        else if (node.Text.Split('/') is ["Entities", var kind, var name] && Kinds.Contains(kind))
            Note(name);

        void Note(string name)
        {
            if (!name.Equals(own, StringComparison.OrdinalIgnoreCase))
                named.Add(name);
        }
    }
}
