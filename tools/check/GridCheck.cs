/*
 * Walks the nodes of a data file and yields a problem for each Pathfinder with too many cells,
 * descending through 'children'.
 */
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>A level whose grid doesn't fit into memory has none, and fails in each frame.</summary>
static class GridCheck
{
    /// <summary>
    /// As a double, like the sides, so that the product of two huge numbers can't wrap around. 1000
    /// by 1000 still passes; 1001 by 1000 is reported.
    /// </summary>
    const double MostCells = 1_000_000;

    public static IEnumerable<DataProblem> Run(DataFile file) => Look(file, file.Root);

    static IEnumerable<DataProblem> Look(DataFile file, DataNode node)
    {
        if (node["Pathfinder"] is { } grid && Side(grid, "width") * Side(grid, "height") > MostCells)
            yield return new DataProblem(file.Name, grid.Line, "Pathfinder", $"a grid of {grid["width"]?.Text} by {grid["height"]?.Text} cells is too large; {MostCells:#,0} cells are the most");
        foreach (var child in node["children"]?.Items ?? [])
            foreach (var problem in Look(file, child))
                yield return problem;
    }

    /// <summary>
    /// A side that is missing or no number counts as 1, so the other one decides.
    /// </summary>
    static double Side(DataNode grid, string name) => double.TryParse(grid[name]?.Text, System.Globalization.CultureInfo.InvariantCulture, out var cells) ? cells : 1;
}
