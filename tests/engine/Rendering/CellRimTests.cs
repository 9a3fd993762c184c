/*
 * Checks that CellRim draws a line around the outer edges of a cell mesh, and that asking again
 * for the same mesh updates the line mesh handed out before.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class CellRimTests
{
    [Fact]
    public void One_line_runs_around_neighbouring_cells()
    {
        // Two cells side by side: six edges around them, none between.
        var cells = new Mesh
        {
            Positions = [new(0, 0, 0), new(2, 0, 0), new(4, 0, 0), new(0, 0, 2), new(2, 0, 2), new(4, 0, 2)],
            Triangles = [0, 3, 4, 4, 1, 0, 1, 4, 5, 5, 2, 1],
        };

        var line = CellRim.Of(cells);
        Assert.Equal(6 * 2 * 3, line.Triangles.Length);
        Assert.DoesNotContain(line.Positions, x => MathF.Abs(x.X - 2) < 0.2f && MathF.Abs(x.Z - 1) < 0.8f);

        // Without the second cell the edge at X = 2 is an outer one, which leaves four edges of
        // two triangles each.
        cells.Triangles = [0, 3, 4, 4, 1, 0];
        Assert.Same(line, CellRim.Of(cells));
        Assert.Equal(4 * 2 * 3, line.Triangles.Length);
        Assert.InRange(line.Bounds.Max.X, 2, 2.1f);
    }
}
