/*
 * Checks the grid that characters walk on: the search for ways and their costs, free places, lines
 * of fire over cover, and the survey of a level from above. The tests share a level of 8 by 8
 * cells, each 2 units wide, so the position (5, 0, 5) lies in cell (2, 2) and Z gives the second
 * number. Most tests change single cells or put up boxes and then ask the Pathfinder; the last one
 * drives AStarPath directly. TestWorld is made before the level, in the order of the fields.
 */
using System.Numerics;
using AStar;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class GridTests : IDisposable
{
    /// <summary>
    /// The path id of the one who asks; cells whose busyId is another number are held by somebody
    /// else.
    /// </summary>
    const int Me = 5;

    readonly TestWorld world = new();
    readonly Pathfinder grid = TestWorld.Level(8, walkable: true);

    public void Dispose() => world.Dispose();

    [Fact]
    public void Ways_lead_round_poison_unless_it_is_where_one_wants_to_go()
    {
        // The centre lies in cell (3, 1), on the straight line from (0, 1) to (6, 1).
        var pool = new SceneObject("Pool") { Position = new Vector3(7, 0, 3) };
        (pool.Add<SphereCollider>().Radius, pool.Get<SphereCollider>()!.IsTrigger) = (2, true);
        pool.Add<ToxicZone>();
        HarmMap.Draw();
        Assert.Equal((7, 1), (grid.GetCostKoef(3, 1), grid.GetCostKoef(3, 4)));
        Assert.DoesNotContain(Way(13), x => grid.GetCostKoef(x.x, x.y) > 1);
        // When the pool itself is the goal, the way must end inside it, whatever the cell costs.
        Assert.Equal((3, 1), (Way(7)[^1].x, Way(7)[^1].y));

        List<Node> Way(int to)
        {
            List<Node> way = [];
            // The way is handed to a callback, which has to run before FindPath returns, since the
            // list is returned right after it.
            grid.FindPath(Me, new Vector3(1, 0, 3), new Vector3(to, 0, 3), x => way = x, true, true, true);
            return way;
        }
    }

    // A wall with a gap at the top stands between the columns 0 to 2 and the rest.
    [Theory]
    [InlineData(1.2f, true)]
    [InlineData(2, false)]
    public void A_rifle_at_the_shoulder_fires_over_low_cover(float height, bool passes)
    {
        // The box is 2 high with its centre at -1, so its top is at 0, where the sandbags and the
        // crate stand.
        new SceneObject("Ground") { Position = new Vector3(8, -1, 8), Layer = Layers.Find("Terrain") }.Add<BoxCollider>().Size = new Vector3(16, 2, 16);
        new SceneObject("Sandbags") { Position = new Vector3(7, height / 2, 7), Layer = Layers.Find("Level") }.Add<BoxCollider>().Size = new Vector3(1.5f, height, 1.5f);
        var crate = new SceneObject("Crate") { Position = new Vector3(7, height / 2, 11) };
        crate.Add<BoxCollider>().Size = new Vector3(1.5f, height, 1.5f);
        grid.MeasureGround();
        var blocker = crate.Add<PathBlocker>();
        blocker.Lock();
        // Neither cell can be walked on at either height; the height decides about the line of
        // fire alone.
        Assert.Equal((false, false), (grid.FindNodeByCell(3, 3)!.walkable, grid.FindNodeByCell(3, 5)!.walkable));
        Assert.Equal((passes, passes), (CharacterComponent.CheckVisibilityLine(1, 3, 6, 3), CharacterComponent.CheckVisibilityLine(1, 5, 6, 5)));
        blocker.Unlock();
        // The crate is still standing, at 2 units high in the second case, yet the line is free.
        // What counts for it is the lock in the grid.
        Assert.True(CharacterComponent.CheckVisibilityLine(1, 5, 6, 5));
    }

    [Theory]
    [InlineData(0, 0, 2, 0, 30, 2)]
    [InlineData(0, 0, 2, 2, 30, 4)]
    [InlineData(0, 0, 0, 0, 1, 0)]
    [InlineData(0, 0, 1, 0, 1, Pathfinder.TooFar)]
    [InlineData(0, 0, 3, 0, 30, Pathfinder.NoPath)]
    [InlineData(0, 0, 7, 0, 3, Pathfinder.TooFar)]
    [InlineData(0, 0, 9, 0, 30, Pathfinder.NoPath)]
    [InlineData(2, 7, 4, 7, 30, 2)]
    public void A_way_costs_action_points(int x, int y, int toX, int toY, int range, int expected)
    {
        // Steps go along the sides: (2, 2) costs 4 from (0, 0), not 2. A range of 1 doesn't reach
        // a neighbour that costs 1, though it does for staying put. The wall cell (3, 0) and (9,
        // 0), which is off the grid, have no path.
        BuildWall();
        var cache = new Dictionary<int, int>();
        Assert.Equal(expected, grid.FindPathCost(Me, x, y, toX, toY, range, cache, false));
        // The cache may hold nothing dearer than the target itself: with a cost of 2, the highest
        // value in it is 2.
        Assert.Equal(Math.Max(expected, 0), cache.Count == 0 ? 0 : cache.Values.Max());
        if (expected > 0)
            Assert.Equal(expected, cache[grid.GetIndex(toX, toY)]);
    }

    [Theory]
    [InlineData(1, false, "2,2")]
    [InlineData(1, true, "1,1")]
    [InlineData(2, true, "0,0")]
    public void Who_needs_a_place_gets_the_nearest_free_one(int radius, bool ownerIsObstacle, string expected)
    {
        grid.FindNodeByCell(2, 2)!.busyId = Me;
        // The one who holds the cell gets it back unless it counts as an obstacle. Otherwise the
        // answer is the low corner of the square searched: 2 - 1 gives (1, 1), and 2 - 2 gives (0,
        // 0).
        Assert.Equal(expected, Name(grid.FindClosestNode(new Vector3(5, 0, 5), Me, true, radius, ownerIsObstacle)));
        // Somebody else has to look around, and never for locked cells.
        grid.FindNodeByCell(1, 1)!.lockable = true;
        // With (1, 1) locked, a radius of 1 yields the next cell along x, (2, 1); a radius of 2
        // starts at (0, 0) and isn't touched by the lock.
        Assert.Equal(radius == 1 ? "2,1" : "0,0", Name(grid.FindClosestNode(new Vector3(5, 0, 5), Me + 1, true, radius, false)));
    }

    [Fact]
    public void Who_stands_in_the_way_leaves_it_by_the_shortest_path()
    {
        var way = new List<Node>();
        for (var x = 0; x < 8; x++)
            way.Add(grid.FindNodeByCell(x, 3)!);
        // Of the two cells beside (4, 3) and off the way, this leaves (4, 2).
        grid.FindNodeByCell(4, 4)!.walkable = false;
        Assert.Equal("4,2", Name(grid.FindFirstFree(Me, new Vector3(9, 0, 7), way, true, true, false)));
        // This position is in cell (4, 2), which isn't on the way, so nobody has to move.
        Assert.Null(grid.FindFirstFree(Me, new Vector3(9, 0, 5), way, true, true, false));
    }

    [Fact]
    public void Heavy_ground_is_walked_around()
    {
        // CostData has one byte for each cell, in the order of Map. Straight along row 2 one
        // enters five cells of 1 and one of 9, 14 in all; by way of row 4 it is at most ten cells
        // of 1.
        grid.PathData = new PathData { CostData = [.. grid.Map.Select(x => x.x == 3 && x.y < 4 ? (byte)9 : (byte)1)] };
        Assert.Contains(Path(true), x => x.y >= 4);
        Assert.DoesNotContain(Path(false), x => x.y >= 4);

        List<Node> Path(bool mapCost)
        {
            var found = new List<Node>();
            grid.FindPath(Me, new Vector3(1, 0, 5), new Vector3(13, 0, 5), found.AddRange, true, true, mapCost);
            return found;
        }
    }

    [Fact]
    public void A_level_is_surveyed_from_above()
    {
        grid.DisallowedTags.Add("Water");
        grid.IgnoreTags.Add("Leaves");
        Box("", new Vector3(8, -0.5f, 8), new Vector3(16, 1, 16));
        // The top is at 0.5 + 0.75 = 1.25, which becomes the height of cell (2, 2).
        Box("", new Vector3(5, 0.5f, 5), new Vector3(1.9f, 1.5f, 1.9f));
        // A disallowed tag still gives the cell its height, 0.2 + 0.1 = 0.3, but makes it
        // unwalkable.
        Box("Water", new Vector3(9, 0.2f, 5), new Vector3(1.9f, 0.2f, 1.9f));
        // An ignored tag is looked through, so the cell below takes the height of the ground, 0.
        Box("Leaves", new Vector3(5, 6, 9), new Vector3(1.9f, 1, 1.9f));
        grid.CreateMap(true);
        grid.FindNodeByCell(0, 0)!.walkable = true;
        grid.DynamicRaycastUpdate(new Bounds(new Vector3(0.5f, 0, 0.5f), new Vector3(15, 2, 15)));
        Assert.Equal((true, 1.25f), At(2, 2));
        Assert.Equal((false, 0.3f), At(4, 2));
        Assert.Equal((true, 0f), At(2, 4));

        (bool, float) At(int x, int y) => (grid.FindNodeByCell(x, y)!.walkable, MathF.Round(grid.FindNodeByCell(x, y)!.yCoord, 2));
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 7)]
    public void The_small_search_cuts_corners_only_with_leave(bool cuts, int length)
    {
        // With leave the way slips between the two blocked cells: (0,0), (1,1), (2,0), (3,0).
        // Without it, a diagonal needs both cells beside it free, as from (0,1) to (1,2), which
        // makes seven cells.
        grid.FindNodeByCell(1, 0)!.walkable = grid.FindNodeByCell(2, 1)!.walkable = false;
        var search = new AStarPath();
        search.Init(new AStarPathInitParams { map = grid.Map, mapWidth = 8, mapHeight = 8, id = Me, use_diagonal = cuts, bypass = true });
        var way = new List<Node>();
        search.FindPath(0, 0, 3, 0);
        Assert.True(search.CreatePathList(way));
        // The list runs backwards, from the goal to the start, and includes both.
        Assert.Equal(("3,0", "0,0", length), (Name(way[0]), Name(way[^1]), way.Count));
        search.FindPathWithLockNodes(0, 0, 7, 7, [grid.FindNodeByCell(0, 0)!, grid.FindNodeByCell(0, 1)!]);
        Assert.True(search.CreatePathList(way));
        // The way ends far short of (7, 7), as soon as it is off the listed cells: (0,0) and (1,1)
        // with leave, or (0,0), (0,1) and one more without.
        Assert.Equal(cuts ? 2 : 3, way.Count);
        grid.FindNodeByCell(0, 0)!.busyId = Me + 1;
        search.FindPath(0, 0, 3, 0);
        Assert.False(search.CreatePathList(way));
        // The list still held the former way, so a failed search has to clear it.
        Assert.Empty(way);
    }

    /// <summary>
    /// Column 3 is closed in rows 0 to 6, so (3, 7) is the one crossing.
    /// </summary>
    void BuildWall()
    {
        for (var y = 0; y < 7; y++)
            grid.FindNodeByCell(3, y)!.walkable = false;
    }

    static void Box(string tag, Vector3 center, Vector3 size) =>
        new SceneObject("Thing") { Position = center, Tag = tag }.Add<BoxCollider>().Size = size;

    static string Name(Node? cell) => cell is null ? "" : $"{cell.x},{cell.y}";
}
