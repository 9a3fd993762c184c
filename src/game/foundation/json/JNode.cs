using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace JSon;

/// <summary>
/// A node of the tree in which everything saved or authored is held. Scalars are kept as text and converted
/// when read. A missing child equals null, yet can be read (as nothing) and written through, which inserts it.
/// </summary>
[Zelk.Engine.ComparesAbsence]
public class JNode
{
    const NumberStyles Real = NumberStyles.Float | NumberStyles.AllowThousands;

    public virtual string? Value
    {
        get => "";
        set
        {
        }
    }

    public virtual int Count => 0;

    public virtual IEnumerable<JNode> Childs => [];

    public virtual int AsInt
    {
        get => int.TryParse(Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        set => Value = Text(value);
    }

    /// <summary>Milliseconds of world time.</summary>
    public virtual long AsGameTime
    {
        get => long.TryParse(Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        set => Value = Text(value);
    }

    public virtual string AsString
    {
        get => Value ?? "";
        set => Value = value;
    }

    public virtual float AsFloat
    {
        get => float.TryParse(Value, Real, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : 0;
        set => Value = Text(value);
    }

    public virtual double AsDouble
    {
        get => double.TryParse(Value, Real, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : 0;
        set => Value = Text(value);
    }

    /// <summary>Every text but "false" and the empty one is true, "0" too.</summary>
    public virtual bool AsBool
    {
        get => bool.TryParse(Value, out var flag) ? flag : !string.IsNullOrEmpty(Value);
        set => Value = Text(value);
    }

    public virtual JArray? AsArray => this as JArray;

    public virtual JObject? AsObject => this as JObject;

    [AllowNull]
    public virtual JNode this[int index]
    {
        get => new JSONLazyCreator();
        set
        {
        }
    }

    [AllowNull]
    public virtual JNode this[string key]
    {
        get => new JSONLazyCreator();
        set
        {
        }
    }

    public static implicit operator JNode(string? text) => new JData(text);

    public static implicit operator string?(JNode? node) => node == null ? null : node.Value;

    /// <summary>A placeholder for something missing equals null; use this and never a null pattern.</summary>
    public static bool operator ==(JNode? a, object? b) =>
        ReferenceEquals(a, b) || (b is null && a is JSONLazyCreator) || (a is null && b is JSONLazyCreator);

    public static bool operator !=(JNode? a, object? b) => !(a == b);

    public static JNode? Parse(string text) => JParser.Parse(text);

    public static string Escape(string text)
    {
        var escaped = new StringBuilder(text.Length);
        JWriter.AppendEscaped(escaped, text);
        return escaped.ToString();
    }

    public virtual void Add(string? key, JNode node)
    {
    }

    public virtual void Add(JNode node) => Add("", node);

    public virtual JNode? Remove(string key) => null;

    public virtual JNode? Remove(int index) => null;

    public virtual JNode? Remove(JNode node) => node;

    /// <summary>The member of that name or number; any other text is an error.</summary>
    public T AsEnum<T>() where T : struct, Enum => Enum.Parse<T>(Value ?? "");

    /// <summary>Reads a child into a variable, which stays as it was when there is none.</summary>
    public void Read(string name, ref int variable)
    {
        if (this[name].Exists(out var child))
            variable = child.AsInt;
    }

    public void Read(string name, ref bool variable)
    {
        if (this[name].Exists(out var child))
            variable = child.AsBool;
    }

    /// <summary>The child's value, or the other one when there is no such child, which the question does not create.</summary>
    internal int IntOr(string name, int missing) => this[name].Exists(out var child) ? child.AsInt : missing;

    internal bool BoolOr(string name, bool missing) => this[name].Exists(out var child) ? child.AsBool : missing;

    internal string StringOr(string name, string missing) => this[name].Exists(out var child) ? child.AsString : missing;

    /// <summary>Writes the node as a file of the running game, whole or not at all, and makes missing folders.</summary>
    public void SaveToFileText(string fileName, bool optimize)
    {
        if (!Zelk.Engine.Files.WriteText(Path.GetFullPath(fileName), optimize ? Compact() : ToString(""), lasting: false))
            throw new IOException($"'{fileName}' could not be written.");
    }

    /// <summary>Appends the compact form, which the game stores.</summary>
    public virtual void SaveToString(StringBuilder builder)
    {
    }

    public override string ToString() => nameof(JNode);

    /// <summary>The indented form; the prefix is the indentation of this node's own line.</summary>
    public virtual string ToString(string prefix) => nameof(JNode);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    /// <summary>What a container keeps for null: an empty place, which equals null and can be written out.</summary>
    internal static JNode Held(JNode? node) => ReferenceEquals(node, null) ? new JSONLazyCreator() : node;

    private protected string Compact()
    {
        var text = new StringBuilder();
        SaveToString(text);
        return text.ToString();
    }

    internal static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);

    internal static string Text(long value) => value.ToString(CultureInfo.InvariantCulture);

    internal static string Text(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    internal static string Text(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    internal static string Text(bool value) => value ? "true" : "false";
}
