namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>A person sees over what is no higher than this, in units.</summary>
    const float EyeLevel = 2;

    /// <summary>Nothing on the grid stands between the character and the target.</summary>
    public bool CheckVisibility(ITargetable target) => CheckVisibilityByPos(target, _cell.X, _cell.Y);

    /// <summary>From another cell than its own.</summary>
    public bool CheckVisibilityByPos(ITargetable target, int x0, int y0) => CheckVisibilityLine(x0, y0, target.TargetCell.X, target.TargetCell.Y);

    /// <summary>If the target stood in another cell.</summary>
    public bool CheckVisibilityByTargetPos(ITargetable target, int x0, int y0) => CheckVisibilityLine(_cell.X, _cell.Y, x0, y0);

    /// <summary>Walks from cell to cell, always from the same end, so that two characters see each other or neither does.</summary>
    public static bool CheckVisibilityLine(int x0, int y0, int x1, int y1)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return true;
        var eyes = grid.FindNodeByCell(x0, y0) is { } from && grid.FindNodeByCell(x1, y1) is { } to
            ? Math.Max(from.yCoord, to.yCoord) + EyeLevel
            : float.MinValue;
        foreach (var (x, y) in CellLine.FromEast(x0, y0, x1, y1))
            if (grid.FindNodeByCell(x, y) is { } cell && (((!cell.walkable || cell.lockable) && !cell.visibility) || cell.yCoord > eyes))
                return false;
        return true;
    }
}
