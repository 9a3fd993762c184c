namespace Zelk;

/// <summary>How hard it is to walk over each cell of a level; 1 is ordinary ground. Without one, a level gets a <see cref="HarmMap"/>.</summary>
public sealed class PathData : DataAsset
{
    /// <summary>In the order of the grid's cells.</summary>
    public byte[] CostData = [];
}
