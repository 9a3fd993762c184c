/*
 * Checks what is drawn over the level, by reading the built meshes, points and positions instead
 * of pixels: cells in reach, the cell marker, the arc of a throw and ribbons along a path. It also
 * checks the rule that picks one of two things under the pointer. Cells are two units wide, so the
 * middle of cell (x, y) lies at (2x + 1, 2y + 1).
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Input;
using Zelk.UI;

namespace Zelk.Tests;

public sealed class OverlayTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Pathfinder grid = TestWorld.Level(12, walkable: true);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The player stands on cell (4, 4) with row 5 walled off, so half a diamond is left. A point
    /// pays for one step along a row or column: 3 cells for one point, 3 + 5 = 8 for two, 8 + 7 =
    /// 15 for three, without the player's own cell.
    /// </summary>
    [Fact]
    public void Reach_is_what_the_action_points_pay_for()
    {
        world.Player.Position = new Vector3(9, 0, 9);
        world.Player.Cell();
        for (var x = 0; x < 10; x++)
            grid.FindNodeByCell(x, 5)!.walkable = false;
        var cells = new SceneObject("Reach").Add<CellRenderer>();
        Assert.Equal("1:3 2:8 3:15", string.Join(' ', new[] { 1, 2, 3 }.Select(x => $"{x}:{CountOf(cells, x)}")));
        grid.FindNodeByCell(4, 3)!.busyId = 7;
        // What lies behind somebody is still offered until the ways are searched again.
        Assert.Equal(14, CountOf(cells, 3));
        // A new search also loses (4, 2) and (4, 1): the detour around the busy cell (4, 3) takes
        // at least four steps, so 14 becomes 12.
        cells.MarkAsDirty();
        Assert.Equal(12, CountOf(cells, 3));
        Assert.Equal(0, CountOf(cells, 0));
    }

    [Fact]
    public void Cells_in_reach_that_harm_are_marked()
    {
        world.Player.Position = new Vector3(9, 0, 9);
        world.Player.Cell();
        // The box spans x from 10.25 to 13.75 and z from 7.25 to 10.75. It holds the middles of
        // cells (5, 4) and (6, 4), but not those of rows 3 and 5, at z 7 and 11.
        var fumes = new SceneObject("Fumes") { Position = new Vector3(12, 1, 9) };
        var place = fumes.Add<BoxCollider>();
        (place.Size, place.IsTrigger) = (new Vector3(3.5f, 4, 3.5f), true);
        fumes.Add<ToxicZone>();
        var cells = new SceneObject("Reach").Add<CellRenderer>();
        // Called for the dangers that it gathers on the way; the count itself is not needed.
        CountOf(cells, 3);
        // Two cells deep, and one wide: the cells beside it only touch the rim.
        Assert.Equal(2, cells.Dangers.Count);
        CountOf(cells, 0);
        Assert.Equal(0, cells.Dangers.Count);
    }

    /// <summary>
    /// The target lies on the ground while the marker floats 0.1 above it. Repeated calls return
    /// the same target until another node is marked, and clearing has to work even after the scene
    /// object is destroyed.
    /// </summary>
    [Fact]
    public void A_marked_cell_can_be_aimed_at_until_the_marker_moves()
    {
        var marker = new SceneObject("Marker").Add<CellMarker>();
        marker.SetCellColor(CellMarker.BATTLE_CELL);
        Assert.Null(marker.GetNodeAsTargetable());
        marker.HighlightNode(grid.FindNodeByCell(2, 3)!);
        var target = marker.GetNodeAsTargetable()!;
        Assert.Equal((new Vector3(5, 0, 7), new Vector3(5, 0.1f, 7)), (target.TargetPosition, marker.Position));
        Assert.Same(target, marker.GetNodeAsTargetable());
        marker.HighlightNode(grid.FindNodeByCell(3, 3)!);
        Assert.Equal(new Vector3(7, 0, 7), marker.GetNodeAsTargetable()!.TargetPosition);
        marker.Clear();
        Assert.Equal((false, null), (marker.SceneObject.Active, marker.GetHighlightedNode));
        marker.SceneObject.DestroyNow();
        marker.Clear();
    }

    [Fact]
    public void A_throw_starts_and_ends_where_it_should()
    {
        var line = new SceneObject("Throw").Add<LineRenderer>();
        var arc = line.SceneObject.Add<Trajectory3DRenderer>();
        (arc.trajectoryStart, arc.trajectoryEnd, arc.tangentEnd, arc.numberOfPoints) = (new Vector3(0, 2, 0), new Vector3(8, 0, 0), new Vector3(0, -8, 0), 5);
        arc.Invalidate();
        Assert.Equal((5, arc.trajectoryStart, arc.trajectoryEnd), (line.PointCount, line.GetPoint(0), line.GetPoint(4)));
        // Point 2 of 5 is halfway. The straight line passes (4, 1, 0) there, and a cubic Hermite
        // curve with no start tangent adds minus an eighth of the end tangent, (0, 1, 0), which
        // gives (4, 2, 0).
        Assert.Equal(new Vector3(4, 2, 0), line.GetPoint(2));
    }

    /// <summary>
    /// A single vertex makes no ribbon. Three make a pair of edge points each and two quads of 6
    /// indices, and the position for index 9 is ignored. The pair at the corner has to be as far
    /// apart as those at the ends.
    /// </summary>
    [Fact]
    public void Ribbons_keep_their_width_around_corners_of_a_path()
    {
        var line = new SceneObject("Line").Add<Line3DRenderer>();
        var mesh = line.Get<MeshRenderer>()!.Mesh!;
        line.SetVertexCount(1);
        line.Invalidate();
        Assert.Empty(mesh.Positions);
        line.SetVertexCount(3);
        foreach (var (i, place) in new[] { (0, Vector3.Zero), (1, new Vector3(0, 0, 4)), (2, new Vector3(4, 0, 4)), (9, Vector3.One) })
            line.SetPosition(i, place);
        line.SetWidth(2f, 2f);
        line.Invalidate();
        Assert.Equal((6, 12), (mesh.Positions.Length, mesh.Triangles.Length));
        Assert.All([0, 2, 4], i => Assert.Equal(2, Vector3.Distance(mesh.Positions[i], mesh.Positions[i + 1]), 0.001f));
    }

    /// <summary>
    /// Distance decides between equals, but a living character at 5 beats a chest at 1. Once dead,
    /// Near loses to the living whatever its distance, and ranks with things, so a chest at 1 beats
    /// it at 3. The player is skipped unless allowPlayer is set.
    /// </summary>
    [Fact]
    public void The_living_are_picked_before_things_and_full_bodies_before_empty_ones()
    {
        var (near, far) = (TestWorld.Character("Near"), TestWorld.Character("Far"));
        var chest = new SceneObject("Chest").Add<ChestComponent>();
        Assert.True(Picks(null, 9, chest, 5));
        Assert.True(Picks(chest, 1, far, 5));
        Assert.False(Picks(far, 5, chest, 1));
        Assert.True(Picks(far, 5, near, 1));
        Assert.False(Picks(near, 1, far, 5));
        Assert.False(Picks(null, 9, world.Player, 1));
        Assert.True(GameInputActivityHelpers.CompareCandidates(null, 9, world.Player, 1, allowPlayer: true));
        near.Character.InDead = true;
        Assert.True(Picks(near, 1, far, 5));
        Assert.True(Picks(near, 3, chest, 1));
        Assert.False(Picks(far, 5, near, 1));
    }

    static bool Picks(EntityComponent? old, float oldDistance, EntityComponent next, float distance) =>
        GameInputActivityHelpers.CompareCandidates(old, oldDistance, next, distance, allowPlayer: false);

    /// <summary>How many cells the mesh shows.</summary>
    int CountOf(CellRenderer cells, int points)
    {
        cells.ShowMovesCells(world.Player, points);
        // A cell is drawn as two triangles, hence 6 indices.
        return cells.BuildMesh(grid).Triangles.Length / 6;
    }
}
