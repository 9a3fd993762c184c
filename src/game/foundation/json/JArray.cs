/*
 * Keeps child nodes in order in a list and writes them out in compact or indented form. What is
 * stored passes through Held first, so the list has no null references and both writers can call
 * each element. Reading outside the list returns a lazy node bound to this array, which appends
 * the real node once it is written through.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace JSon;

public sealed class JArray : JNode
{
    readonly List<JNode> m_List = [];

    public override int Count => m_List.Count;

    public override IEnumerable<JNode> Childs => m_List;

    [AllowNull]
    public override JNode this[int index]
    {
        get => index >= 0 && index < m_List.Count ? m_List[index] : new JSONLazyCreator(this);
        set
        {
            // An index outside the list appends, negative ones too: with 2 items, setting index 7
            // fills place 2.
            if (index >= 0 && index < m_List.Count)
                m_List[index] = Held(value);
            else
                m_List.Add(Held(value));
        }
    }

    [AllowNull]
    public override JNode this[string key]
    {
        get => new JSONLazyCreator(this);
        set => m_List.Add(Held(value));
    }

    public override void Add(string? key, JNode node) => m_List.Add(Held(node));

    public override void Add(JNode node) => m_List.Add(Held(node));

    public override JNode? Remove(int index)
    {
        if (index < 0 || index >= m_List.Count)
            return null;
        var removed = m_List[index];
        m_List.RemoveAt(index);
        return removed;
    }

    public override JNode? Remove(JNode node)
    {
        // The node comes back even when the list did not hold it, so the result does not tell
        // whether anything was removed.
        m_List.Remove(node);
        return node;
    }

    public List<JNode>.Enumerator GetEnumerator() => m_List.GetEnumerator();

    public override void SaveToString(StringBuilder builder)
    {
        builder.Append("[ ");
        for (var i = 0; i < m_List.Count; i++)
        {
            if (i > 0)
                builder.Append(", ");
            m_List[i].SaveToString(builder);
        }
        builder.Append(" ]");
    }

    public override string ToString() => Compact();

    public override string ToString(string prefix)
    {
        var inner = prefix + JWriter.Indent;
        return "[ " + string.Join(", ", m_List.Select(x => $"\n{inner}{x.ToString(inner)}")) + $"\n{prefix}]";
    }
}
