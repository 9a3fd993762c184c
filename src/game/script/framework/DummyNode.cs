namespace Zelk;

/// <summary>Joins branches, or ends one.</summary>
public class DummyNode : StateNode;
