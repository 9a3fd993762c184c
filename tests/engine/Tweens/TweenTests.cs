/*
 * Tests tweens on one float, which Go moves through a getter and a setter while the headless app
 * is stepped frame by frame. Go ties the tween to target and the name "value", so a second Go
 * meets the first one there, and destroying target ends it.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly TestApp test = new();
    readonly SceneObject target = new("T");
    float value;

    public void Dispose() => test.Dispose();

    [Fact]
    public void Tweens_run_while_the_game_is_paused_and_a_new_one_replaces_the_old()
    {
        Time.Scale = 0;
        var ends = new List<string>();
        Go(10, 1).Then(() => ends.Add("first"));
        test.App.RunFrames(30);
        // Thirty frames leave the one-second tween under way, even at time scale 0.
        Assert.InRange(value, 1, 9.9f);
        Go(0, 0.5f).With(Ease.Linear).Then(() => ends.Add("second"));
        test.App.RunFrames(40);
        Assert.Equal(0, value);
        // The replaced tween never reports its end, so "first" is missing.
        Assert.Equal(["second"], ends);
    }

    [Fact]
    public void A_sequence_can_be_finished_without_its_calls()
    {
        var calls = 0;
        var sequence = TweenSequence.Begin().Then(() => Go(1, 1)).Then(() => calls++).Then(() => Go(5, 1)).Then(() => calls++);
        test.App.RunFrames(65);
        Assert.Equal(1, calls);
        sequence.Finish(withCalls: false);
        // Finish jumps to the last tween's end value, 5, but the second count is skipped.
        Assert.Equal((5, 1), (value, calls));
    }

    [Fact]
    public void A_destroyed_target_ends_its_tween()
    {
        Go(10, 1).Then(() => value = -1);
        test.App.RunFrames(10);
        target.DestroyNow();
        var left = value;
        test.App.RunFrames(90);
        Assert.Equal(left, value);
    }

    Tween Go(float end, float seconds) => Tweens.To(target, "value", () => value, x => value = x, end, seconds);
}
