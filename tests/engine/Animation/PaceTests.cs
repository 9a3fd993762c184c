/*
 * Plays one three-state controller for 20 seconds of animator time, first in steps of 1/480 s,
 * then in random steps of up to 9 s, and compares what was heard and which state came last. The
 * test writes and loads the assets once; Play builds a fresh figure for each run, so no run
 * inherits another's state.
 */
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>However long the frames are, figures pass the same events and end in the same state.</summary>
public sealed class PaceTests : IDisposable
{
    const float Seconds = 20;

    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Frames_of_any_length_pass_the_same_events()
    {
        // The clips last 0.31, 0.58 and 0.85 s, with events at the very start, inside, and on the
        // last key, where a long step could drop or double one. Invariant formatting keeps the
        // decimal point that JSON needs.
        for (var i = 0; i < 3; i++)
            test.Write($"C{i}.clip", FormattableString.Invariant($$"""
                { "loop": {{(i == 0 ? "true" : "false")}}, "moves": { "Arm": { "scale": [ { "time": 0, "value": [1, 1, 1] }, { "time": {{0.31f + (i * 0.27f)}}, "value": [2, 1, 1] } ] } },
                  "events": [ { "time": 0, "call": "Hear", "text": "{{i}}a" }, { "time": 0.13, "call": "Hear", "text": "{{i}}b" }, { "time": {{0.31f + (i * 0.27f)}}, "call": "Hear", "text": "{{i}}c" } ] }
                """));
        test.Write("F.controller", """
            { "layers": [ { "states": [
                { "name": "A", "clip": "C0", "transitions": [ { "to": "B", "after": 3.4, "fade": 0.11 } ] },
                { "name": "B", "clip": "C1", "speed": 1.7, "transitions": [ { "to": "C", "after": 1, "fade": 0 } ] },
                { "name": "C", "clip": "C2", "transitions": [ { "to": "A", "after": 0.8, "fade": 0.3 } ] } ] } ] }
            """);
        var controller = test.App.Assets.Load<AnimationController>("F");
        Assert.Empty(test.Problems);
        var fine = Play(controller, () => 1 / 480f);
        // The fixed seed makes a failing run repeatable.
        var random = new Random(5);
        foreach (var longest in (float[])[0.02f, 0.1f, 0.5f, 2, 9])
        {
            var coarse = Play(controller, () => random.NextSingle() * longest);
            Assert.Equal(fine.State, coarse.State);
            // Clips that play side by side may take turns a little differently.
            for (var clip = 0; clip < 3; clip++)
                Assert.Equal(fine.Heard.Where(x => x[0] == '0' + clip), coarse.Heard.Where(x => x[0] == '0' + clip));
        }
        // Two silent runs would be equal as well; this rules them out.
        Assert.True(fine.Heard.Count > 100);
    }

    (List<string> Heard, string State) Play(AnimationController? controller, Func<float> next)
    {
        var figure = new SceneObject("Figure");
        _ = new SceneObject("Arm", figure);
        var ear = figure.Add<AnimatorCallTests.Ear>();
        var animator = figure.Add<Animator>();
        animator.Controller = controller;
        // The last step is cut to what is left, so left ends at exactly 0 and no run overshoots
        // the 20 seconds.
        for (var left = Seconds; left > 0;)
        {
            var step = MathF.Min(left, next());
            animator.Advance(step);
            left -= step;
        }
        return (ear.Heard, animator.CurrentState().Name);
    }
}
