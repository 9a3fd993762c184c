using System.Diagnostics.CodeAnalysis;

namespace JSon;

/// <summary>
/// Stands for a missing child. It equals null and reads as nothing; the first write through it, and a read of a
/// number, a flag, an array or an object, put the real node into the parent, with all that is missing above.
/// </summary>
public sealed class JSONLazyCreator : JNode
{
    readonly string? m_Key;
    JNode? m_Node;

    /// <summary>Nothing that could ever be inserted.</summary>
    public JSONLazyCreator()
    {
    }

    /// <summary>A key of an object, or without a key a position in an array.</summary>
    public JSONLazyCreator(JNode parent, string? key = null) => (m_Node, m_Key) = (parent, key);

    public override int AsInt
    {
        get => Attach(new JData(0)).AsInt;
        set => Attach(new JData(value));
    }

    public override float AsFloat
    {
        get => Attach(new JData(0)).AsFloat;
        set => Attach(new JData(value));
    }

    public override double AsDouble
    {
        get => Attach(new JData(0)).AsDouble;
        set => Attach(new JData(value));
    }

    public override bool AsBool
    {
        get => Attach(new JData(false)).AsBool;
        set => Attach(new JData(value));
    }

    public override long AsGameTime
    {
        get => 0;
        set => Attach(new JData(value));
    }

    public override string AsString
    {
        get => "";
        set => Attach(new JData(value));
    }

    public override string? Value
    {
        get => "";
        set => Attach(new JData(value));
    }

    public override JArray AsArray => Attach(new JArray());

    public override JObject AsObject => Attach(new JObject());

    [AllowNull]
    public override JNode this[int index]
    {
        get => new JSONLazyCreator(this);
        set => Add(value!);
    }

    [AllowNull]
    public override JNode this[string key]
    {
        get => new JSONLazyCreator(this, key);
        set => Attach(new JObject())[key] = value;
    }

    public override void Add(JNode node) => Attach(new JArray()).Add(node);

    public override void Add(string? key, JNode node) => Attach(new JObject()).Add(key, node);

    /// <summary>As the operators have it: what is missing equals null.</summary>
    public override bool Equals(object? other) => other is null || ReferenceEquals(this, other);

    public override int GetHashCode() => base.GetHashCode();

    public override string ToString() => "";

    public override string ToString(string prefix) => "";

    T Attach<T>(T value) where T : JNode
    {
        var parent = m_Node;
        m_Node = null;
        if (parent is null)
            return value;
        if (m_Key is null)
            parent.Add(value);
        else
            parent.Add(m_Key, value);
        return value;
    }
}
