/*
 * Checks how an Animator and a ClipPlayer move through time: events, fades between states,
 * overrides, sleep and playing backwards. The constructor builds a figure with a looping Walk and
 * a short Hit, joined by a trigger and by the end of the clip. A Listener on the same object
 * collects the calls of clip events, and Noter writes down states entered and left. The expected
 * results rest on 60 frames making one second.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    readonly TestApp test = new();
    readonly Animator animator;
    readonly Listener heard;

    public AnimatorTests()
    {
        // Static, and therefore shared by the tests of this class, so each starts with an empty
        // list.
        Noter.Notes.Clear();
        // The later event is written first, on purpose for the checks of order: "left" at 0.25
        // must still be heard before "right" at 0.75.
        test.Write("Walk.clip", """
            { "loop": true, "moves": { "Leg": { "rotation": [ { "time": 0, "value": [0, 0, 0] }, { "time": 1, "value": [90, 0, 0] } ] } },
              "events": [ { "time": 0.75, "call": "Step", "text": "right" }, { "time": 0.25, "call": "Step", "text": "left" } ] }
            """);
        test.Write("Hit.clip", """
            { "moves": { "Leg": { "position": [ { "time": 0, "value": [0, 0, 0] }, { "time": 0.5, "value": [0, 2, 0] } ] } },
              "events": [ { "time": 0.1, "call": "Attack", "int": 3 }, { "time": 0.45, "call": "Done" } ] }
            """);
        test.Write("Figure.controller", """
            { "parameters": [ { "name": "Hit", "kind": "Trigger" }, { "name": "Pace", "value": 1 } ],
              "layers": [ { "name": "Base", "states": [
                { "name": "Walk", "tag": "move", "clip": "Walk", "speedBy": "Pace", "behaviours": [ { "type": "Noter", "word": "walk" } ],
                  "transitions": [ { "to": "Hit", "when": ["Hit"], "fade": 0.1 } ] },
                { "name": "Hit", "clip": "Hit", "behaviours": [ { "type": "Noter", "word": "hit" } ], "transitions": [ { "to": "Walk", "after": 1, "fade": 0.2 } ] } ] } ] }
            """);
        var figure = new SceneObject("Figure");
        _ = new SceneObject("Leg", figure);
        heard = figure.Add<Listener>();
        animator = figure.Add<Animator>();
        animator.Controller = test.App.Assets.Load<AnimationController>("Figure");
        Assert.Empty(test.Problems);
    }

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(97)]
    public void Every_event_fires_once_and_in_order_at_any_speed(float speed)
    {
        animator.SetFloat("Pace", speed);
        test.App.RunFrames(60);
        var steps = heard.Calls;
        // The clip lasts a second and has two events, and 60 frames are one second. Speed 5 thus
        // gives about 10 steps and speed 97 about 194, more than one loop in a frame. One step
        // either way is allowed for the edges.
        Assert.InRange(steps.Count, (int)(speed * 2) - 1, (int)(speed * 2) + 1);
        for (var i = 0; i < steps.Count; i++)
            Assert.Equal(i % 2 == 0 ? "left" : "right", steps[i]);
    }

    [Fact]
    public void A_jump_fires_nothing_that_was_jumped_over()
    {
        // The last argument is a share of the clip, so 1 means its end. Attack at 0.1 and Done at
        // 0.45 are skipped silently, yet the leg stands at its last height of 2.
        animator.Play("Hit", 0, 1);
        test.App.RunFrames(1);
        Assert.Empty(heard.Calls);
        Assert.Equal(2, animator.SceneObject.Find("Leg")!.LocalPosition.Y, 1);
    }

    [Fact]
    public void A_trigger_waits_for_its_transition_and_both_clips_events_fire_meanwhile()
    {
        test.App.RunFrames(1);
        animator.SetTrigger("Hit");
        // Three frames are 0.05 seconds, half of the fade of 0.1. Until the fade is over, Walk
        // remains the current state and Hit is the next one.
        test.App.RunFrames(3);
        Assert.True(animator.IsInTransition());
        Assert.Equal(("Walk", "move", "Hit"), (animator.CurrentState().Name, animator.CurrentState().Tag, animator.NextState().Name));
        // Hit has no transition that asks for this trigger, so it stays set until Walk is back and
        // then starts a second Hit.
        animator.SetTrigger("Hit");
        test.App.RunFrames(32);
        Assert.Equal(["attack 3", "done"], heard.Calls);
        test.App.RunFrames(45);
        // Walking goes on between and after the hits, so its steps may be heard by now. They are
        // left out here.
        Assert.Equal(["attack 3", "done", "attack 3", "done"], heard.Calls.Where(x => x is not ("left" or "right")));
        test.App.RunFrames(40);
        Assert.Equal("Walk", animator.CurrentState().Name);
        // A state is entered when the fade to it begins, and the old one is left when the fade
        // ends. That is why "+hit" stands before "-walk".
        Assert.Equal(["+walk", "+hit", "-walk", "+walk", "-hit", "+hit", "-walk", "+walk", "-hit"], Noter.Notes);
    }

    [Fact]
    public void Overrides_stay_with_their_figure_and_a_sleeping_figure_keeps_its_state()
    {
        test.Write("Limp.clip", """{ "loop": true, "moves": { "Leg": { "position": [ { "time": 0, "value": [5, 0, 0] }, { "time": 1, "value": [5, 0, 0] } ] } } }""");
        // The copy is made before the overrides are set. Both figures use the same controller, so
        // a leg of the twin moved to 5 would mean that the override had reached more than its own
        // animator.
        var twin = animator.SceneObject.Copy();
        animator.Overrides = new AnimationOverrides { ["Walk"] = test.App.Assets.Load<AnimationClip>("Limp") };
        test.App.RunFrames(10);
        Assert.Equal((5f, 0f), (animator.SceneObject.Find("Leg")!.LocalPosition.X, twin.Find("Leg")!.LocalPosition.X));
        twin.Get<Animator>()!.Play("Hit", 0, 1);
        twin.Active = false;
        test.App.RunFrames(10);
        twin.Active = true;
        // No frame has run since waking, so this is the state kept during sleep. An awake figure
        // at the end of Hit would have been on its way back to Walk.
        Assert.Equal("Hit", twin.Get<Animator>()!.CurrentState().Name);
    }

    [Fact]
    public void A_lid_opens_closes_backwards_and_jumps_open()
    {
        test.Write("Open.clip", """{ "moves": { "Lid": { "rotation": [ { "time": 0, "value": [0, 0, 0] }, { "time": 0.5, "value": [0, 0, 80] } ] } }, "events": [ { "time": 0, "call": "Step", "text": "creak" }, { "time": 0.5, "call": "Done" } ] }""");
        var chest = new SceneObject("Chest");
        var lid = new SceneObject("Lid", chest);
        var player = chest.Add<ClipPlayer>();
        var ear = chest.Add<Listener>();
        player.Clips["Open"] = test.App.Assets.Load<AnimationClip>("Open");
        player.Play("Open");
        // The clip lasts 30 frames, so it is over after 35. The player has stopped, but the lid
        // keeps its last pose.
        test.App.RunFrames(35);
        Assert.False(player.IsPlaying);
        Assert.Equal(80, lid.LocalEuler.Z, 1);
        // At double speed backwards the half second takes 15 frames, which leaves 5 of the 20 to
        // spare. Play has to begin at the clip's end for this.
        player.SetSpeed("Open", -2);
        player.Play("Open");
        test.App.RunFrames(20);
        Assert.Equal(0, lid.LocalEuler.Z, 1);
        player.JumpToEnd("Open");
        // No frame runs after the jump, so the pose has to be set by the call itself.
        Assert.Equal(80, lid.LocalEuler.Z, 1);
        // Both calls come from the first opening. Neither playing backwards nor jumping to the end
        // adds one.
        Assert.Equal(["creak", "done"], ear.Calls);
    }

    public sealed class Listener : Component
    {
        public List<string> Calls { get; } = [];

        void Step(string foot) => Calls.Add(foot);

        void Attack(int strength) => Calls.Add("attack " + strength);

        void Done() => Calls.Add("done");
    }
}

/// <summary>
/// The controller creates this behaviour from its name in the file, so the static list is how its
/// notes reach the test. Word tells which state wrote them.
/// </summary>
public sealed class Noter : StateBehaviour
{
    public static List<string> Notes { get; } = [];

    public string Word { get; set; } = "";

    protected override void OnEnter(Animator animator, int layer) => Notes.Add("+" + Word);

    protected override void OnExit(Animator animator, int layer) => Notes.Add("-" + Word);
}
