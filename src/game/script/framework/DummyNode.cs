namespace Zelk;

/// <summary>Joins branches, or ends one.</summary>
public sealed class DummyNode : StateNode;
