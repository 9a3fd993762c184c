namespace Zelk;

/// <summary>What a search knows of a cell: how it got there, and what that cost.</summary>
public sealed class WalkNode(int id, WalkNode? parent)
{
    public int ID = id;
    public WalkNode? parent = parent;

    /// <summary>The step from the parent is diagonal.</summary>
    public bool diagonal;

    public int F;
    public int H;
    public int G;

    /// <summary>Its place in the heap; -1 when new.</summary>
    public int sortedIndex = -1;

    public void Init(int id, WalkNode? parent)
    {
        (ID, this.parent, diagonal) = (id, parent, false);
        (F, H, G) = (0, 0, 0);
        sortedIndex = -1;
    }
}
