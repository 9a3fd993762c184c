namespace Zelk;

/// <summary>Always follows, since science needs no choice.</summary>
public sealed class InteractiveScienceNode : DummyNode;
