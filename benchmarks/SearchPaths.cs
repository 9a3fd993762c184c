/*
 * Compares Pathfinder.FindPath with a plain best-first search over flat arrays, on a grid of 120
 * by 120 cells. Blocked cells ring the start, and the plain search sets out from the goal, so it
 * runs through all the open ground before it gives up. Run checks the outcome before it returns
 * the ratio, so a changed grid can't pass unnoticed.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>A search that has to look at every cell of a level, since the one who asks is walled in.</summary>
sealed class SearchPaths : Benchmark
{
    const int Side = 120;

    static readonly Vector3 Start = new((Side * 2) - 7, 0, (Side * 2) - 7);

    readonly int[] costs = new int[Side * Side];
    readonly bool[] done = new bool[Side * Side];
    readonly PriorityQueue<int, int> open = new();

    public override string Says => "a search for a way over 14,400 cells, to the plainest one over arrays";

    public override double Limit => 2;

    public override double Run()
    {
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (Side, Side);
        grid.CreateMap(true);
        var start = grid.FindNode(Start)!;
        // Blocks the eight cells whose larger offset from the start is exactly 1; the start
        // itself, at 0, stays walkable.
        foreach (var cell in grid.Map)
            cell.walkable = Math.Max(Math.Abs(cell.x - start.x), Math.Abs(cell.y - start.y)) != 1;
        var free = Array.ConvertAll(grid.Map, x => x.walkable);
        var goal = grid.FindNode(new Vector3(5, 0, 5))!;
        var found = 0;
        var ratio = Measure.Ratio(
            () => grid.FindPath(0, Start, new Vector3(5, 0, 5), x => found += x.Count, diagonal: true, bypass: true, useMapCostIfExist: false),
            () => found += Search(free, (goal.x * Side) + goal.y, (start.x * Side) + start.y) ? 1 : 0);
        // Of the 14,400 cells, eight form the ring and one lies inside it, so the last plain
        // search must have finished 14,391.
        return found == 0 && done.Count(x => x) == (Side * Side) - 9 ? ratio : throw new InvalidOperationException("The searches saw other cells than meant.");
    }

    bool Search(bool[] free, int from, int to)
    {
        Array.Fill(costs, int.MaxValue);
        Array.Clear(done);
        open.Clear();
        costs[from] = 0;
        open.Enqueue(from, 0);
        while (open.TryDequeue(out var cell, out _))
        {
            // The queue can't change a priority, so a cell reached more cheaply is queued again,
            // and its older entries are dropped here.
            if (done[cell])
                continue;
            done[cell] = true;
            if (cell == to)
                return true;
            // Cells are numbered x * Side + y: 250 is x 2, y 10.
            var (x, y) = (cell / Side, cell % Side);
            for (var i = Math.Max(x - 1, 0); i <= Math.Min(x + 1, Side - 1); i++)
                for (var j = Math.Max(y - 1, 0); j <= Math.Min(y + 1, Side - 1); j++)
                {
                    var next = (i * Side) + j;
                    // A straight step costs 10 and a diagonal one 14, about ten times the square
                    // root of two.
                    var cost = costs[cell] + (i == x || j == y ? 10 : 14);
                    if (done[next] || !free[next] || cost >= costs[next])
                        continue;
                    costs[next] = cost;
                    open.Enqueue(next, cost + (10 * (Math.Abs(i - (to / Side)) + Math.Abs(j - (to % Side)))));
                }
        }
        return false;
    }
}
