using JSon;

namespace Zelk;

public abstract partial class StateNode
{
    static readonly Dictionary<string, JNode?> _cachedJNodes = [];

    string id = "";

    /// <summary>The name of its script.</summary>
    internal string Graph { get; private set; } = "";

    /// <summary>Names the step to whoever wrote the script.</summary>
    internal string Place => $"script '{Graph}', state '{id}' ({GetType().Name})";

    /// <summary>A new graph of a script's text, entered at its beginning. Each text is read once.</summary>
    public static StateNode? LoadSequenceFromString(string text, string name = "")
    {
        if (!_cachedJNodes.TryGetValue(text, out var document))
            _cachedJNodes[text] = document = JParser.Parse(text);
        return LoadSequence(document, "", name);
    }

    /// <summary>
    /// Builds the graph that a document describes and returns the step asked for, or its entry. A class or a step that
    /// isn't there is an error, which the starter of the script reports.
    /// </summary>
    public static StateNode? LoadSequence(JNode? document, string nodeId, string name = "")
    {
        if (document == null || document["states"] is not JObject states)
            return null;
        var nodes = new Dictionary<string, StateNode?>();
        foreach (var (id, state) in states)
        {
            var node = nodes[id] = Load(state, name, id);
            if (node is not null)
                (node.Graph, node.id) = (name, id);
        }
        foreach (var (id, state) in states)
            if (nodes[id] is { } node && state["child"] is JArray { Count: > 0 } children)
                node.Link(children, nodes);
        return Find(nodes, nodeId.Length > 0 ? nodeId : document["entry"].AsString);
    }

    /// <summary>Makes one step from its record, without the steps that follow.</summary>
    public static StateNode? Load(JNode state)
    {
        var name = state["class"].AsString;
        if (ClassCreator.Create(name) is not StateNode node)
        {
            Log.Error(name + " isn't StateNode");
            return null;
        }
        node.Deserialize(state);
        return node;
    }

    static StateNode? Load(JNode state, string graph, string id)
    {
        try
        {
            return Load(state);
        }
        catch (FormatException e)
        {
            throw new FormatException($"script '{graph}', state '{id}' ({state["class"].AsString}): {e.Message}", e);
        }
    }

    public virtual void Serialize(JNode node) => Keys(new NodeKeys(node, writes: true));

    public virtual void Deserialize(JNode node) => Keys(new NodeKeys(node, writes: false));

    /// <summary>Names each field that authors set, once for reading and writing.</summary>
    protected virtual void Keys(NodeKeys keys)
    {
    }

    void Link(JArray children, Dictionary<string, StateNode?> nodes)
    {
        ResizeSubStates(children.Count);
        for (var i = 0; i < children.Count; i++)
            AddSubState(i, Find(nodes, children[i].AsString));
    }

    static StateNode? Find(Dictionary<string, StateNode?> nodes, string id) =>
        nodes.TryGetValue(id, out var node) ? node : throw new KeyNotFoundException($"There is no state '{id}'.");
}
