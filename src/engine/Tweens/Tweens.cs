/*
 * Holds the running tweens and sequences and moves them on once a frame, in the Tweens phase;
 * tweens advance by the clock's real delta. To wraps a getter, a setter and an end value in a
 * tween, and Start lists it after stopping its rivals. Stopping only clears a flag: Step drops
 * stopped and finished entries after each loop, so the indices stay valid while callbacks add or
 * stop tweens.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Runs all tweens and sequences.</summary>
public sealed class Tweens : Service
{
    readonly List<Tween> running = [];
    readonly List<TweenSequence> sequences = [];

    /// <summary>Moves a property to a value. A new tween of the same property of the same target replaces the old one.</summary>
    public static Tween To(EngineObject target, string property, Func<float> get, Action<float> set, float end, float seconds) =>
        Start(new Tween<float>(target, property, seconds, get, set, Maths.LerpFree, end));

    public static Tween To(EngineObject target, string property, Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        Start(new Tween<Vector2>(target, property, seconds, get, set, Vector2.Lerp, end));

    public static Tween To(EngineObject target, string property, Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        Start(new Tween<Vector3>(target, property, seconds, get, set, Vector3.Lerp, end));

    public static Tween To(EngineObject target, string property, Func<Color> get, Action<Color> set, Color end, float seconds) =>
        Start(new Tween<Color>(target, property, seconds, get, set, Color.Lerp, end));

    /// <summary>Stops whatever moves the target.</summary>
    public static void StopAll(EngineObject target)
    {
        // A sequence whose tween is stopped here goes on with its next step.
        foreach (var tween in App.Current.Get<Tweens>().running)
            if (ReferenceEquals(tween.Target, target))
                tween.Stop();
    }

    internal static TweenSequence Start(TweenSequence sequence)
    {
        App.Current.Get<Tweens>().sequences.Add(sequence);
        return sequence;
    }

    protected override void OnBegin() => App.Frame.Add(FramePhase.Tweens, Step);

    static Tween Start(Tween tween)
    {
        var running = App.Current.Get<Tweens>().running;
        // Must come before the Add, or the new tween would match itself and be stopped.
        foreach (var other in running)
            if (ReferenceEquals(other.Target, tween.Target) && other.Property == tween.Property)
                other.Stop();
        running.Add(tween);
        return tween;
    }

    void Step()
    {
        var delta = App.Clock.RealDelta;
        // Callbacks start new tweens, which begin with the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            Step(running[i], delta);
        running.RemoveAll(static x => !x.Running);
        // Count is read anew each round, so a sequence begun by another one's call is still
        // stepped in this frame; the tweens it makes move from the next.
        for (var i = 0; i < sequences.Count; i++)
            sequences[i].Step();
        sequences.RemoveAll(static x => x.Ended);
    }

    static void Step(Tween tween, float delta)
    {
        try
        {
            tween.Step(delta);
        }
        catch (Exception e)
        {
            // Without this a failing setter could throw and log again every frame.
            tween.Stop();
            Log.Exception(e, tween.Target);
        }
    }
}
