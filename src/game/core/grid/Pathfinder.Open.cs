namespace Zelk;

public sealed partial class Pathfinder
{
    /// <summary>The cells that the last search came by without going through them, the cheapest among the first.</summary>
    public void CollectOpenCells(List<Node> cells)
    {
        cells.Clear();
        foreach (var record in sortedOpenList.All)
            cells.Add(Map[record.ID]);
    }
}
