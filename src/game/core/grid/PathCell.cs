namespace Zelk;

/// <summary>Column and row of a cell of the grid.</summary>
public sealed class PathCell
{
    public PathCell()
    {
    }

    public PathCell(int x, int y) => (X, Y) = (x, y);

    public int X { get; set; }

    public int Y { get; set; }

    public void Set(int x, int y) => (X, Y) = (x, y);
}
