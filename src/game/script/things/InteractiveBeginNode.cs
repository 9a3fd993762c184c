namespace Zelk;

/// <summary>Begins the script of a thing. A branch for each choice of the ring of actions follows.</summary>
public sealed class InteractiveBeginNode : DummyNode;
