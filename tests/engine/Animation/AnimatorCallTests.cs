/*
 * Checks which clip events and state behaviours an Animator calls, in which order, and what
 * happens when the one called interferes. The constructor writes clips and a controller as text,
 * loads them and puts an Ear beside the Animator on one figure. Clip events reach the Ear's
 * methods by name and are listed in Heard, while Meddler notes states entered and left. Tests set
 * triggers or play states, let time pass and compare those lists. Dispose also demands that no
 * errors were reported.
 */
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>What animators tell others, and what those may do meanwhile.</summary>
public sealed class AnimatorCallTests : IDisposable
{
    readonly TestApp test = new();
    readonly Animator animator;
    readonly Ear ear;

    public AnimatorCallTests()
    {
        // The list is static and outlives a test, whereas xUnit builds this class anew for each
        // one. Without clearing, notes of an earlier test would be compared too.
        Meddler.Notes.Clear();
        test.Write("A.clip", Clip("A", 1));
        test.Write("B.clip", Clip("B", 0.5f));
        test.Write("Args.clip", """
            { "moves": { "Arm": { "scale": [ { "time": 0, "value": [1, 1, 1] }, { "time": 1, "value": [1, 1, 1] } ] } }, "events": [
              { "time": 0, "call": "Nothing" }, { "time": 0.1, "call": "Whole", "text": "t", "int": 4 }, { "time": 0.2, "call": "Flag", "int": 1 },
              { "time": 0.3, "call": "Choice", "int": 2 }, { "time": 0.4, "call": "Part", "float": 1.5 }, { "time": 0.5, "call": "Thing", "object": "Gift" }, { "time": 0.6, "call": "Unknown" } ] }
            """);
        test.Write("Gift.template", """{ "name": "Gift" }""");
        // Hit can be reached from other states through "always". Second has no transition of its
        // own and returns to Rest by that of its machine Acts, while First leaves earlier, at 0.9,
        // by its own. Down is final, which keeps even "always" from leaving it.
        test.Write("Figure.controller", """
            { "parameters": [ { "name": "Go", "kind": "Trigger" }, { "name": "Hit", "kind": "Trigger" } ],
              "layers": [ {
                "always": [ { "to": "Hit", "when": ["Hit"], "fade": 0.3 } ],
                "machines": [ { "name": "Acts", "transitions": [ { "to": "Rest", "after": 1, "fade": 0.1 } ], "behaviours": [ { "type": "Meddler", "word": "machine" } ] } ],
                "states": [
                  { "name": "Rest", "transitions": [ { "to": "First", "when": ["Go"], "fade": 0.2 } ] },
                  { "name": "First", "clip": "A", "machine": "Acts", "behaviours": [ { "type": "Meddler", "word": "first" } ], "transitions": [ { "to": "Second", "after": 0.9, "fade": 0.2 } ] },
                  { "name": "Second", "clip": "B", "machine": "Acts" },
                  { "name": "Hit", "clip": "B", "transitions": [ { "to": "Rest", "after": 1 } ] },
                  { "name": "Args", "clip": "Args" },
                  { "name": "Down", "final": true } ] } ] }
            """);
        var figure = new SceneObject("Figure");
        _ = new SceneObject("Arm", figure);
        ear = figure.Add<Ear>();
        animator = figure.Add<Animator>();
        animator.Controller = test.App.Assets.Load<AnimationController>("Figure");
        Assert.Empty(test.Problems);
    }

    public void Dispose()
    {
        Assert.Empty(test.Errors);
        test.Dispose();
    }

    /// <summary>
    /// At speed 60 one frame covers a whole second of clip time, so changes of state and several
    /// events fall into the same frame and still have to come out in order.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(60)]
    public void Fast_figures_pass_the_same_events_through_changes_of_state_as_slow_ones(float speed)
    {
        animator.Speed = speed;
        animator.SetTrigger("Go");
        test.App.RunFrames(200);
        // Second starts at 0.9 of First, whose last event is due at 1. So B0 comes before A3, and
        // B1, about 0.17 after the start of Second, follows both.
        Assert.Equal("Rest", animator.CurrentState().Name);
        // Second begins while First ends, and both speak.
        Assert.Equal(["A0", "A1", "A2", "B0", "A3", "B1", "B2", "B3"], ear.Heard);
    }

    [Fact]
    public void A_change_cut_short_loses_no_event_of_the_same_frame()
    {
        animator.SetTrigger("Go");
        // After 30 frames First stands near 0.5, with A0 and A1 behind it. These are cleared, so
        // only what the cut brings is left to compare.
        test.App.RunFrames(30);
        ear.Heard.Clear();
        animator.SetTrigger("Hit");
        animator.Advance(0.25f);
        animator.SetTrigger("Hit");
        // Together with the 0.25 before, 0.26 of the 0.3 of the fade have passed. B0 is expected
        // just once, so the second Hit must not have started the clip over by now.
        animator.Advance(0.01f);
        // A2 at 0.6667 of First and B1 at 0.1667 of Hit fall due at almost the same moment, so
        // their order is not tested. The sorting puts them into a fixed one; a missing or doubled
        // event still fails.
        Assert.Equal(["B0", "A2", "B1"], ear.Heard.Order(StringComparer.Ordinal).OrderBy(x => x is "A2" ? 1 : x is "B1" ? 2 : 0));
    }

    [Fact]
    public void Whoever_is_told_may_order_move_on_or_destroy_the_animator()
    {
        // Leaving First at A1 means A2 and A3 are never heard. Advancing by 0.2 from within B1, at
        // about 0.17, passes B2 at 0.33, so the animator is moved on while it is still telling. B3
        // then destroys the figure.
        ear.When["A1"] = () => animator.Play("Second");
        ear.When["B1"] = () => animator.Advance(0.2f);
        ear.When["B3"] = () => animator.SceneObject.DestroyNow();
        animator.Play("First");
        test.App.RunFrames(120);
        Assert.Equal(["A0", "A1", "B0", "B1", "B2", "B3"], ear.Heard);
        // The field still holds its reference, so this is true only through the engine's own
        // comparison, which treats destroyed objects as null.
        Assert.True(animator == null);
    }

    [Fact]
    public void Behaviours_know_their_state_and_hear_of_machines_entered_from_outside()
    {
        animator.SetTrigger("Go");
        test.App.RunFrames(120);
        // The machine is noted once, on the way in from Rest. Going from First to Second stays
        // inside Acts and brings no second note, and the state named is the one entered, not the
        // machine.
        Assert.Equal(["machine enters First", "first enters First", "first leaves First"], Meddler.Notes);
    }

    [Fact]
    public void Events_pass_whatever_the_method_takes()
    {
        animator.Play("Args");
        test.App.RunFrames(60);
        // The kind of parameter decides which field of the event is passed: int 1 becomes True,
        // int 2 becomes Run, and an object's name becomes its template. No method is called
        // Unknown, and Dispose makes sure that this is not reported as an error.
        Assert.Equal(["nothing", "whole t 4", "flag True", "choice Run", "part 1.5", "thing Gift"], ear.Heard);
    }

    [Fact]
    public void Unknown_names_do_nothing_and_the_final_state_is_left_only_by_order()
    {
        animator.Play("Nowhere");
        animator.CrossFade("Nowhere", 1);
        animator.SetTrigger("None");
        animator.SetFloat(Animator.Hash("None"), 3);
        Assert.Equal(("Rest", false, 0f), (animator.CurrentState().Name, animator.HasState("Nowhere"), animator.GetFloat("None")));
        animator.Play("Down", 0, 1);
        // The trigger is not used up while Down holds the animator. It is still set when Rest is
        // played below, and so the change to Hit begins there.
        animator.SetTrigger("Hit");
        test.App.RunFrames(5);
        Assert.Equal("Down", animator.CurrentState().Name);
        animator.Play("Rest");
        test.App.RunFrames(5);
        Assert.Equal("Hit", animator.NextState().Name);
    }

    [Fact]
    public void A_fault_in_a_controller_is_pointed_out()
    {
        test.Write("Wrong.controller", """{ "parameters": [ { "name": "Speed" } ], "layers": [ { "states": [ { "name": "Idle", "transitions": [ { "to": "Wlak", "when": ["Sped > 1"] } ] }, { "name": "Walk" } ] } ] }""");
        test.App.Assets.Load<AnimationController>("Wrong");
        // The message must quote the wrong name and also mention the one that exists, so that a
        // slip of the pen can be found.
        Assert.Contains(test.Problems, x => x.Message.Contains("'Wlak'") && x.Message.Contains("Walk"));
        Assert.Contains(test.Problems, x => x.Message.Contains("'Sped > 1'") && x.Message.Contains("Speed"));
        // The faults were wanted here, so they are forgotten before Dispose looks for errors.
        test.Forget();
    }

    /// <summary>
    /// Spreads four events evenly from the start of the clip to its end. For a length of 0.5 they
    /// lie at 0, 0.1667, 0.3333 and 0.5 and say, for B, B0 to B3. The invariant culture keeps
    /// decimal points in the JSON.
    /// </summary>
    static string Clip(string name, float length)
    {
        var events = string.Join(", ", Enumerable.Range(0, 4).Select(x => FormattableString.Invariant($$"""{ "time": {{length * x / 3.0:0.####}}, "call": "Hear", "text": "{{name}}{{x}}" }""")));
        return FormattableString.Invariant($$"""{ "moves": { "Arm": { "rotation": [ { "time": 0, "value": [0, 0, 0] }, { "time": {{length}}, "value": [90, 0, 0] } ] } }, "events": [ {{events}} ] }""");
    }

    /// <summary>
    /// Clip events give the value as a number, so the order counts: 2 is Run.
    /// </summary>
    public enum Pace
    {
        Auto,
        Walk,
        Run,
    }

    public sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// What to do on hearing a word. Hear removes an entry before running it, so it happens
        /// once, even if the action makes the animator speak again.
        /// </summary>
        public Dictionary<string, Action> When { get; } = [];

        void Hear(string what)
        {
            Heard.Add(what);
            if (When.Remove(what, out var act))
                act();
        }

        void Nothing() => Heard.Add("nothing");

        void Whole(ClipEvent e) => Heard.Add($"whole {e.Text} {e.Int}");

        void Flag(bool on) => Heard.Add("flag " + on);

        void Choice(Pace pace) => Heard.Add("choice " + pace);

        void Part(float value) => Heard.Add(FormattableString.Invariant($"part {value}"));

        void Thing(Template? template) => Heard.Add("thing " + template!.Name);
    }
}

/// <summary>
/// Controllers name this class in their text and the tests never hold an instance, so the notes are
/// kept in a static list. Entering a state and entering a machine are written alike; Word tells
/// them apart.
/// </summary>
public sealed class Meddler : StateBehaviour
{
    public static List<string> Notes { get; } = [];

    public string Word { get; set; } = "";

    protected override void OnEnter(Animator animator, int layer) => Notes.Add($"{Word} enters {State.Name}");

    protected override void OnExit(Animator animator, int layer) => Notes.Add($"{Word} leaves {State.Name}");

    protected override void OnEnterMachine(Animator animator, int layer) => Notes.Add($"{Word} enters {State.Name}");
}
