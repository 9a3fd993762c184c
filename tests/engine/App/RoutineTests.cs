/*
 * Checks when the parts of a routine run, what ends it, and that a failing one harms no other. A
 * routine is an iterator that runs to its first wait inside StartRoutine and goes on in later
 * frames or at a frame's end. The routines belong to owner, and most add words to passed, whose
 * order the tests compare.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly TestApp test = new();
    /// <summary>
    /// Kept below test: initialisers run from top to bottom, so the app is there before the object
    /// is made.
    /// </summary>
    readonly Starter owner = new SceneObject("Owner").Add<Starter>();
    readonly List<string> passed = [];

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_part_follows_in_the_next_frame_or_at_the_end_of_this_one()
    {
        test.App.RunFrames(1);
        // Starting inside a step shows that NextFrame does not go on within the same frame.
        owner.Once = () => owner.StartRoutine(Steps());
        test.App.RunFrames(1);
        Assert.Equal(["first"], passed);
        test.App.RunFrames(1);
        Assert.Equal(["first", "next", "end"], passed);
        test.App.RunFrames(1);
        Assert.Equal("after", passed[^1]);

        IEnumerator<Wait> Steps()
        {
            passed.Add("first");
            yield return Wait.NextFrame;
            passed.Add("next");
            yield return Wait.FrameEnd;
            passed.Add("end");
            yield return Wait.NextFrame;
            passed.Add("after");
        }
    }

    [Fact]
    public void A_routine_may_switch_off_its_own_object_and_still_puts_things_in_order()
    {
        // The object goes inactive inside StartRoutine, before the first wait, so the routine
        // comes back already ended and its finally block has run.
        Assert.True(owner.StartRoutine(Steps(() => owner.SceneObject.Active = false))!.Ended);
        owner.SceneObject.Active = true;
        Routine? own = null;
        // With parts: 2 one wait comes before the action; without it own would still be null and
        // nothing would be stopped.
        own = owner.StartRoutine(Steps(() => own?.Stop(), parts: 2));
        test.App.RunFrames(3);
        Assert.True(own!.Ended);
        var other = owner.StartRoutine(Steps(() => { }));
        // Switching off the component, unlike the object, leaves its routines alive.
        owner.Enabled = false;
        Assert.False(other!.Ended);
        owner.StopRoutines();
        Assert.True(other.Ended);
        Assert.Equal(["tidy", "tidy", "tidy"], passed);

        IEnumerator<Wait> Steps(Action act, int parts = 1)
        {
            try
            {
                for (; parts > 1; parts--)
                    yield return Wait.NextFrame;
                act();
                yield return Wait.NextFrame;
                passed.Add("never");
            }
            finally
            {
                passed.Add("tidy");
            }
        }
    }

    [Fact]
    public void A_failing_routine_or_condition_ends_alone()
    {
        var good = owner.StartRoutine(Good());
        var bad = owner.StartRoutine(Bad());
        var worse = owner.StartRoutine(Worse());
        test.App.RunFrames(3);
        Assert.True(bad!.Ended && worse!.Ended);
        // Bad throws from its own body and Worse from the condition it waits for; each leaves one
        // line.
        Assert.Equal(2, test.Errors.Count(x => x.Contains("'Owner'")));
        // Good has five waits, so it is unfinished after 3 frames and done within 6.
        Assert.False(good!.Ended);
        test.App.RunFrames(3);
        Assert.True(good.Ended);

        static IEnumerator<Wait> Good()
        {
            for (var i = 0; i < 5; i++)
                yield return Wait.NextFrame;
        }

        static IEnumerator<Wait> Bad()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("as asked");
        }

        static IEnumerator<Wait> Worse()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("as asked"));
        }
    }

    public sealed class Starter : Component
    {
        public Action? Once { get; set; }

        protected override void OnStep()
        {
            var now = Once;
            // Cleared before the call, so that an action which sets Once again is kept for the
            // next step.
            Once = null;
            now?.Invoke();
        }
    }
}
