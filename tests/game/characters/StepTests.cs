/*
 * Moves characters over a grid of 12 by 12 cells and checks where they end, how fast they go and
 * which cells they hold. Middle turns a cell into a world position, Put and Mate place people
 * there, and Run advances the app by frames, since walking happens only as frames pass. Cells are
 * shared through the busyId of the grid's nodes: a character's own path id marks its cell, and
 * tests write 77 to play a stranger who never leaves. Most tests give an order, let more than
 * enough frames pass and then compare cells.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>How people get from one cell to the next, and who has to give way.</summary>
public sealed class StepTests : IDisposable
{
    readonly TestWorld world = new();
    /// <summary>
    /// Initializers run in the order they are written, so the level is made after the world and
    /// before the constructor places the player on it.
    /// </summary>
    readonly Pathfinder grid = TestWorld.Level(12, walkable: true);
    readonly CharacterComponent player;

    public StepTests()
    {
        player = world.Player;
        player.Character.creatureProto = new CreatureProto();
        Put(player, 1, 1);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The way from (1,1) to (5,1) has four steps, to x = 2, 3, 4 and 5. Discarding 2 of them ends
    /// it at 3, discarding 3 ends it at 2.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 1)]
    [InlineData(2, 3, 1)]
    [InlineData(3, 2, 1)]
    public void A_walk_may_end_some_cells_before_its_goal(int discard, int x, int y)
    {
        player.MoveTo(Middle(5, 1), discard, true);
        Run(300);
        Assert.Equal((x, y), (player._cell.X, player._cell.Y));
    }

    [Fact]
    public void Who_is_too_weak_to_fight_can_still_walk()
    {
        // The modifier of -20 is larger than the points the player has, and AP stops at 0 instead
        // of going below. Outside battle the walk to (4,4) succeeds all the same.
        world.Proto("Uniform", "Fetters", "UniformProto", "\"armorDurability\": 0, \"modifiers\": [{ \"type\": \"ActionPoints\", \"value\": -20 }]");
        player.Character.Armor = world.Make<Uniform>("Uniform", "Fetters");
        player.Character.UpdateModifiers();
        Run(2);
        Assert.Equal(0, player.Character.AP);
        player.MoveTo(Middle(4, 4), 0, true);
        Run(300);
        Assert.Equal((4, 4), (player._cell.X, player._cell.Y));
    }

    [Fact]
    public void Only_the_unburdened_run_and_only_far()
    {
        Assert.Equal((false, true, true), (RunsTo(4, false), RunsTo(8, false), RunsTo(4, true)));

        bool RunsTo(int x, bool forced)
        {
            Put(player, 1, 1);
            player.ForceRun = forced;
            player.MoveTo(Middle(x, 1), 0, true);
            var fastest = 0f;
            // The highest speed of 60 frames is kept, not the last one, because a short run may be
            // over before they end. Three cells are walked, seven are run, and ForceRun makes even
            // three a run.
            for (var i = 0; i < 60; i++)
            {
                Run(1);
                fastest = Math.Max(fastest, player.MoveSpeed);
            }
            // The path is dropped and two frames pass so that the next call starts from a
            // standstill and not with speed left from this one.
            player.StopPath(true);
            Run(2);
            return fastest > 3;
        }
    }

    [Fact]
    public void Whoever_stops_goes_on_to_the_next_cell()
    {
        player.MoveTo(Middle(9, 1), 0, true);
        Run(40);
        // The cell is noted in the middle of the walk, before Stop. The path is gone afterwards,
        // but the step under way may still be finished, hence at most one cell more, ending near a
        // middle and holding that cell.
        var on = player._cell.X;
        player.Stop(false);
        Run(60);
        Assert.Equal((false, true), (player.HasPath, player._cell.X <= on + 1));
        Assert.Equal(0, Vector3.Distance(player.Position, Middle(player._cell.X, 1)), 0.11f);
        Assert.Equal(player.GetPathId(), grid.FindNode(player.Position)!.busyId);
    }

    [Fact]
    public void In_battle_one_steps_back_to_the_middle_for_nothing()
    {
        player.Character._inBattle = true;
        player.Character.AP = 0;
        // The shift from x = 3 to 3.6 stays inside cell 1, which reaches from 2 to 4. The way back
        // to the middle works with 0 AP and must not start a battle move.
        player.Position += new Vector3(0.6f, 0, 0);
        player.Stop(false);
        Run(60);
        Assert.Equal((0, false, false), (player.Character.AP, player.HasPath, player.ToBattle));
        Assert.Equal(0, Vector3.Distance(player.Position, Middle(1, 1)), 0.11f);
    }

    [Fact]
    public void The_party_makes_room_or_is_walked_around()
    {
        var mate = Mate(3, 1);
        player.MoveTo(Middle(6, 1), 0, true);
        // The mate has its own path as soon as MoveTo returns, before any frame has run.
        Assert.True(mate.HasPath);
        Run(300);
        Assert.Equal((6, 1), (player._cell.X, player._cell.Y));
        Assert.NotEqual(1, mate._cell.Y);

        // Now a wall is around it.
        Put(player, 1, 1);
        Put(mate, 3, 1);
        // Open are now row 1, row 3 from x = 1 to 6, and the cells (1,2) and (6,2) that join them.
        // The mate in row 1 has no free cell beside the way, but the player can go round by row 3.
        foreach (var cell in grid.Map)
            cell.walkable = cell.y == 1 || (cell.y == 3 && cell.x is > 0 and < 7) || (cell.y == 2 && cell.x is 1 or 6);
        foreach (var cell in grid.Map)
            cell.walkable &= cell.x != 3 || cell.y != 2;
        player.MoveTo(Middle(6, 1), 0, true);
        Run(400);
        Assert.Equal((6, 1), (player._cell.X, player._cell.Y));
    }

    /// <summary>
    /// These are world coordinates, not cells: (3,1) lies in cell (1,0), right beside the player,
    /// and (9,1) in cell (4,0), some steps away.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(9, 1)]
    public void Whoever_finds_the_goal_taken_for_good_arrives_beside_it(float x, float z)
    {
        var goal = grid.FindNode(new Vector3(x, 0, z))!;
        player.MoveTo(goal.GetPosition(), 0, false);
        Assert.True(player.HasPath);
        // The goal is taken only after the path was found, so the walker has to notice it on the
        // way.
        goal.busyId = 77;
        Run(600);
        Assert.False(player.HasPath);
        Assert.Equal(1, Distances.CellsTo(player.Position, goal.GetPosition()));
    }

    [Fact]
    public void Whoever_comes_to_do_something_looks_for_another_place_when_the_first_is_taken()
    {
        var errand = new Errand(grid.FindNode(Middle(5, 1))!, grid.FindNode(Middle(5, 4))!);
        player.SetAction(errand);
        Assert.True(player.HasPath);
        errand.Places[0].busyId = 77;
        Run(900);
        Assert.Equal((5, 4), errand.DoneAt);
    }

    sealed class Errand : CharacterAction
    {
        public Errand(params Node[] places) => (Places, _activationRange) = (places, 0);

        public Node[] Places { get; }

        public (int, int) DoneAt { get; private set; }

        /// <summary>
        /// Picks the first place that is free at the time of the call, so the second place is
        /// reached only if Activate runs again after the first was taken. With every place taken,
        /// First would throw.
        /// </summary>
        public override void Activate(CharacterComponent owner)
        {
            _activationPoint = Places.First(x => x.busyId == 0).GetPosition();
            GoToPoint(owner);
        }

        public override void Do(CharacterComponent owner) => DoneAt = (owner._cell.X, owner._cell.Y);
    }

    [Fact]
    public void Who_appears_somewhere_gets_a_free_cell()
    {
        var mate = Mate(5, 5);
        player.MoveTo(Middle(9, 1), 0, true);
        player.Teleport(Middle(5, 5) + new Vector3(0.4f, 3, 0), true, true);
        // On a taken cell the player lands exactly in the middle of a neighbour and the mate keeps
        // its own cell. On the free cell (7,7) the offset of 0.4 is kept; the height of 3 is
        // dropped both times.
        Assert.Equal((false, Middle(4, 4)), (player.HasPath, player.Position));
        Assert.Equal(mate.GetPathId(), grid.FindNodeByCell(5, 5)!.busyId);
        player.Teleport(Middle(7, 7) + new Vector3(0.4f, 3, 0), false, true);
        Assert.Equal(Middle(7, 7) + new Vector3(0.4f, 0, 0), player.Position);
    }

    [Fact]
    public void Whoever_leaves_a_level_in_midstep_does_not_walk_on_in_the_next()
    {
        player.MoveTo(Middle(9, 1), 0, true);
        Run(40);
        player.Stop(false);
        // Stop has left a step unfinished here. The exact position after 60 frames shows that
        // ReSpawn discards it; otherwise the player would drift from the new place towards the old
        // step's end.
        player.Position = Middle(2, 8);
        player.ReSpawn();
        Run(60);
        Assert.Equal(Middle(2, 8), player.Position);
    }

    // A stick pushes to the right; the camera looks along the columns.
    [Theory]
    [InlineData(0.3f, 0.4f, false, 4.5f, true)]
    [InlineData(1, 1, false, 9, true)]
    [InlineData(1, 0, true, 9, false)]
    public void A_stick_leads_as_far_as_walls_allow(float x, float y, bool wall, float speed, bool farther)
    {
        if (wall)
            for (var i = 0; i < 12; i++)
                grid.FindNodeByCell(2, i)!.walkable = false;
        player.SetDirectionalMove(x, y);
        Run(60);
        Assert.Equal(speed, player.MoveSpeed, 0.1f);
        Assert.Equal(farther, player.Position.X > 3.6f);
        player.SetDirectionalMove(0, 0);
        Run(2);
        Assert.False(player.IsMoving);
    }

    /// <summary>
    /// Cell n reaches from 2n to 2n + 2. A target of x = 3.8 is still inside open cell 1 and is
    /// refused nevertheless, so a distance to the wall at 4 is kept. From inside the closed cell
    /// (1,1), a step from 2.5 to 2.3 nears its edge at 2 and is allowed; one to 2.7 goes deeper and
    /// is not.
    /// </summary>
    [Theory]
    // Along a wall the other half of the step is left.
    [InlineData("2,0 2,1 2,2", 3.4f, 3, 3.8f, 3.2f, 3.4f, 3.2f)]
    // Between two walls that meet at a corner leads the diagonal.
    [InlineData("2,1 1,2", 3.6f, 3.6f, 3.9f, 3.9f, 3.9f, 3.9f)]
    [InlineData("2,1 1,2 2,2", 3.4f, 3.4f, 3.8f, 3.8f, 3.4f, 3.4f)]
    // Whoever stands in a wall may leave it.
    [InlineData("1,1", 2.5f, 3, 2.3f, 3, 2.3f, 3)]
    [InlineData("1,1", 2.5f, 3, 2.7f, 3, 2.5f, 3)]
    public void Steps_slide_along_walls(string closed, float x, float z, float toX, float toZ, float endX, float endZ)
    {
        // Reads one digit on each side of the comma, so only cells 0 to 9 can be named.
        foreach (var cell in closed.Split(' '))
            grid.FindNodeByCell(cell[0] - '0', cell[2] - '0')!.walkable = false;
        var end = player.CheckCollision(new Vector3(x, 0, z), new Vector3(toX, 0, toZ));
        Assert.Equal((endX, endZ), (MathF.Round(end.X, 3), MathF.Round(end.Z, 3)));
    }

    [Fact]
    public void A_frame_of_a_walking_party_leaves_no_garbage()
    {
        Mate(3, 5).MoveTo(Middle(11, 5), 0, false);
        Mate(3, 7);
        // Finding the way and the first frames may allocate, so they pass before the measured 100
        // frames begin.
        Run(10);
        Assert.Equal(0, Garbage.Of(() => world.Test.App.RunFrames(100)));
    }

    /// <summary>
    /// Cells are 2 units wide, so cell (5,1) has its middle at (11, 0, 3).
    /// </summary>
    static Vector3 Middle(int x, int y) => new((x * 2) + 1, 0, (y * 2) + 1);

    static void Put(CharacterComponent who, int x, int y)
    {
        who.Position = Middle(x, y);
        who.Cell();
    }

    /// <summary>
    /// The two frames let the mate take its cell; tests rely on its busyId being set when this
    /// returns.
    /// </summary>
    CharacterComponent Mate(int x, int y)
    {
        var mate = TestWorld.Character("Mate");
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        mate.Character.creatureProto = new CreatureProto();
        mate.Position = Middle(x, y);
        Run(2);
        return mate;
    }

    void Run(int frames) => world.Test.App.RunFrames(frames);
}
