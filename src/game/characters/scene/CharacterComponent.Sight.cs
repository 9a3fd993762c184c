namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>A person sees over what is no higher than this, in metres.</summary>
    const float EyeLevel = 2;

    /// <summary>Nothing on the grid stands between the character and the target.</summary>
    public bool CheckVisibility(ITargetable target) => CheckVisibilityLine(_cell.X, _cell.Y, target.TargetCell.X, target.TargetCell.Y);

    /// <summary>Walks from cell to cell. Always from the same end, so that two characters see each other or neither does.</summary>
    public static bool CheckVisibilityLine(int x0, int y0, int x1, int y1)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return true;
        if (x0 < x1)
            (x0, y0, x1, y1) = (x1, y1, x0, y0);
        var eyes = grid.FindNodeByCell(x0, y0) is { } from && grid.FindNodeByCell(x1, y1) is { } to
            ? Math.Max(from.yCoord, to.yCoord) + EyeLevel
            : float.MinValue;
        var (width, height) = (x0 - x1, Math.Abs(y1 - y0));
        var error = (width > height ? width : -height) / 2;
        while (true)
        {
            if (grid.FindNodeByCell(x0, y0) is { } cell && (((!cell.walkable || cell.lockable) && !cell.visibility) || cell.yCoord > eyes))
                return false;
            if (x0 == x1 && y0 == y1)
                return true;
            var before = error;
            if (before > -width)
            {
                error -= height;
                x0--;
            }
            if (before < height)
            {
                error += width;
                y0 += Math.Sign(y1 - y0);
            }
        }
    }
}
