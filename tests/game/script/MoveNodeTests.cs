/*
 * Checks script nodes that walk, teleport, turn, align, follow, patrol, graze or put people to
 * bed. The constructor lays out named points around the people of Stage; tests play a step with
 * Do, run the script world until it has had its effect, and read the cell or a stored value back
 * as text. A cell is 2 units wide, so the point at 15,15 lies in cell 7,7. Values stored on the
 * character, such as _ENTITY_MOVETOOBJ_PN, carry a goal over from one play of a step to the next.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>Scripts that move people. The owner stands in the cell 3,2, the player in 4,2 and a mate in 5,2.</summary>
public sealed class MoveNodeTests : IDisposable
{
    readonly Stage stage = new();

    public MoveNodeTests()
    {
        Place("Well", 15, 15);
        // Parent of two posts, in cells 1,7 and 7,1. The filters "post" and "/post" must pick
        // West_post, whose name ends that way, and not post_a, which only begins so.
        Place("Posts", 1, 1);
        Place("post_a", 3, 15, "Posts");
        Place("West_post", 15, 3, "Posts");
        // The prefix is the name of the script's owner: with "relative true" a step finds this
        // point as just "Home", even when it sends the mate there.
        Place("Owner.Home", 13, 13);
        Place("Under", 9, 5);
        Place("Owner.waypoints", 0, 0);
        Place("way", 11, 11, "Owner.waypoints");
        // A child of the owner itself, reached by "/Hat". It lies in cell 3,4, two cells from
        // where the owner starts.
        new SceneObject("Hat", stage.Script.Owner.SceneObject).Position = new Vector3(7, 0, 9);
        // Set on the player, although the scripts that use $GOAL$ run on the owner.
        stage.Script.Player.Character.AddKeyValue("GOAL", "Well");
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Each row gives a step, the value to read and its text once the script has gone on. Two rows
    /// play the same walk: one checks the cell, the other that the stored goal is wiped on arrival.
    /// In the formation rows an unknown name takes up no place, so the mate gets the well itself,
    /// but comes to 6,6 when the owner is listed first.
    /// </summary>
    [Theory]
    [InlineData("CharacterMoveToNode, pointName Well, waitEnd true", "Owner.cell", "7,7")]
    [InlineData("CharacterMoveToNode, pointName Well, keepCourse true, useRotation true", "Owner.cell", "7,7")]
    [InlineData("CharacterMoveToNode, pointName Home, relative true, waitEnd true, run true", "Owner.cell", "6,6")]
    [InlineData("CharacterMoveToNode, pointName /Hat, relative true, waitEnd true", "Owner.cell", "3,4")]
    [InlineData("CharacterMoveToRandomNode, pointName Posts, filter /post, keepCourse true, restoreDirectionOnSaveLoad true", "Owner.cell", "7,1")]
    [InlineData("CharacterMoveToRandomNode, pointName Posts, filter /post, keepCourse true, restoreDirectionOnSaveLoad true", "Owner._ENTITY_MOVETOOBJ_PN", "")]
    [InlineData("CharacterTeleportNode, pointName $GOAL$", "Owner.cell", "7,7")]
    [InlineData("CharacterTeleportNode, objectName Mate, pointName Home, relative true", "Mate.cell", "6,6")]
    [InlineData("CharacterTeleportRandomNode, pointName Posts, filter post", "Owner.cell", "7,1")]
    [InlineData("BuildFormationsNode, objectName Well, formation RandomInCircle, formationSize 0, values [Nobody Mate]", "Mate.cell", "7,7")]
    [InlineData("BuildFormationsNode, objectName Well, formation RandomInCircle, formationSize 0, values [Owner Mate]", "Mate.cell", "6,6")]
    [InlineData("PlayerAlignTeamMateNode", "Mate.cell", "4,1")]
    [InlineData("CharacterMoveMultiplierNode, multiplier 2", "Owner.speed", "2")]
    [InlineData("CharacterSetCanFollowNode", "Owner.followed", "False")]
    [InlineData("CharacterSetCanFollowNode, active true", "Owner.followed", "True")]
    [InlineData("CharacterResetBackPositionNode", "Owner._INIT_X", "")]
    [InlineData("CharacterRotateToNode, pointName Well, waitEnd true", "Owner.cell", "3,2")]
    public void People_come_where_they_are_sent(string step, string what, string expected)
    {
        // Gives CharacterResetBackPositionNode something to erase; without it that row would pass
        // even if the node did nothing.
        stage.Script.Owner.Character.AddKeyValue("_INIT_X", "3");
        stage.Do(step);
        // Walking takes many runs while other steps finish at once, so the loop ends at the first
        // note, and 3000 is only a stop for a step that never ends.
        for (var frames = 0; ScriptWorld.Steps.Count == 0 && frames < 3000; frames++)
            stage.Script.Run();
        stage.Script.Run();
        Assert.Equal(["end"], ScriptWorld.Steps);
        Assert.Equal(expected, stage.Read(what));
        // Only the unknown name in the formation row may cause errors; an empty list passes as
        // well.
        Assert.All(stage.Script.Errors, x => Assert.Contains("'Nobody'", x, StringComparison.Ordinal));
    }

    /// <summary>
    /// Owner and mate stand exactly 4 apart, at x 7 and x 11. That is neither less nor greater than
    /// 4, so both rows with distance 4 are answered with no.
    /// </summary>
    [Theory]
    [InlineData("CharacterIsStayOnPointNode, objectName Player, pointName Under", true)]
    [InlineData("CharacterIsStayOnPointNode, pointName Under", false)]
    [InlineData("CharacterIsStayOnOneOfPointNode, objectName Player, pointName Under", true)]
    [InlineData("CharacterIsStayOnOneOfPointNode, pointName Posts", false)]
    [InlineData("DistToTargetNode, objectName Mate, distance 5", true)]
    [InlineData("DistToTargetNode, objectName Mate, distance 4", false)]
    [InlineData("DistToTargetNode, objectName Mate, distance 4, distanceCondition GreaterThan", false)]
    public void Places_are_asked_about(string question, bool answer) => Assert.Equal(answer, stage.Ask(question));

    [Fact]
    public void Who_follows_catches_up_and_stops_where_that_is_not_wanted()
    {
        var (owner, player) = (stage.Script.Owner, stage.Script.Player);
        stage.Do("CharacterFollowToNode, pointName $GOAL$");
        Assert.True(owner.HasPath);
        Assert.Empty(ScriptWorld.Steps);
        stage.Script.Run(600);
        Assert.Equal(["end"], ScriptWorld.Steps);
        // A follower stops short of the goal, unlike someone sent there, so the distance must not
        // be near 0.
        Assert.InRange(Vector3.Distance(owner.Position, new Vector3(15, 0, 15)), 1, 6.5f);
        // A target that may not be followed gives no path at all; setting it back shows that the
        // flag alone decided it.
        player._canFollowThis = false;
        stage.Do("CharacterFollowToNode, pointName Player");
        Assert.False(owner.HasPath);
        player._canFollowThis = true;
        stage.Do("CharacterFollowToNode, pointName Player");
        Assert.True(owner.HasPath);
        stage.Do("CharacterStopNode");
        stage.Script.Run(60);
        Assert.False(owner.HasPath);
    }

    /// <summary>
    /// By night the step gives the owner no path. By day it leads to the child of Owner.waypoints
    /// at 11,11, which is cell 5,5.
    /// </summary>
    [Fact]
    public void A_patrol_walks_by_day()
    {
        Game.World.Weather = new SceneObject("Weather").Add<Weather>();
        Game.World.Weather.UpdateDay(false);
        stage.Do("CharacterPatrolNode");
        Assert.False(stage.Script.Owner.HasPath);
        Game.World.Weather.UpdateDay(true);
        stage.Do("CharacterPatrolNode");
        stage.Script.Run(600);
        Assert.Equal("5,5", stage.Read("Owner.cell"));
    }

    [Fact]
    public void A_grazing_beast_comes_back_to_where_it_began()
    {
        stage.Do("CharacterSwingNode, swingRadius 2");
        // The first step stores the cell where the grazing began, and later ones are held to it
        // and not to the current place.
        Assert.Equal("3 2", $"{stage.Read("Owner._SWING_X")} {stage.Read("Owner._SWING_Y")}");
        stage.Script.Run(120);
        // Puts the beast in cell 3,7, five cells from its start. With paths of at most 2 cells,
        // eight steps have to bring it back to within 3.7 cells.
        stage.Script.Owner.Teleport(new Vector3(7, 0, 15), true, true);
        for (var step = 0; step < 8; step++)
        {
            stage.Do("CharacterSwingNode, swingRadius 2");
            Assert.InRange(stage.Script.Owner.Path.Count, 0, 2);
            stage.Script.Run(120);
        }
        var (x, y) = Pathfinder.GetCell(stage.Script.Owner.Position);
        Assert.InRange(Vector2.Distance(new Vector2(x, y), new Vector2(3, 2)), 0, 3.7f);
    }

    [Fact]
    public void A_loaded_game_sends_people_on_to_the_same_place()
    {
        // The choice between the two posts is random, so the chosen child's index is stored next
        // to the parent's name.
        const string Step = "CharacterMoveToRandomNode, pointName Posts, waitEnd true, restoreDirectionOnSaveLoad true";
        var owner = stage.Script.Owner;
        stage.Do(Step);
        var goal = stage.Read("Owner._ENTITY_MOVETOOBJ_CI");
        // Stopping the state leaves the stored goal on the owner, and playing the step again must
        // take that goal instead of drawing anew. With two posts, five repeats make an agreement
        // by luck unlikely.
        for (var load = 0; load < 5; load++)
        {
            Game.World.StopState(owner.SceneObject);
            stage.Do(Step);
            Assert.Equal(("Posts", goal), (stage.Read("Owner._ENTITY_MOVETOOBJ_PN"), stage.Read("Owner._ENTITY_MOVETOOBJ_CI")));
        }
        // A walk broken off by battle must forget its goal, yet the script has not arrived and may
        // not go on to "end".
        Game.World.battle.ToBattle(owner, false);
        owner.Stop(false);
        stage.Script.Run(120);
        Assert.Equal(("", 0), (stage.Read("Owner._ENTITY_MOVETOOBJ_PN"), ScriptWorld.Steps.Count));
    }

    [Fact]
    public void Being_placed_again_begins_nobody_anew()
    {
        stage.Script.World.Test.Write("Entities/Behavior/Waits.json", ScriptWorld.Text("a: Forever"));
        var mate = stage.Mate;
        mate.Character.BehaviorID = "Waits";
        mate.PlayBehavior(false);
        stage.Do("PlayerAlignTeamMateNode");
        stage.Script.Run();
        stage.Do("BuildFormationsNode, objectName Well, formation RandomInCircle, formationSize 0, values [Mate]");
        // Cleared so that only the next run counts. A single "wait" shows that the mate's
        // behaviour simply continued after being moved twice.
        ScriptWorld.Steps.Clear();
        stage.Script.Run();
        Assert.Equal(["wait"], ScriptWorld.Steps);
    }

    [Fact]
    public void The_player_makes_room_and_thinks_better_of_it()
    {
        stage.Do("CharacterGoAwayNode");
        Assert.True(stage.Script.Player.HasAction);
        stage.Do("StopAnyActionNode");
        Assert.False(stage.Script.Player.HasAction);
    }

    /// <summary>
    /// A missing point, or one with no children to choose from, leaves one error and the owner in
    /// place. The script must still reach "end", so that a bad name does not block it.
    /// </summary>
    [Theory]
    [InlineData("CharacterMoveToNode, pointName Nowhere, keepCourse true")]
    [InlineData("CharacterMoveToRandomNode, pointName Well")]
    [InlineData("CharacterTeleportNode, pointName Nowhere")]
    public void Nobody_goes_to_a_place_that_is_not_there(string step)
    {
        stage.Do(step);
        Assert.Equal("3,2", stage.Read("Owner.cell"));
        Assert.Equal(["end"], ScriptWorld.Steps);
        Assert.Single(stage.Script.Errors);
    }

    [Fact]
    public void Sleepers_lie_where_their_bed_is()
    {
        // The bed is found by the sleeper's name with ".sleep" added; 15,9 is cell 7,4.
        Place("Mate.sleep", 15, 9);
        stage.Do("CharacterSleepNode, objectName Mate");
        Assert.Equal("7,4", stage.Read("Mate.cell"));
        Assert.True(stage.Mate.InSleepState);
        stage.Script.Play("a: CharacterWakeupNode", stage.Mate);
        Assert.False(stage.Mate.InSleepState);
    }

    /// <summary>
    /// An empty parent makes a root object. A named parent is looked up in the scene, so it has to
    /// be placed before its children.
    /// </summary>
    static void Place(string name, float x, float z, string parent = "") =>
        _ = new SceneObject(name, parent.Length == 0 ? null : App.Current.Scene.Find(parent)) { Position = new Vector3(x, 0, z) };
}
