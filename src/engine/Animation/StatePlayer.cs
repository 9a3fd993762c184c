namespace Zelk.Engine;

/// <summary>One state while it plays.</summary>
sealed class StatePlayer
{
    public AnimatorState? State { get; private set; }

    /// <summary>Rounds through the clip: 1.5 is the middle of the second.</summary>
    public float Time { get; private set; }

    public float Length { get; private set; } = 1;

    public int Index { get; private set; } = -1;

    /// <summary>From where the events have not been called yet.</summary>
    float eventsFrom;

    public void Start(AnimatorLayer layer, int state, float normalizedTime)
    {
        (Index, State, Time, eventsFrom) = (state, layer.States[state], normalizedTime, normalizedTime);
        // The very first moment counts as passed, later starting points as jumped to.
        if (normalizedTime == 0)
            eventsFrom = -1e-6f;
    }

    public void Stop() => (Index, State) = (-1, null);

    public void TakeFrom(StatePlayer other) =>
        (Index, State, Time, Length, eventsFrom) = (other.Index, other.State, other.Time, other.Length, other.eventsFrom);

    public void Advance(Animator animator, float seconds)
    {
        Length = FindLength(animator);
        var speed = State!.Speed * (State.SpeedBy.Length > 0 ? animator.GetFloat(State.SpeedBy) : 1);
        Time += seconds * speed / Length;
    }

    /// <summary>Calls every event between the last frame and this one, each round anew.</summary>
    public void CallEvents(Animator animator)
    {
        var clip = MainClip(animator);
        var (from, to) = (eventsFrom, Time);
        eventsFrom = Time;
        if (clip == null || clip.Events.Length == 0 || to <= from)
            return;
        if (!clip.Loop)
            to = MathF.Min(to, 1);
        for (var round = (int)MathF.Floor(MathF.Max(from, 0)); round <= to; round++)
        {
            if (!clip.Loop && round > 0)
                return;
            foreach (var e in clip.Events)
            {
                var at = round + (clip.Length > 0 ? e.Time / clip.Length : 0);
                if (at > from && at <= to)
                    animator.Call(e);
            }
        }
    }

    public void Sample(Animator animator, Span<BonePose> pose, Span<BonePose> spare)
    {
        if (State!.Blend.Length == 0)
        {
            Sample(animator, State.Clip, pose);
            return;
        }
        var (low, high, share) = FindBlend(animator);
        Sample(animator, State.Blend[low].Clip, pose);
        if (share <= 0)
            return;
        pose.CopyTo(spare);
        animator.Rig.Rest.CopyTo(pose);
        Sample(animator, State.Blend[high].Clip, pose);
        BonePose.Blend(spare, pose, share);
    }

    void Sample(Animator animator, AnimationClip? written, Span<BonePose> pose)
    {
        var clip = animator.Replace(written);
        if (clip == null || clip.Length <= 0)
            return;
        var part = clip.Loop ? Time - MathF.Floor(Time) : Maths.Clamp01(Time);
        clip.Sample(part * clip.Length, animator.Rig.BonesOf(clip), pose);
    }

    /// <summary>The clip that counts most, whose events are called.</summary>
    AnimationClip? MainClip(Animator animator)
    {
        if (State!.Blend.Length == 0)
            return animator.Replace(State.Clip);
        var (low, high, share) = FindBlend(animator);
        return animator.Replace(State.Blend[share > 0.5f ? high : low].Clip);
    }

    float FindLength(Animator animator)
    {
        if (State!.Blend.Length == 0)
            return LengthOf(animator.Replace(State.Clip));
        var (low, high, share) = FindBlend(animator);
        return Maths.LerpFree(LengthOf(animator.Replace(State.Blend[low].Clip)), LengthOf(animator.Replace(State.Blend[high].Clip)), share);
    }

    static float LengthOf(AnimationClip? clip) => clip == null || clip.Length <= 0 ? 1 : clip.Length;

    (int Low, int High, float Share) FindBlend(Animator animator)
    {
        var (points, value) = (State!.Blend, animator.GetFloat(State.BlendBy));
        var high = 0;
        while (high < points.Length - 1 && points[high].At < value)
            high++;
        var low = Math.Max(high - 1, 0);
        return (low, high, low == high ? 0 : Maths.InverseLerp(points[low].At, points[high].At, value));
    }
}
