namespace Zelk.Engine;

public enum DataKind
{
    Null,
    Text,
    Number,
    Flag,
    List,
    Record,
}

/// <summary>One value of a data file that knows where it stands, so that mistakes can be pointed at.</summary>
public sealed class DataNode(DataKind kind, string text, int line)
{
    public DataKind Kind { get; } = kind;

    /// <summary>The text of a text, number or flag as written.</summary>
    public string Text { get; } = text;

    public int Line { get; } = line;

    public List<DataNode> Items { get; } = [];

    public List<KeyValuePair<string, DataNode>> Fields { get; } = [];

    public DataNode? this[string name]
    {
        get
        {
            foreach (var (key, value) in Fields)
                if (key.Equals(name, StringComparison.OrdinalIgnoreCase))
                    return value;
            return null;
        }
    }

    /// <summary>The paths of all templates that are part of this one.</summary>
    internal IEnumerable<string> Templates()
    {
        foreach (var (key, value) in Fields)
            if (value.Kind == DataKind.Text && key == "template")
                yield return value.Text;
        foreach (var path in Items.Concat(Fields.Select(x => x.Value)).SelectMany(x => x.Templates()))
            yield return path;
    }

    /// <summary>How the value reads in a message.</summary>
    public string Describe() => Kind switch
    {
        DataKind.Text => $"\"{Text}\"",
        DataKind.List => "a list",
        DataKind.Record => "a record",
        DataKind.Null => "null",
        _ => Text,
    };
}
