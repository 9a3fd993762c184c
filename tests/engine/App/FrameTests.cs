/*
 * Checks the order of work within a frame, the game and real clocks, standing still without the
 * focus, a failing log listener and the form of numbers. Recorder is the common probe: its hooks
 * add words to Notes, which the tests compare or count once the frames have run. The log's
 * listeners and the thread's culture reach beyond one test, so they are put back in finally
 * blocks.
 */
using System.Globalization;
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class FrameTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_frame_has_its_order()
    {
        var notes = new List<string>();
        test.Write("Beat.clip", """{ "loop": true, "moves": { "Bone": { "position": [ { "time": 0, "value": [0, 0, 0] }, { "time": 0.01, "value": [1, 0, 0] } ] } }, "events": [ { "time": 0, "call": "Beat" } ] }""");
        test.Write("Figure.controller", """{ "layers": [ { "states": [ { "name": "Beat", "clip": "Beat" } ] } ] }""");
        var figure = new SceneObject("Figure");
        figure.Add<Recorder>();
        _ = new SceneObject("Bone", figure);
        (figure.Add<BoxCollider>().IsTrigger, figure.Add<Animator>().Controller) = (true, test.App.Assets.Load<AnimationController>("Figure"));
        (figure.Get<Recorder>()!.Notes, figure.Get<Recorder>()!.Goes) = (notes, true);
        var guest = new SceneObject("Guest");
        guest.Add<SphereCollider>();
        guest.Add<Body>();
        Tweens.To(figure, "x", () => 0, _ => notes.Add("tween"), 1, 1);
        test.App.RunFrames(1);
        // Distinct keeps the first of each word in order. The figure calls Destroy during "step",
        // yet still has its clip event, "after" and "frame end"; "destroyed" comes last.
        Assert.Equal(["start", "trigger", "step", "tween", "clip event", "after", "frame end", "destroyed"], notes.Distinct());
    }

    [Fact]
    public void Time_stands_still_while_paused_and_a_slow_load_does_not_move_the_world()
    {
        var recorder = new SceneObject("R").Add<Recorder>();
        // A frame of 5 s moves both clocks by just 0.1 s.
        test.App.RunFrame(5);
        Assert.Equal((0.1, 0.1), (Math.Round(Time.Now, 6), Math.Round(Time.RealNow, 6)));
        Time.Scale = 0;
        var (game, real) = (recorder.StartRoutine(After(Wait.Seconds(0.1))), recorder.StartRoutine(After(Wait.RealSeconds(0.5))));
        recorder.Notes.Clear();
        test.App.RunFrames(60);
        // The hooks go on at scale 0. The wait in game seconds stands because Now does not move,
        // while 0.5 real seconds pass within the 60 frames.
        Assert.Equal((60, 60, false, true), (recorder.Notes.Count(x => x == "step"), recorder.Notes.Count(x => x == "after"), game!.Ended, real!.Ended));
        Assert.Equal((0f, 0.1, 1.1), (Time.Delta, Math.Round(Time.Now, 6), Math.Round(Time.RealNow, 6)));
        Time.Scale = -3;
        Assert.Equal(0, Time.Scale);
        Time.Scale = 2.5f;
        test.App.RunFrames(60);
        // 60 frames at scale 2.5 add 2.5 s to the 0.1 from before, and the frames are 1 + 60 + 60
        // = 121.
        Assert.Equal((2.6, 121, true), (Math.Round(Time.Now, 5), Time.Frame, game.Ended));

        static IEnumerator<Wait> After(Wait wait)
        {
            yield return wait;
        }
    }

    [Fact]
    public void Without_the_focus_everyone_is_told_and_then_all_stands_still()
    {
        var recorder = new SceneObject("R").Add<Recorder>();
        test.App.RunFrames(1);
        test.Host.HasFocus = false;
        test.App.RunFrames(10);
        // One of the ten frames still passes, in which the loss of focus is told; the other nine
        // do not count.
        Assert.Equal(2, Time.Frame);
        Assert.Contains("focus False", recorder.Notes);
        Application.RunsInBackground = true;
        test.App.RunFrames(10);
        Assert.Equal(12, Time.Frame);
        Application.RunsInBackground = false;
        test.App.RunFrames(10);
        test.Host.HasFocus = true;
        test.App.RunFrames(1);
        // From 12, the ten frames without the focus and the one after its return add just two.
        Assert.Equal(14, Time.Frame);
        Assert.Contains("focus True", recorder.Notes);
    }

    [Fact]
    public void A_failing_listener_of_the_log_harms_neither_who_logs_nor_the_frame()
    {
        Action<LogEntry> fail = _ => throw new InvalidOperationException("as asked");
        // Bad's failure is logged through this listener, which throws in its turn; Good must have
        // both its steps all the same.
        Log.Written += fail;
        try
        {
            new SceneObject("Bad").Add<Probe>().Throws = "step";
            var good = new SceneObject("Good").Add<Recorder>();
            test.App.RunFrames(2);
            Assert.Equal(2, good.Notes.Count(x => x == "step"));
        }
        finally
        {
            Log.Written -= fail;
        }
    }

    [Fact]
    public void Numbers_have_a_point_whatever_the_machines_language()
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("ru-RU");
            // Shows that the comma is in force, so the point further down is the new TestApp's
            // doing.
            Assert.Equal("0,5", $"{0.5f}");
            using var other = new TestApp();
            Assert.Equal(("0.5", 1.5f), ($"{0.5f}", float.Parse("1.5")));
            var elsewhere = "";
            // A thread begun later must write the point too, not just the one that made the app.
            var thread = new Thread(() => elsewhere = $"{0.5f}");
            thread.Start();
            thread.Join();
            Assert.Equal("0.5", elsewhere);
            Assert.Equal(("март", "March"), (new CultureInfo("ru-RU").DateTimeFormat.GetMonthName(3).ToLowerInvariant(), new CultureInfo("en-US").DateTimeFormat.GetMonthName(3)));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    public sealed class Recorder : Component
    {
        public List<string> Notes { get; set; } = [];

        public bool Goes { get; set; }

        protected override void OnStart()
        {
            Notes.Add("start");
            StartRoutine(End());
        }

        protected override void OnTriggerEnter(Collider other) => Notes.Add("trigger");

        protected override void OnStep()
        {
            Notes.Add("step");
            if (Goes)
                SceneObject.Destroy();
        }

        protected override void OnAfterStep()
        {
            Notes.Add("after");
            // One frame of 0.0167 s is 0.0067 s into the second pass of the 0.01 s clip, so x is
            // some two thirds of the way and rounds to 1; at the clip's start it would be 0.
            // Without a Bone the value is simply 1.
            Assert.Equal(1, SceneObject.Find("Bone") is { } bone ? MathF.Round(bone.LocalPosition.X) : 1);
        }

        protected override void OnDestroy() => Notes.Add("destroyed");

        protected override void OnFocus(bool focused) => Notes.Add("focus " + focused);

        void Beat() => Notes.Add("clip event");

        IEnumerator<Wait> End()
        {
            yield return Wait.FrameEnd;
            Notes.Add("frame end");
        }
    }
}
