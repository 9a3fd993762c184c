/*
 * Runs two equal figures, Bad throwing from its hooks and Good not, beside a failing service,
 * tweens, sequence and load callback, and checks that both figures still had all their hooks. Make
 * builds a figure whose clip, trigger and routine set off the rarer hooks, and Careless records
 * them through Note. The exception messages serve as labels, looked for at the end of the log
 * lines.
 */
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>Whatever fails leaves a line in the log, and everyone else goes on.</summary>
public sealed class FaultTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void No_fault_in_anybodys_code_ends_anything_else()
    {
        test.Write("Beat.clip", """{ "loop": true, "moves": { "Bone": { "scale": [ { "time": 0, "value": [1, 1, 1] }, { "time": 0.1, "value": [2, 1, 1] } ] } }, "events": [ { "time": 0.05, "call": "Beat" } ] }""");
        test.Write("Figure.controller", """{ "layers": [ { "states": [ { "name": "Beat", "clip": "Beat", "behaviours": [ { "type": "Troubled" } ] } ] } ] }""");
        var (bad, good) = (Make("Bad", fails: true), Make("Good", fails: false));
        var frames = 0;
        test.App.Frame.Add(FramePhase.Steps, () => throw new InvalidOperationException("service"));
        test.App.Frame.Add(FramePhase.FrameEnd, () => frames++);
        Tweens.To(bad, "x", () => 0, _ => throw new InvalidOperationException("tween"), 1, 1);
        Tweens.To(bad, "y", () => 0, _ => { }, 1, 0.1f).Then(() => throw new InvalidOperationException("tween end"));
        var (moved, went) = (0f, false);
        Tweens.To(good, "x", () => moved, x => moved = x, 1, 0.3f);
        // The second part has to run although the first throws, or went stays false.
        TweenSequence.Begin().Then(() => throw new InvalidOperationException("sequence")).Then(() => went = true);
        test.App.Assets.LoadInBackground<Template>("None", _ => throw new InvalidOperationException("load"));

        test.App.RunFrames(60);
        good.SceneObject.Active = bad.SceneObject.Active = false;
        good.SceneObject.Active = bad.SceneObject.Active = true;
        test.Host.HasFocus = false;
        test.App.RunFrames(1);
        test.App.Quit();
        good.SceneObject.DestroyNow();
        bad.SceneObject.DestroyNow();

        // The 61 frames are 60 and the one in which the focus is lost, which still reaches its
        // end. The tween of 0.3 s fits into the first 60, so moved is exactly 1.
        Assert.Equal((61, 1f, true), (frames, moved, went));
        string[] hooks = ["create", "enable", "start", "step", "after", "trigger", "beat", "routine", "focus", "quit", "disable", "destroy"];
        Assert.Equal(hooks.Order(), good.Calls.Distinct().Order());
        Assert.Equal(hooks.Order(), bad.Calls.Distinct().Order());
        Assert.All(hooks, hook => Assert.Contains(test.Errors, x => x.Contains("'Bad'") && x.EndsWith(": " + hook)));
        Assert.All(["service", "tween", "tween end", "sequence", "load", "behaviour"], what => Assert.Contains(test.Errors, x => x.EndsWith(": " + what)));
        // Both figures load the same controller, so Troubled fails for Good too; that is the one
        // kind of error Good may have.
        Assert.DoesNotContain(test.Errors, x => x.Contains("'Good'") && !x.EndsWith("behaviour"));
    }

    Careless Make(string name, bool fails)
    {
        // Built while inactive, so that Fails is set before the first hook; otherwise Bad's create
        // could pass without throwing.
        var made = new SceneObject(name) { Active = false };
        _ = new SceneObject("Bone", made);
        (made.Add<Careless>().Fails, made.Add<BoxCollider>().IsTrigger) = (fails, true);
        made.Add<Animator>().Controller = test.App.Assets.Load<AnimationController>("Figure");
        // Guest sits at the same spot as its parent's trigger box, and their overlap sets off the
        // trigger hook.
        var guest = new SceneObject("Guest", made);
        guest.Add<SphereCollider>();
        guest.Add<Body>();
        made.Active = true;
        return made.Get<Careless>()!;
    }

    public sealed class Careless : Component
    {
        public bool Fails { get; set; }

        public List<string> Calls { get; } = [];

        protected override void OnCreate() => Note("create");

        protected override void OnEnable() => Note("enable");

        protected override void OnStart()
        {
            // Started before Note, which throws in Bad and would leave the routine unstarted.
            StartRoutine(Work());
            Note("start");
        }

        protected override void OnStep() => Note("step");

        protected override void OnAfterStep() => Note("after");

        protected override void OnDisable() => Note("disable");

        protected override void OnDestroy() => Note("destroy");

        protected override void OnTriggerEnter(Collider other) => Note("trigger");

        protected override void OnFocus(bool focused) => Note("focus");

        protected override void OnQuit() => Note("quit");

        /// <summary>
        /// Called by name from the event in Beat.clip, so a new name has to be given there too.
        /// </summary>
        void Beat() => Note("beat");

        IEnumerator<Wait> Work()
        {
            yield return Wait.NextFrame;
            Note("routine");
        }

        void Note(string call)
        {
            // Recorded before the throw, so Calls shows that a hook was reached even where it
            // fails.
            Calls.Add(call);
            if (Fails)
                throw new InvalidOperationException(call);
        }
    }
}

/// <summary>
/// Figure.controller names this class as a behaviour of its state, so entering that state throws.
/// </summary>
public sealed class Troubled : StateBehaviour
{
    protected override void OnEnter(Animator animator, int layer) => throw new InvalidOperationException("behaviour");
}
