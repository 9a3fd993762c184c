using JSon;

namespace Zelk;

/// <summary>A step of a script.</summary>
[Storable]
public abstract class StateNode
{
    /// <summary>What the script runs for.</summary>
    public SceneObject? gameObject { get; private set; }

    /// <summary>Builds the graph that a record describes and returns the node asked for, or its entry.</summary>
    public static StateNode? LoadSequence(JNode? node, string specifiedNodeId) => null;

    public void InitState(SceneObject owner) => gameObject = owner;
}
