namespace Zelk;

/// <summary>The cells on the straight way between two, with both ends, for foreach. Another direction may pass other cells.</summary>
public struct CellLine
{
    readonly int endX;
    readonly int endY;
    readonly int width;
    readonly int height;
    int x;
    int y;
    int error;
    bool begun;

    public CellLine(int x0, int y0, int x1, int y1)
    {
        (x, y, endX, endY) = (x0, y0, x1, y1);
        (width, height) = (Math.Abs(x1 - x0), Math.Abs(y1 - y0));
        error = (width > height ? width : -height) / 2;
    }

    public readonly (int X, int Y) Current => (x, y);

    /// <summary>The same cells whichever end comes first.</summary>
    public static CellLine FromEast(int x0, int y0, int x1, int y1) => x0 < x1 ? new(x1, y1, x0, y0) : new(x0, y0, x1, y1);

    public readonly CellLine GetEnumerator() => this;

    public bool MoveNext()
    {
        if (!begun)
            return begun = true;
        if (x == endX && y == endY)
            return false;
        var before = error;
        if (before > -width)
        {
            error -= height;
            x += Math.Sign(endX - x);
        }
        if (before < height)
        {
            error += width;
            y += Math.Sign(endY - y);
        }
        return true;
    }
}
