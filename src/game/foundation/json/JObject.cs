/*
 * Maps names to child nodes through a KeyedSlots, whose order saving and walking follow. A lookup
 * gives a slot number or -1, and the slot is then read, replaced or removed; positions must first
 * pass through SlotAt, since removals leave gaps. Reading a missing key returns a lazy node that
 * knows this object and the key, so a write through it inserts the child here.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace JSon;

public sealed class JObject : JNode
{
    readonly KeyedSlots m_Dict = new();

    public override int Count => m_Dict.Count;

    public override IEnumerable<JNode> Childs
    {
        get
        {
            foreach (var (_, value) in this)
                yield return value;
        }
    }

    [AllowNull]
    public override JNode this[int index]
    {
        // This placeholder has no parent, so a write through it inserts nothing: a position alone
        // gives no key.
        get => m_Dict.SlotAt(index) is >= 0 and var slot ? m_Dict.ValueOf(slot) : new JSONLazyCreator();
        set
        {
            if (m_Dict.SlotAt(index) is >= 0 and var slot)
                m_Dict.Replace(slot, Held(value));
        }
    }

    [AllowNull]
    public override JNode this[string key]
    {
        get => m_Dict.Find(key) is >= 0 and var slot ? m_Dict.ValueOf(slot) : new JSONLazyCreator(this, key);
        set => m_Dict.Set(key, Held(value));
    }

    /// <summary>Without a key the node gets a new random one.</summary>
    public override void Add(string? key, JNode node) => m_Dict.Set(string.IsNullOrEmpty(key) ? Guid.NewGuid().ToString() : key, Held(node));

    public override JNode? Remove(string key) => m_Dict.Find(key) is >= 0 and var slot ? m_Dict.Remove(slot) : null;

    public override JNode? Remove(int index) => m_Dict.SlotAt(index) is >= 0 and var slot ? m_Dict.Remove(slot) : null;

    public override JNode? Remove(JNode node)
    {
        // Here i is a position, which the indexer and Remove turn into a slot. Only the very same
        // node matches, and null means that it was not here.
        for (var i = 0; i < m_Dict.Count; i++)
            if (ReferenceEquals(this[i], node))
                return Remove(i);
        return null;
    }

    public KeyedSlots.Enumerator GetEnumerator() => m_Dict.GetEnumerator();

    public override void SaveToString(StringBuilder builder)
    {
        builder.Append('{');
        var first = true;
        foreach (var (key, value) in this)
        {
            if (!first)
                builder.Append(", ");
            first = false;
            JWriter.AppendQuoted(builder, key);
            builder.Append(':');
            value.SaveToString(builder);
        }
        builder.Append('}');
    }

    public override string ToString() => Compact();

    public override string ToString(string prefix)
    {
        var inner = prefix + JWriter.Indent;
        var text = new StringBuilder("{ ");
        // A length above 2 means that an entry already follows the opening brace and space, so a
        // comma is due.
        foreach (var (key, value) in this)
            text.Append(text.Length > 2 ? ", \n" : "\n").Append(inner).Append('"').Append(Escape(key)).Append("\" : ").Append(value.ToString(inner));
        return text.Append('\n').Append(prefix).Append('}').ToString();
    }
}
