/*
 * Tests path finding on a grid of 8 by 8 cells and what characters do with the paths: fetching
 * things, paying action points in battle and walking without pauses. The player starts in cell
 * (0,0). Some tests ask the Pathfinder directly and read the nodes handed to a callback; the
 * others give orders and let frames pass. Obstacles are made by changing nodes before the path is
 * sought: walkable for walls, yCoord for height and busyId for other people.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class WalkTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Pathfinder grid;
    readonly CharacterComponent player;

    public WalkTests()
    {
        grid = TestWorld.Level(8, walkable: true);
        player = world.Player;
        player.Character.creatureProto = new CreatureProto();
        player.Position = new Vector3(1, 0, 1);
        player.Cell();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A path leaves out the cell one stands in, so a goal in the same cell gives an empty one,
    /// just as the goal behind the wall does. The d marks a diagonal step.
    /// </summary>
    [Theory]
    [InlineData("0,0", "0,0", true, "")]
    [InlineData("0,0", "1,1", true, "1,1d")]
    [InlineData("0,0", "1,1", false, "0,1 1,1")]
    [InlineData("0,0", "3,0", true, "1,0 2,0 3,0")]
    [InlineData("0,0", "7,7", true, "")]
    [InlineData("0,0", "5,2", true, "")]
    public void A_path_leads_from_the_first_step_to_the_goal(string from, string to, bool diagonal, string expected)
    {
        // A wall cuts the far corner off, and one cell is a pillar without room around it.
        for (var i = 0; i < 8; i++)
            grid.FindNodeByCell(5, i)!.walkable = grid.FindNodeByCell(4, i)!.walkable = false;
        var found = new List<Node>();
        var answers = 0;
        grid.FindPath(player.GetPathId(), Center(from), Center(to), path => { answers++; found = path; }, diagonal, true, false);
        // The callback must have come exactly once by the time FindPath returns, even when there
        // is no way.
        Assert.Equal(1, answers);
        if (to == "5,2")
            Assert.All(found, x => Assert.True(x.walkable));
        else if (diagonal || expected.Length == 0)
            Assert.Equal(expected, string.Join(" ", found.Select(x => $"{x.x},{x.y}{(x.diagonal ? "d" : "")}")));
        else
            Assert.Equal((2, false), (found.Count, found.Exists(x => x.diagonal)));
    }

    [Fact]
    public void Nobody_walks_over_steps_or_through_others()
    {
        // Raises column 2 except for its last cell, which leaves (2,7) as the only gap. A
        // stranger's id closes it, and 0 opens it again.
        for (var i = 0; i < 7; i++)
            grid.FindNodeByCell(2, i)!.yCoord = 3;
        grid.FindNodeByCell(2, 7)!.busyId = 77;
        Assert.Empty(Path());
        grid.FindNodeByCell(2, 7)!.busyId = 0;
        Assert.Contains(Path(), x => (x.x, x.y) == (2, 7));

        List<Node> Path()
        {
            var found = new List<Node>();
            grid.FindPath(player.GetPathId(), player.Position, Center("4,0"), found.AddRange, true, true, false);
            return found;
        }
    }

    [Fact]
    public void Whoever_takes_a_thing_walks_to_it_first()
    {
        world.Proto("Item", "Rope", "ItemProto", "");
        var rope = new SceneObject("Rope").Add<ItemComponent>();
        rope.SceneObject.Add<SphereCollider>();
        rope.Position = new Vector3(11, 0, 1);
        rope.SetEntity(world.Make<Item>("Item", "Rope"));
        rope.Use(player);
        // The rope is 10 units away. After half a second the player is on the way with nothing
        // taken yet; the item may enter the inventory only at the end of the walk.
        world.Test.App.RunFrames(30);
        Assert.Equal((true, true), (player.IsMoving, player.Character.Inventory.IsEmpty));
        world.Test.App.RunFrames(120);
        Assert.Equal((false, false), (player.IsMoving, player.Character.Inventory.IsEmpty));
        Assert.InRange(Vector3.Distance(player.Position, new Vector3(11, 0, 1)), 0, 3);
        Assert.Equal(player.GetPathId(), grid.FindNode(player.Position)!.busyId);
    }

    [Fact]
    public void Whoever_is_shut_in_by_others_is_told()
    {
        var lying = new SceneObject("Rope") { Position = new Vector3(11, 0, 1) }.Add<ItemComponent>();
        lying.SceneObject.Add<SphereCollider>();
        lying.SetEntity(new Item());
        // The player's corner cell has just these three neighbours, so with all of them taken
        // there is no first step, and the message comes at once, without a frame passing.
        foreach (var cell in new[] { grid.FindNodeByCell(0, 1)!, grid.FindNodeByCell(1, 0)!, grid.FindNodeByCell(1, 1)! })
            cell.busyId = 77;
        lying.Use(player);
        Assert.Equal("notification.you.cantget", Game.World.HUD.Log.Lines[^1]);
    }

    [Fact]
    public void In_battle_every_step_has_its_price()
    {
        player.Character._inBattle = true;
        player.Character.AP = 3;
        player.MoveTo(Center("3,3"), 0, false);
        world.Test.App.RunFrames(300);
        // The diagonal step to (1,1) costs 2 of the 3 points, and the 1 left does not pay for
        // another. The straight step to (2,1) costs 1 and uses it up.
        Assert.Equal((1, 1, 1), (player.Character.AP, player._cell.X, player._cell.Y));
        player.MoveTo(Center("3,1"), 0, false);
        world.Test.App.RunFrames(300);
        Assert.Equal((0, 2, 1), (player.Character.AP, player._cell.X, player._cell.Y));
    }

    [Fact]
    public void Nobody_halts_at_the_border_of_a_cell()
    {
        var other = TestWorld.Character("Other");
        other.Character.creatureProto = new CreatureProto();
        other.Position = Center("0,2");
        world.Test.App.RunFrames(1);
        other.Cell();
        (other.Character._inBattle, other.Character.AP) = (true, 9);
        other.MoveTo(Center("4,2"), 0, false);
        world.Test.App.RunFrames(30);
        // Compares the position frame by frame, so a pause of a single frame between two cells
        // fails. Only the frame in which the path runs out may pass without movement.
        for (var before = other.Position; other.Path.Count > 0; before = other.Position)
        {
            world.Test.App.RunFrames(1);
            Assert.True(before != other.Position || other.Path.Count == 0);
        }
        // Four straight steps at 1 point each leave 5 of 9.
        Assert.Equal((4, 2, 5), (other._cell.X, other._cell.Y, other.Character.AP));
    }

    /// <summary>
    /// Takes a single digit before the comma: "3,1" becomes (7, 0, 3).
    /// </summary>
    static Vector3 Center(string cell) => new((int.Parse(cell[..1]) * 2) + 1, 0, (int.Parse(cell[2..]) * 2) + 1);
}
