/*
 * Plays small clips written as JSON on a figure of four objects and reads bone angles, widget
 * values and heard events after a set number of frames. Figure writes the clips Walk and Wave,
 * wraps the given layers in a controller and returns the animator, which the tests drive through
 * RunFrames at 60 frames to the second. The head test needs no animator and calls HeadLook itself.
 * Dispose fails a test that has left anything in test.Errors.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>What animators do to bones and values, and what they leave alone.</summary>
public sealed class PoseTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        Assert.Empty(test.Errors);
        test.Dispose();
    }

    [Fact]
    public void Bones_keep_what_no_clip_moves_and_are_free_when_the_animator_is_off()
    {
        var animator = Figure("""{ "states": [ { "name": "Wave", "clip": "Wave" } ] }""");
        var arm = animator.SceneObject.Find("Body/Arm")!;
        test.App.RunFrames(2);
        // Wave has keys for the arm's rotation but none for its scale, so a scale set from outside
        // has to outlast ten frames of playing.
        arm.LocalScale = new Vector3(0.01f);
        test.App.RunFrames(10);
        Assert.Equal(0.01f, arm.LocalScale.X);
        Assert.NotEqual(Quaternion.Identity, arm.LocalRotation);
        animator.Enabled = false;
        arm.LocalRotation = Quaternion.Identity;
        test.App.RunFrames(10);
        Assert.Equal(Quaternion.Identity, arm.LocalRotation);
    }

    [Fact]
    public void An_order_is_seen_though_the_game_is_paused_or_the_figure_stands_still()
    {
        var animator = Figure("""{ "states": [ { "name": "Walk", "clip": "Walk" }, { "name": "Wave", "clip": "Wave" } ] }""");
        var arm = animator.SceneObject.Find("Body/Arm")!;
        test.App.RunFrames(1);
        Time.Scale = 0;
        // With time stopped, playback cannot bring the new state about; the order itself has to
        // pose the arm. Wave holds 80 degrees from start to end and Walk 10, so the angle tells
        // which clip was applied.
        animator.Play("Wave", normalizedTime: 1);
        test.App.RunFrames(1);
        Assert.Equal(80, Pitch(arm));
        (Time.Scale, animator.Speed) = (1, 0);
        animator.Play("Walk");
        test.App.RunFrames(1);
        Assert.Equal(10, Pitch(arm));
    }

    [Fact]
    public void Off_the_screen_events_go_on_while_the_bones_may_rest()
    {
        test.Write("Beat.clip", """{ "loop": true, "moves": { "Arm": { "rotation": [ { "time": 0, "value": [0, 0, 0] }, { "time": 0.5, "value": [90, 0, 0] } ] } }, "events": [ { "time": 0.3, "call": "Hear", "text": "beat" } ] }""");
        var animator = Figure("""{ "states": [ { "name": "Beat", "clip": "Beat" } ] }""");
        var ear = animator.SceneObject.Add<AnimatorCallTests.Ear>();
        var eye = new SceneObject("Eye") { Position = new Vector3(0, 0, -20) };
        eye.Add<Camera>();
        animator.Culling = AnimatorCulling.SkipBones;
        test.App.RunFrames(10);
        var arm = animator.SceneObject.Find("Body/Arm")!;
        var seen = arm.LocalRotation;
        Assert.NotEqual(Quaternion.Identity, seen);
        eye.Rotation = Rotations.Yaw(180);
        test.App.RunFrames(60);
        Assert.Equal(seen, arm.LocalRotation);
        // Ten and sixty frames make 1.17 s of a 0.5 s loop, so the event has come at 0.3 and 0.8
        // s; the next is due at 1.3.
        Assert.Equal(["beat", "beat"], ear.Heard);
        animator.Culling = AnimatorCulling.Always;
        test.App.RunFrames(5);
        Assert.NotEqual(seen, arm.LocalRotation);
    }

    [Fact]
    public void A_later_layer_covers_its_bones_and_lets_the_others_show_through_while_it_is_empty()
    {
        // The second layer is limited to Arm and starts in Free, which has no clip, so Walk's 10
        // degrees reach the arm until Wave is called for.
        var animator = Figure("""{ "states": [ { "name": "Walk", "clip": "Walk" } ] }""",
            """{ "bone": "Arm", "states": [ { "name": "Free" }, { "name": "Wave", "clip": "Wave" } ] }""");
        test.App.RunFrames(30);
        var (arm, leg) = (animator.SceneObject.Find("Body/Arm")!, animator.SceneObject.Find("Body/Leg")!);
        Assert.Equal((10f, 10f), (Pitch(arm), Pitch(leg)));
        // Only the second layer has that state.
        animator.CrossFade("Wave", 0.5f);
        // 15 frames are 0.25 s, half of the fade, so the arm is between Walk's 10 degrees and
        // Wave's 80. Wave has no key for the leg, which stays at 10.
        test.App.RunFrames(15);
        Assert.InRange(Pitch(arm), 11, 79);
        test.App.RunFrames(60);
        Assert.Equal((80f, 10f), (Pitch(arm), Pitch(leg)));
    }

    [Fact]
    public void A_blend_mixes_clips_by_a_parameter_and_keeps_pace()
    {
        var animator = Figure("""{ "states": [ { "name": "Move", "blendBy": "Speed", "keepPace": true, "blend": [ { "at": 2, "clip": "Walk" }, { "at": 4, "clip": "Wave" } ] } ] }""");
        // Below 2 and above 4 the nearest clip plays alone and the pace makes up the rest: 1 / 2 =
        // 0.5 and 8 / 4 = 2. Between them the angles mix, 3 giving (10 + 80) / 2 = 45 at pace 1.
        // Half a second of frames then moves PlaybackTime by half the pace.
        foreach (var (speed, pitch, pace) in new[] { (1f, 10f, 0.5f), (2f, 10f, 1f), (3f, 45f, 1f), (4f, 80f, 1f), (8f, 80f, 2f) })
        {
            animator.SetFloat("Speed", speed);
            animator.PlaybackTime = 0;
            test.App.RunFrames(30);
            Assert.Equal(pitch, Pitch(animator.SceneObject.Find("Body/Arm")!), 0.6f);
            Assert.Equal(pace * 0.5f, animator.PlaybackTime, 0.02f);
        }
    }

    [Fact]
    public void Widgets_move_on_while_the_game_is_paused_and_clips_change_their_values()
    {
        test.Write("Learned.clip", """{ "moves": { "Icon": { "values": { "UiGroup.Alpha": [ { "time": 0, "value": 0 }, { "time": 0.2, "value": 1 } ] } }, "Lock": { "values": { "Active": [ { "time": 0, "value": 0 } ] } } } }""");
        test.Write("Perk.controller", """
            { "parameters": [ { "name": "learned", "kind": "Bool" } ],
              "layers": [ { "states": [ { "name": "No", "transitions": [ { "to": "Yes", "when": ["learned"], "fade": 0 } ] }, { "name": "Yes", "clip": "Learned", "transitions": [ { "to": "No", "when": ["!learned"], "fade": 0 } ] } ] } ] }
            """);
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var perk = new SceneObject("Perk", canvas);
        var icon = new SceneObject("Icon", perk).Add<UiGroup>();
        icon.Alpha = 0.3f;
        var shut = new SceneObject("Lock", perk);
        var animator = perk.Add<Animator>();
        animator.Controller = test.App.Assets.Load<AnimationController>("Perk");
        var person = Figure("""{ "states": [ { "name": "Wave", "clip": "Wave" } ] }""");
        Time.Scale = 0;
        animator.SetBool("learned", true);
        // 30 frames are 0.5 s of real time, beyond the 0.2 s in which Alpha climbs to 1. The
        // figure outside the canvas follows the stopped game time and stays at 0.
        test.App.RunFrames(30);
        Assert.Equal((1f, false), (icon.Alpha, shut.Active));
        Assert.Equal(0, person.CurrentState().NormalizedTime);
        animator.SetBool("learned", false);
        test.App.RunFrames(3);
        // State No has no clip, so leaving Yes gives back the values from before: Alpha 0.3 and an
        // active Lock.
        Assert.Equal((0.3f, true), (icon.Alpha, shut.Active));
    }

    [Fact]
    public void A_head_turns_after_its_target_within_its_limits_on_top_of_the_clip()
    {
        // Yaw(90) faces the man along +X, and the bone offsets put his head 2 + 1 + 0.3 = 3.3 up,
        // hence the height of the level targets.
        var root = new SceneObject("Man") { Rotation = Rotations.Yaw(90) };
        var spine = new SceneObject("Spine", root) { LocalPosition = new Vector3(0, 2, 0) };
        var neck = new SceneObject("Neck", spine) { LocalPosition = new Vector3(0, 1, 0) };
        var head = new SceneObject("Head", neck) { LocalPosition = new Vector3(0, 0.3f, 0) };
        var look = new HeadLook(root,
            new HeadLookSegment(spine, spine) { Responsiveness = 2.5f, Threshold = 30, BendingMultiplier = 0.6f, MaxAngleDifference = 90, MaxBendingAngle = 40 },
            new HeadLookSegment(neck, head) { Responsiveness = 4, BendingMultiplier = 0.7f, MaxAngleDifference = 30, MaxBendingAngle = 80 });

        Assert.Equal(0, Look(new Vector3(30, 3.3f, 0)), 2f);
        Assert.InRange(Look(new Vector3(10, 3.3f, -10)), 25, 46);
        // This target is almost straight behind, with -0.1 settling the side. The bending limits
        // add up to 40 + 80 = 120, hence the bound of 121.
        Assert.InRange(Look(new Vector3(-10, 3.3f, -0.1f)), 60, 121);
        Assert.InRange(Look(new Vector3(10, 13.3f, 0)), 10, 46);
        look.Weight = 0;
        Assert.Equal(0, Look(new Vector3(0, 3.3f, 10)), 2f);

        float Look(Vector3 target)
        {
            look.Target = target;
            // 300 steps are 5 s, time for the turn to settle. As the bones are reset in each step,
            // what builds up is kept in look, and it carries over to the next target.
            for (var i = 0; i < 300; i++)
            {
                // The clip's pose comes anew each frame.
                spine.LocalRotation = neck.LocalRotation = head.LocalRotation = Quaternion.Identity;
                look.Apply(1 / 60f);
            }
            return Maths.Angle(head.Forward, root.Forward);
        }
    }

    static float Pitch(SceneObject bone) => MathF.Round(bone.LocalEuler.X, 1);

    /// <summary>
    /// Takes one JSON object per layer, later ones covering earlier ones. Any further clip that a
    /// layer names must be written before the call, since the controller is loaded here; a problem
    /// in the JSON then fails at once and not as a wrong angle.
    /// </summary>
    Animator Figure(params string[] layers)
    {
        test.Write("Walk.clip", """{ "loop": true, "moves": { "Arm": { "rotation": [ { "time": 0, "value": [10, 0, 0] }, { "time": 1, "value": [10, 0, 0] } ] }, "Leg": { "rotation": [ { "time": 0, "value": [10, 0, 0] } ] } } }""");
        test.Write("Wave.clip", """{ "loop": true, "moves": { "Arm": { "rotation": [ { "time": 0, "value": [80, 0, 0] }, { "time": 1, "value": [80, 0, 0] } ] } } }""");
        test.Write("F.controller", $$"""{ "parameters": [ { "name": "Speed" } ], "layers": [ {{string.Join(", ", layers)}} ] }""");
        var figure = new SceneObject("Figure");
        var body = new SceneObject("Body", figure);
        _ = new SceneObject("Arm", body);
        _ = new SceneObject("Leg", body);
        var animator = figure.Add<Animator>();
        animator.Controller = test.App.Assets.Load<AnimationController>("F");
        Assert.Empty(test.Problems);
        return animator;
    }
}
