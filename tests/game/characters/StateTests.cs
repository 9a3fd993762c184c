/*
 * Checks what animator states do by themselves, on the player's animator in a running world. Play
 * writes a controller of two states, gives the first the behaviours under test and names the one
 * trigger that leads to the second; Run then lets frames pass. No test fires the trigger by hand,
 * so arriving in Second means that the game did. xUnit makes a new instance for each test, so
 * world and player are not shared.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What states of an animator do by themselves.</summary>
public sealed class StateTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent player;

    public StateTests()
    {
        TestWorld.Level(12, walkable: true);
        player = world.Player;
        player.SceneObject.Add<CharacterAnimEvent>();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Whoever_comes_to_a_stop_runs_on_when_there_is_a_new_way()
    {
        player.Character.creatureProto = new CreatureProto();
        player.MoveTo(new Vector3(1, 0, 9), 0, false);
        // The first way exists before the controller is loaded, so the MoveTo further down is the
        // new one. While First is current, _customSpeed equals stopCurve; once it is left, it is
        // -1 again.
        var animator = Play("""{ "type": "StopToRun", "stopCurve": 0.4 }""", "PathChanged");
        Run(0.1);
        Assert.Equal(("First", 0.4f), (animator.CurrentState().Name, player._customSpeed));
        player.MoveTo(new Vector3(9, 0, 1), 0, false);
        Run(0.1);
        Assert.Equal("Second", animator.CurrentState().Name);
        Assert.Equal(-1, player._customSpeed);
    }

    [Fact]
    public void Rest_after_a_fight_is_cut_short_by_something_to_do()
    {
        player.WaitAnimation();
        var animator = Play("""{ "type": "AimToIdle" }""", "StopAnimation");
        Run(0.1);
        // The flag is down while First is still current, so leaving the state is not what clears
        // it.
        Assert.Equal(("First", false), (animator.CurrentState().Name, player.InWaitAnimation));
        player.MoveTo(new Vector3(1, 0, 9), 0, false);
        Run(0.1);
        Assert.Equal("Second", animator.CurrentState().Name);
    }

    [Fact]
    public void A_loop_ends_when_its_time_is_over()
    {
        var animator = Play("""{ "type": "StateLoopExit", "exitTime": 0.5 }""", "LoopExit");
        // 24 frames make 0.4 s, short of the exit time of 0.5; the next 12 make 0.6 s and pass it.
        Run(0.4);
        Assert.Equal("First", animator.CurrentState().Name);
        Run(0.2);
        Assert.Equal("Second", animator.CurrentState().Name);
    }

    [Fact]
    public void Movements_may_hold_the_head_and_the_body()
    {
        var animator = Play("""{ "type": "StateCharacterPreventRotateBegin" }, { "type": "RandomIntAnim", "key": "Draw", "count": 1 }""", "Go");
        Run(0.05);
        player.DestinationOrientation = Rotations.Yaw(90);
        Run(0.5);
        // Draw starts at 7 in the controller, and a count of 1 leaves 0 as the only draw, so 0
        // proves that the behaviour wrote it.
        Assert.Equal(0, animator.GetInt("Draw"));
        Assert.Equal(Quaternion.Identity, player.SceneObject.Rotation);
        player.PreventRotation(false);
        Run(3);
        Assert.Equal(90, player.SceneObject.Euler.Y, 1f);
    }

    [Fact]
    public void Animated_children_move_around_another_place()
    {
        // AnimationOffset puts one extra object between the root and its children; it carries the
        // translation and keeps the order A, B, C.
        var root = world.Test.Template("""{ "name": "Crane", "AnimationOffset": { "translate": [0, 2, 0] }, "children": [ { "name": "A" }, { "name": "B" }, { "name": "C" } ] }""").Instantiate();
        Run(0.02);
        Assert.Equal(new Vector3(0, 2, 0), Assert.Single(root.Children).LocalPosition);
        Assert.Equal("ABC", string.Concat(root.Children[0].Children.Select(x => x.Name)));
    }

    /// <summary>A controller of two states; the trigger leads to the second.</summary>
    Animator Play(string behaviours, string trigger)
    {
        world.Test.Write("Animations/Two.controller", $$"""
            { "parameters": [ { "name": "{{trigger}}", "kind": "Trigger" }, { "name": "Draw", "kind": "Int", "value": 7 } ],
              "layers": [ { "states": [
                { "name": "First", "behaviours": [ {{behaviours}} ], "transitions": [ { "to": "Second", "when": ["{{trigger}}"], "fade": 0 } ] },
                { "name": "Second" } ] } ] }
            """);
        var animator = player.Animation!;
        animator.Controller = App.Current.Assets.Load<AnimationController>("Animations/Two");
        return animator;
    }

    /// <summary>
    /// Rounds up at 60 frames a second, so 0.02 s (1.2 frames) becomes 2 frames and no positive
    /// time becomes none.
    /// </summary>
    void Run(double seconds) => world.Test.App.RunFrames((int)Math.Ceiling(seconds * 60));
}
