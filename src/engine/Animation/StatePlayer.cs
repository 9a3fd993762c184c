/*
 * Follows one animator state through its clip or its blend of clips. Start or TakeFrom gives it a
 * state, Advance moves Time and queues the events passed, and Sample writes the pose for that
 * Time. Both look clips up through the animator's Replace, so a replaced clip also changes length
 * and events. Passed and spare are shared by all players, so players must run one after another on
 * one thread.
 */
namespace Zelk.Engine;

/// <summary>One state while it plays.</summary>
sealed class StatePlayer
{
    static readonly List<ClipEvent> Passed = [];

    /// <summary>Blends need a second pose; all animators use it in turn.</summary>
    static BonePose[] spare = [];

    /// <summary>
    /// True from a start at exactly 0 until time passes; it lets Advance include an event at 0.
    /// </summary>
    bool fresh;

    public AnimatorState? State { get; private set; }

    public int Index { get; private set; } = -1;

    /// <summary>Rounds through the clip: 1.5 is the middle of the second.</summary>
    public double Time { get; private set; }

    public float Length { get; private set; } = 1;

    public AnimatorStateInfo Info => State is null ? new("", "", 0, 0) : new(State.Name, State.Tag, (float)Time, Length);

    public void Start(Animator animator, AnimatorLayer layer, int state, float normalizedTime)
    {
        (Index, State, Time) = (state, layer.States[state], normalizedTime);
        // The very first moment counts as passed, later starting points as jumped to.
        fresh = normalizedTime == 0;
        Length = FindLength(animator);
    }

    public void Stop() => (Index, State) = (-1, null);

    /// <summary>
    /// Takes fresh along too, so a start that has not moved yet keeps its first moment.
    /// </summary>
    public void TakeFrom(StatePlayer other) =>
        (Index, State, Time, Length, fresh) = (other.Index, other.State, other.Time, other.Length, other.fresh);

    public void JumpTo(Animator animator, float seconds)
    {
        if (State is null)
            return;
        Length = FindLength(animator);
        // Time counts rounds: 3 seconds into a clip of 2 give 1.5.
        Time = seconds / Length;
        fresh = false;
    }

    /// <summary>Seconds until a point of the clip, infinite when it does not come.</summary>
    public double Until(Animator animator, float normalizedTime)
    {
        var speed = SpeedOf(animator);
        // From Time 0.25 to 0.75 with a Length of 2 and a speed of 2 takes 0.5 s. A point already
        // behind gives a negative number.
        return speed > 0 ? (normalizedTime - Time) * Length / speed : double.PositiveInfinity;
    }

    /// <summary>Moves on and notes every event that is passed, each round anew.</summary>
    public void Advance(Animator animator, double seconds)
    {
        if (State is null)
            return;
        Length = FindLength(animator);
        var from = fresh ? -1e-9 : Time;
        // Length was refreshed just above, because a blend value or a replacement may have changed
        // since the last step.
        Time += seconds * SpeedOf(animator) / Length;
        fresh &= seconds <= 0;
        if (MainClip(animator) is not { Events.Length: > 0 } clip)
            return;
        clip.FindEvents(from, Time, Passed);
        foreach (var e in Passed)
            animator.Calls.Add(e);
    }

    public void Sample(Animator animator, Span<BonePose> pose)
    {
        if (State!.Blend.Length == 0)
        {
            Sample(animator, State.Clip, pose);
            return;
        }
        var (low, high, share) = FindBlend(animator);
        if (share <= 0)
        {
            Sample(animator, State.Blend[low].Clip, pose);
            return;
        }
        if (spare.Length < pose.Length)
            spare = new BonePose[pose.Length];
        // Both clips must start from the same pose below, since a clip writes only what its tracks
        // move. The copy therefore comes before the second Sample overwrites pose.
        pose.CopyTo(spare);
        Sample(animator, State.Blend[low].Clip, spare.AsSpan(0, pose.Length));
        Sample(animator, State.Blend[high].Clip, pose);
        BonePose.Blend(spare, pose, share);
    }

    /// <summary>
    /// A missing clip or one without length counts as one second, as Advance and JumpTo divide by
    /// the result.
    /// </summary>
    static float LengthOf(AnimationClip? clip) => clip == null || clip.Length <= 0 ? 1 : clip.Length;

    float SpeedOf(Animator animator)
    {
        var speed = State!.Speed * (State.SpeedParameter >= 0 ? animator.Values[State.SpeedParameter] : 1);
        if (!State.KeepPace || State.BlendParameter < 0 || State.Blend.Length == 0)
            return speed;
        var value = animator.Values[State.BlendParameter];
        // With KeepPace, a value outside the blend's points changes the speed instead of the pose:
        // with points from 2 to 6, a value of 9 plays at 1.5 times the speed. A shown value of 0
        // or below is not divided by.
        var shown = Math.Clamp(value, State.Blend[0].At, State.Blend[^1].At);
        return shown > 0 ? speed * value / shown : speed;
    }

    void Sample(Animator animator, AnimationClip? written, Span<BonePose> pose)
    {
        var clip = animator.Replace(written);
        if (clip == null)
            return;
        // At Time 2.3 a looping clip shows 0.3 of its length, while any other holds its last pose.
        var part = clip.Loop ? Time - Math.Floor(Time) : Math.Clamp(Time, 0, 1);
        clip.Sample((float)part * clip.Length, animator.Pose.Rig.PlacesOf(clip), pose);
    }

    /// <summary>The clip that counts most, whose events are called.</summary>
    AnimationClip? MainClip(Animator animator)
    {
        if (State!.Blend.Length == 0)
            return animator.Replace(State.Clip);
        var (low, high, share) = FindBlend(animator);
        // A share of exactly 0.5 still goes to the low clip.
        return animator.Replace(State.Blend[share > 0.5f ? high : low].Clip);
    }

    float FindLength(Animator animator)
    {
        if (State!.Blend.Length == 0)
            return LengthOf(animator.Replace(State.Clip));
        var (low, high, share) = FindBlend(animator);
        // The length is mixed like the pose, so both clips stay at the same part of their round: 1
        // s and 2 s at a share of 0.25 give 1.25 s.
        return Maths.LerpFree(LengthOf(animator.Replace(State.Blend[low].Clip)), LengthOf(animator.Replace(State.Blend[high].Clip)), share);
    }

    (int Low, int High, float Share) FindBlend(Animator animator)
    {
        var (points, value) = (State!.Blend, State.BlendParameter >= 0 ? animator.Values[State.BlendParameter] : 0);
        // The points must stand in rising order of At. With points at 0, 2 and 6, a value of 3
        // gives low 1, high 2 and share 0.25. A value at or below the first point gives that point
        // alone with share 0.
        var high = 0;
        while (high < points.Length - 1 && points[high].At < value)
            high++;
        var low = Math.Max(high - 1, 0);
        return (low, high, low == high ? 0 : Maths.InverseLerp(points[low].At, points[high].At, value));
    }
}
