namespace Zelk.Engine;

/// <summary>One layer of an animator: the state it is in and, during a change, the one it goes to.</summary>
sealed class LayerPlayer(AnimatorLayer layer, int index, StateBehaviour[][] behaviours, Dictionary<string, StateBehaviour[]> machines)
{
    readonly StatePlayer current = new();
    readonly StatePlayer next = new();
    BonePose[] frozen = [];
    bool fromFrozen;
    float faded;
    float fadeLength;

    public AnimatorLayer Layer => layer;

    public bool InTransition => next.State is not null;

    public StatePlayer Current => current;

    public StatePlayer Next => next;

    /// <summary>Goes to a state, at once or over some seconds.</summary>
    public void Go(Animator animator, int state, float normalizedTime, float fade)
    {
        if (current.State is null || fade <= 0)
        {
            var (old, followed) = (current.Index, next.Index);
            next.Stop();
            fromFrozen = false;
            Leave(animator, followed);
            Leave(animator, old);
            current.Start(layer, state, normalizedTime);
            Enter(animator, state, old);
            return;
        }
        var before = current.Index;
        if (InTransition)
        {
            // A change cut short goes on from the pose it had reached.
            Freeze(animator);
            Leave(animator, current.Index);
            before = next.Index;
            current.TakeFrom(next);
        }
        next.Start(layer, state, normalizedTime);
        (faded, fadeLength) = (0, fade);
        Enter(animator, state, before);
    }

    public void Step(Animator animator, float seconds)
    {
        if (current.State is null)
            return;
        current.Advance(animator, seconds);
        if (InTransition)
        {
            next.Advance(animator, seconds);
            faded += seconds;
        }
        FindWay(animator);
        current.CallEvents(animator);
        if (InTransition)
            next.CallEvents(animator);
        Update(animator, current.Index);
        if (InTransition)
            Update(animator, next.Index);
        if (InTransition && faded >= fadeLength)
            Arrive(animator);
    }

    public void Sample(Animator animator, Span<BonePose> pose, Span<BonePose> spare, Span<BonePose> second)
    {
        if (current.State is null)
            return;
        if (!InTransition)
        {
            current.Sample(animator, pose, spare);
            return;
        }
        if (fromFrozen)
            frozen.CopyTo(second);
        else
        {
            animator.Rig.Rest.CopyTo(second);
            current.Sample(animator, second, spare);
        }
        next.Sample(animator, pose, spare);
        var share = Maths.Clamp01(faded / fadeLength);
        BonePose.Blend(second, pose, share * share * (3 - (2 * share)));
    }

    void FindWay(Animator animator)
    {
        var here = InTransition ? next : current;
        foreach (var way in layer.Always)
            if (way.Target >= 0 && (way.ToSelf || way.Target != here.Index) && way.IsOpen(animator.Values, here.Time))
            {
                Take(animator, way);
                return;
            }
        if (InTransition)
            return;
        foreach (var way in current.State!.Transitions)
            if (way.Target >= 0 && way.IsOpen(animator.Values, current.Time))
            {
                Take(animator, way);
                return;
            }
    }

    void Take(Animator animator, AnimatorTransition way)
    {
        way.UseTriggers(animator.Controller!, animator.Values);
        Go(animator, way.Target, 0, MathF.Max(way.Fade, 0.0001f));
    }

    void Arrive(Animator animator)
    {
        var old = current.Index;
        current.TakeFrom(next);
        next.Stop();
        fromFrozen = false;
        Leave(animator, old);
    }

    void Freeze(Animator animator)
    {
        var bones = animator.Rig.Rest.Length;
        if (frozen.Length != bones)
            frozen = new BonePose[bones];
        animator.LastPose.CopyTo(frozen, 0);
        fromFrozen = true;
    }

    void Enter(Animator animator, int state, int before)
    {
        var machine = layer.States[state].Machine;
        if (machine.Length > 0 && (before < 0 || layer.States[before].Machine != machine) && machines.TryGetValue(machine, out var told))
            foreach (var behaviour in told)
                behaviour.OnEnterMachine(animator, index);
        foreach (var behaviour in behaviours[state])
            behaviour.OnEnter(animator, index);
    }

    void Update(Animator animator, int state)
    {
        if (state < 0)
            return;
        foreach (var behaviour in behaviours[state])
            behaviour.OnUpdate(animator, index);
    }

    void Leave(Animator animator, int state)
    {
        if (state < 0)
            return;
        foreach (var behaviour in behaviours[state])
            behaviour.OnExit(animator, index);
    }
}
