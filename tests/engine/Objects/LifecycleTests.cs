/*
 * Checks when components are created, enabled, started, stepped and destroyed, and how switching,
 * searching, routines and changes of parent behave around that. Probe writes entries such as
 * "A.step" to one static list, and the tests compare that list with the expected order. Several
 * tests clear it between phases so that a comparison covers one phase.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    readonly TestApp test = new();

    /// <summary>
    /// The list is static and outlives the test instance, so calls of an earlier test must go
    /// first.
    /// </summary>
    public LifecycleTests() => Probe.Calls.Clear();

    public void Dispose() => test.Dispose();

    [Fact]
    public void An_instance_is_created_and_enabled_at_once_and_started_before_the_next_frames_steps()
    {
        var template = test.Template("""
            { "name": "A", "Probe": {}, "children": [
              { "name": "B", "EarlyProbe": {} }, { "name": "Off", "active": false, "Probe": {} }, { "name": "Mute", "Probe": { "enabled": false } } ] }
            """);
        var instance = template.Instantiate();
        // EarlyProbe on B goes ahead of its parent's Probe. "Off" is inactive and gets no create
        // call, while "Mute" has a disabled component, which is created but not enabled.
        Assert.Equal(["B.create", "A.create", "Mute.create", "B.enable", "A.enable"], Probe.Calls);
        Probe.Calls.Clear();
        test.App.RunFrames(1);
        // Going early holds for start but not for steps, where the parent A comes before B.
        Assert.Equal(["B.start", "A.start", "A.step", "B.step", "A.after", "B.after"], Probe.Calls);
        Probe.Calls.Clear();
        instance.Destroy();
        Assert.True(instance != null);
        test.App.RunFrames(1);
        Assert.True(instance == null);
        // Disable and destroy calls are filtered apart, so the test fixes the order within each
        // kind but not how the two mix. "Off" was not created and so has no destroy call.
        Assert.Equal(["A.disable", "B.disable"], Probe.Calls.Where(x => x.EndsWith("disable")));
        Assert.Equal(["A.destroy", "B.destroy", "Mute.destroy"], Probe.Calls.Where(x => x.EndsWith("destroy")));
    }

    [Fact]
    public void Switching_an_object_runs_the_steps_of_its_subtree_in_the_call()
    {
        var parent = new SceneObject("P");
        var child = new SceneObject("C", parent);
        child.Add<Probe>();
        Probe.Calls.Clear();
        // Switching off twice must give one disable call, as the second assignment changes
        // nothing.
        parent.Active = false;
        parent.Active = false;
        Assert.False(child.ActiveInHierarchy);
        Assert.Equal(["C.disable"], Probe.Calls);
        child.Active = false;
        // The child is switched off itself by now, so its parent's return does not enable it; that
        // takes its own switch below.
        parent.Active = true;
        Assert.Equal(["C.disable"], Probe.Calls);
        child.Active = true;
        Assert.Equal(["C.disable", "C.enable"], Probe.Calls);
    }

    [Fact]
    public void A_failing_step_is_logged_with_its_object_and_the_others_go_on()
    {
        // "Bad" is made first, so the step that throws would keep "Good" from running if it
        // stopped the round.
        new SceneObject("Bad").Add<Probe>().Throws = "step";
        new SceneObject("Good").Add<Probe>();
        test.App.RunFrames(2);
        Assert.Equal(2, Probe.Calls.Count(x => x == "Good.step"));
        Assert.Contains(test.Errors, x => x.Contains("'Bad'"));
    }

    [Fact]
    public void Searches_see_active_objects_in_order_under_their_present_names()
    {
        var first = new SceneObject("Door");
        var second = new SceneObject("Door");
        new SceneObject("Lid", second);
        Assert.Same(first, test.App.Scene.Find("Door"));
        first.Active = false;
        Assert.Same(second, test.App.Scene.Find("Door"));
        first.Active = true;
        // Moves the second door ahead of the first among the roots, and Find takes the first
        // active match in that order.
        second.SiblingIndex = 0;
        Assert.Same(second, test.App.Scene.Find("Door"));
        second.Name = "Gate";
        Assert.Equal("Lid", test.App.Scene.Find("Gate/Lid")!.Name);
        // Takes the object out of searches at once, but its destruction waits for the end of the
        // frame.
        second.DetachAndDestroy();
        Assert.Null(test.App.Scene.Find("Gate"));
        Assert.False(second.IsDestroyed);
        test.App.RunFrames(1);
        Assert.True(second == null);
    }

    [Fact]
    public void Routines_wait_in_game_or_real_time_and_end_with_their_object()
    {
        var owner = new SceneObject("R").Add<Probe>();
        var passed = new List<string>();
        Assert.NotNull(owner.StartRoutine(Steps()));
        // StartRoutine runs the routine up to its first wait within the call, so "now" is there
        // before a frame has run.
        Assert.Equal(["now"], passed);
        Time.Scale = 0;
        // With time stopped the real 0.2 seconds run out, but the game wait that follows does not
        // move.
        test.App.RunFrames(60);
        Assert.Equal(["now", "real"], passed);
        Time.Scale = 1;
        test.App.RunFrames(60);
        Assert.Equal(["now", "real", "game"], passed);
        // Switching the owner off ends the routine, so its last wait does not finish, and an owner
        // that is off cannot start another.
        owner.SceneObject.Active = false;
        test.App.RunFrames(60);
        Assert.Equal(3, passed.Count);
        Assert.Null(owner.StartRoutine(Steps()));

        IEnumerator<Wait> Steps()
        {
            passed.Add("now");
            yield return Wait.RealSeconds(0.2);
            passed.Add("real");
            yield return Wait.Seconds(0.5);
            passed.Add("game");
            yield return Wait.Seconds(1);
            passed.Add("never");
        }
    }

    [Fact]
    public void Places_follow_parents_and_survive_a_change_of_parent()
    {
        var parent = new SceneObject("P") { Position = new(10, 0, 0), Euler = new(0, 90, 0) };
        var child = new SceneObject("C", parent) { LocalPosition = new(0, 0, 2) };
        // The parent's yaw of 90 takes its forward Z to world X, so 2 ahead of (10, 0, 0) is (12,
        // 0, 0).
        Near(new(12, 0, 0), child.Position);
        child.Parent = null;
        Near(new(12, 0, 0), child.Position);
        Near(new(1, 0, 0), child.Forward);
        Near(new(0, 90, 0), child.Euler);

        static void Near(System.Numerics.Vector3 a, System.Numerics.Vector3 b) => Assert.True((a - b).Length() < 1e-3f, $"{a} is not {b}");
    }
}
