/*
 * Works out which cells a character can pay for and keeps them as a square of flags around it.
 * ShowMovesCells returns early while character, action points and place are the same and nobody
 * called MarkAsDirty. Otherwise it prices the cells through CostOf, hands the flags to SetZone for
 * drawing, and has Dangers sort and build the free cells among them.
 */
namespace Zelk;

/// <summary>Draws the cells that a character can reach with its action points.</summary>
public sealed partial class CellRenderer : Component
{
    const int SearchLimit = 30;

    /// <summary>
    /// Path cost by cell ID, counted from the character's cell, so it is emptied before each new
    /// search.
    /// </summary>
    [NonSerialized]
    readonly Dictionary<int, int> costs = [];

    [NonSerialized]
    int _lastAP = -1;

    [NonSerialized]
    bool _isDirty = true;

    [NonSerialized]
    CharacterComponent? _gridsOwner;

    /// <summary>
    /// Holds the zone's lowest column, not its middle: ShowMovesCells passes the character's column
    /// less its action points.
    /// </summary>
    [NonSerialized]
    int _centerX;

    [NonSerialized]
    int _centerY;

    [NonSerialized]
    int _sizeX;

    [NonSerialized]
    int _sizeY;

    /// <summary>Row by row; none is no zone.</summary>
    [NonSerialized]
    bool[]? _cells;

    [field: NonSerialized]
    public DangerCells Dangers { get; } = new();

    /// <summary>Finds the cells anew when the character or its action points changed, or somebody said that more did.</summary>
    public void ShowMovesCells(CharacterComponent component, int actionPoints)
    {
        // With 3 action points at cell (10, 8) the square starts at (7, 5) and is 7 cells wide.
        var (left, near) = (component._cell.X - actionPoints, component._cell.Y - actionPoints);
        if (component == _gridsOwner && actionPoints == _lastAP && (left, near) == (_centerX, _centerY) && !_isDirty)
            return;
        (_gridsOwner, _lastAP, _isDirty) = (component, actionPoints, false);
        var grid = Pathfinder.Instance;
        if (grid == null || actionPoints < 0)
        {
            ClearZone();
            return;
        }
        costs.Clear();
        var size = (actionPoints * 2) + 1;
        var cells = new bool[size * size];
        for (var row = 0; row < size; row++)
            for (var column = 0; column < size; column++)
            {
                var (dx, dy) = (column - actionPoints, row - actionPoints);
                // The circle test comes first to spare path searches: with 3 points, an offset of
                // (2, 2) passes as 8 <= 9, and (3, 1) fails as 10 > 9.
                cells[column + (row * size)] = (dx * dx) + (dy * dy) <= actionPoints * actionPoints
                    && grid.FindNodeByCell(left + column, near + row) is { } cell
                    && CostOf(grid, component, cell) is { } cost && cost <= actionPoints;
            }
        SetZone(left, near, size, size, cells);
        Dangers.Clear();
        for (var i = 0; i < cells.Length; i++)
            if (cells[i] && grid.FindNodeByCell(left + (i % size), near + (i / size)) is { walkable: true, busyId: 0 } cell)
                Dangers.Look(cell);
        Dangers.Build(grid);
    }

    /// <summary>
    /// Expects sizeX * sizeY flags, row by row, and keeps the array itself. The size is compared
    /// before the fields are overwritten, so corners are made anew only when it changes.
    /// </summary>
    public void SetZone(int centerX, int centerY, int sizeX, int sizeY, bool[] openCells)
    {
        if (_vertices is null || (sizeX, sizeY) != (_sizeX, _sizeY))
            MakeCorners(sizeX, sizeY);
        (_centerX, _centerY, _sizeX, _sizeY, _cells) = (centerX, centerY, sizeX, sizeY, openCells);
        _isNew = true;
    }

    public void ClearZone() => _cells = null;

    public void MarkAsDirty() => _isDirty = true;

    public static float MergeHeight(float a, float b, bool walkable) => walkable ? MathF.Max(a, b) : a;

    /// <summary>
    /// Here x is the row, y the column and h the length of a row: (1, 2, 4) gives 6.
    /// </summary>
    public static int GetIndex(int x, int y, int h) => y + (x * h);

    /// <summary>Each way that is found tells the price of all its cells.</summary>
    int? CostOf(Pathfinder grid, CharacterComponent character, Node cell)
    {
        if (!costs.ContainsKey(cell.ID))
            grid.FindPathCost(character.GetPathId(), character._cell.X, character._cell.Y, cell.x, cell.y, SearchLimit, costs, !Game.World.battle.InBattle);
        return costs.TryGetValue(cell.ID, out var cost) ? cost : null;
    }
}
