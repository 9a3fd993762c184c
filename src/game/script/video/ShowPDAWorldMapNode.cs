namespace Zelk;

/// <summary>Older scripts name it. The map of the world is a level of its own now.</summary>
public sealed class ShowPDAWorldMapNode : DummyNode;
