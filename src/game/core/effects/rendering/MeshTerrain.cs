namespace Zelk;

/// <summary>Marks a ground that is a plain mesh.</summary>
public sealed class MeshTerrain : DataAsset;
