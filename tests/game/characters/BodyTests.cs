/*
 * Puts characters into a small test world, lets frames run so that they set themselves up, and
 * then reads their controller, cell, position or saved record. Order matters: caps, the dead flag
 * and the position are set before Run, because the first frames act on them. Cells are two units
 * wide, so cell n has its middle at 2n + 1, and a busyId of 0 marks a free cell. xUnit makes a new
 * instance for each case, so no case sees the world of another.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class BodyTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_body_keeps_its_wounds()
    {
        var record = new JObject();
        world.Player.OnSerialize(record);
        // A player without wounds writes nothing, so the same record can be used again below.
        Assert.Equal(0, record.Count);
        // Both values come as text and must still be read as a bool and a number.
        world.Player.OnDeserialized(JParser.Parse("""{"bloodValue":"false","gorePartMask":"9"}""")!);
        world.Player.OnSerialize(record);
        Assert.Equal((false, 9), (record["bloodValue"].AsBool, record["gorePartMask"].AsInt));
    }

    [Theory]
    [InlineData(Character.CharacterCaps.None, false, EntityComponent.SaveMask.Level)]
    [InlineData(Character.CharacterCaps.TeamMate, false, EntityComponent.SaveMask.Player)]
    [InlineData(Character.CharacterCaps.Player, true, EntityComponent.SaveMask.Player)]
    public void Only_the_player_is_steered_by_hand(Character.CharacterCaps caps, bool byHand, EntityComponent.SaveMask mask)
    {
        var who = TestWorld.Character("Somebody");
        who.Character.Caps.Set(caps);
        Run(2);
        Assert.Equal((byHand, !byHand, mask), (who.Controller is PlayerControl, who.Controller is AIControl, who.GetMask()));
    }

    [Fact]
    public void Whoever_comes_dead_lies_there_and_holds_no_cell()
    {
        var grid = TestWorld.Level(8, walkable: true);
        var dead = TestWorld.Character("Body");
        // Set before the first frame, so he arrives dead instead of dying here, and the kill event
        // must stay silent.
        dead.Character.InDead = true;
        dead.Position = new Vector3(5, 0, 5);
        var killed = 0;
        Game.World.gameEvents.onCharacterKillEvent += (_, _) => killed++;
        Run(5);
        Assert.Equal((true, 2, 0, 0), (dead.IsInited, dead._cell.X, grid.FindNodeByCell(2, 2)!.busyId, killed));
        // Switching on claims a cell for the living, so the dead go through it too.
        dead.SceneObject.SetActive(false);
        dead.SceneObject.SetActive(true);
        Assert.Equal(0, grid.FindNodeByCell(2, 2)!.busyId);
    }

    [Fact]
    public void Switched_off_and_on_again_it_takes_the_cell_where_it_is()
    {
        var grid = TestWorld.Level(8, walkable: true);
        var who = TestWorld.Character("Somebody");
        who.Position = new Vector3(5, 0, 5);
        Run(2);
        who.SceneObject.SetActive(false);
        Assert.Equal(0, grid.FindNodeByCell(2, 2)!.busyId);
        // 9.4 and 5.3 lie in cell (4, 2), whose middle is (9, 5). Switching on must claim that
        // cell and move him to its middle.
        who.Position = new Vector3(9.4f, 0, 5.3f);
        who.SceneObject.SetActive(true);
        Assert.Equal((who.GetPathId(), new Vector3(9, 0, 5)), (grid.FindNodeByCell(4, 2)!.busyId, who.Position));
    }

    [Fact]
    public void Two_who_begin_in_one_cell_or_in_a_wall_get_places_of_their_own()
    {
        var grid = TestWorld.Level(8, walkable: true);
        // All three are put into this blocked cell, so not even the first may stay.
        grid.FindNodeByCell(2, 2)!.walkable = false;
        var people = new List<CharacterComponent>();
        for (var i = 0; i < 3; i++)
        {
            people.Add(TestWorld.Character("Somebody"));
            people[i].Position = new Vector3(5, 0, 5);
        }
        Run(3);
        Assert.Equal(3, people.Select(x => (x._cell.X, x._cell.Y)).Distinct().Count());
        Assert.All(people, x => Assert.Equal(x.GetPathId(), grid.FindNode(x.Position)!.busyId));
    }

    // Looking aside is enough for small turns. The first 90 degrees take 1.333 seconds, half a turn 2.
    [Theory]
    [InlineData(8, false, 0, false)]
    [InlineData(45, false, 0, false)]
    [InlineData(45, true, 1.333f, true)]
    [InlineData(85, false, 1.333f, true)]
    [InlineData(135, false, 1.6665f, true)]
    [InlineData(180, false, 2, true)]
    public void Standing_people_turn_with_their_feet(float angle, bool forced, float seconds, bool turns)
    {
        var turner = new AnimTurnHelper();
        turner.Reset(Quaternion.Identity);
        turner.SetCurves(new Curve(new CurveKey(0, 0), new CurveKey(1, 1)), new Curve(new CurveKey(0, 0), new CurveKey(1, 1)));
        var goal = Rotations.Yaw(angle);
        var animator = world.Player.Animation!;
        if (forced)
            turner.SetForceRotation();
        var frames = 0;
        // 200 frames are 3.3 seconds, longer than the slowest turn, so reaching the limit means
        // that the feet stayed still.
        for (; frames < 200 && Rotations.Angle(turner.CurrenRotation, goal) > 0.01f; frames++)
        {
            turner.Update(animator, turner.CurrenRotation, goal);
            Run(1);
        }
        Assert.Equal(turns, frames < 200);
        // 135 degrees take 1.333 seconds for the first 90 and half of the remaining 0.667 for the
        // other 45. The tolerance is about three frames.
        if (turns)
            Assert.Equal(seconds, frames / 60f, 0.06f);
    }

    void Run(int frames) => world.Test.App.RunFrames(frames);
}
