namespace Zelk.Engine;

/// <summary>One layer of an animator: the state it is in and, during a change, the one it goes to.</summary>
sealed class LayerPlayer
{
    /// <summary>Changes of state in one frame; more happen only in controllers that run in circles.</summary>
    const int MostChanges = 16;

    readonly int index;
    readonly StatePlayer current = new();
    readonly StatePlayer next = new();
    readonly StateBehaviour[][] behaviours;
    readonly Dictionary<AnimatorMachine, StateBehaviour[]> machines;
    BonePose[] before = [];
    bool fromFrozen;
    double faded;
    double fadeLength;

    public LayerPlayer(AnimatorLayer layer, int index)
    {
        (Layer, this.index) = (layer, index);
        behaviours = [.. layer.States.Select(x => Own(x.Behaviours))];
        machines = layer.Machines.ToDictionary(x => x, x => Own(x.Behaviours));
    }

    public AnimatorLayer Layer { get; }

    public bool InTransition => next.State is not null;

    public StatePlayer Current => current;

    public StatePlayer Next => next;

    /// <summary>Moves nothing, so that what lies below shows.</summary>
    public bool IsEmpty => !InTransition && (current.State is null || current.State.IsEmpty);

    /// <summary>Goes to a state, at once or over some seconds.</summary>
    public void Go(Animator animator, int state, float normalizedTime, float fade)
    {
        if (current.State is null || fade <= 0)
        {
            Leave(animator, current);
            Leave(animator, next);
            var old = InTransition ? next.State : current.State;
            next.Stop();
            fromFrozen = false;
            current.Start(animator, Layer, state, normalizedTime);
            Enter(animator, current, old);
            return;
        }
        if (InTransition)
        {
            // A change cut short goes on from the pose it had reached.
            Freeze(animator);
            Leave(animator, current);
            current.TakeFrom(next);
        }
        next.Start(animator, Layer, state, normalizedTime);
        (faded, fadeLength) = (0, fade);
        Enter(animator, next, current.State);
    }

    /// <summary>
    /// A frame is cut where states change, so that fast figures pass the same events as slow ones, and none twice.
    /// </summary>
    public void Step(Animator animator, double seconds)
    {
        var changes = 0;
        while (current.State is not null && changes < MostChanges)
        {
            if (FindWay(animator) is { } way)
            {
                way.UseTriggers(animator.Controller!, animator.Values);
                Go(animator, way.Target, 0, way.Fade);
                changes++;
            }
            // Two clips that play together take turns, so that their events come in the order of time.
            var part = Math.Min(seconds, InTransition ? Math.Min(fadeLength - faded, Clock.FixedStep) : NextWay(animator));
            current.Advance(animator, part);
            next.Advance(animator, part);
            faded += part;
            seconds -= part;
            if (InTransition && faded >= fadeLength)
                Arrive(animator);
            if (seconds <= 0)
                break;
        }
        Tell(animator, AnimatorCall.Update, current);
        Tell(animator, AnimatorCall.Update, next);
    }

    /// <summary>Writes the layer's pose over that of the layers below.</summary>
    public void Sample(Animator animator, ReadOnlySpan<BonePose> below, Span<BonePose> pose)
    {
        below.CopyTo(pose);
        if (!InTransition)
        {
            current.Sample(animator, pose);
            return;
        }
        if (!fromFrozen)
        {
            if (before.Length != pose.Length)
                before = new BonePose[pose.Length];
            below.CopyTo(before);
            current.Sample(animator, before);
        }
        next.Sample(animator, pose);
        var share = Maths.Clamp01((float)(faded / fadeLength));
        BonePose.Blend(before, pose, share * share * (3 - (2 * share)));
    }

    static StateBehaviour[] Own(StateBehaviour[] written) => [.. written.Select(x => (StateBehaviour)x.Copy())];

    AnimatorTransition? FindWay(Animator animator)
    {
        var here = InTransition ? next : current;
        if (!here.State!.Final)
            foreach (var way in Layer.Always)
                if ((way.ToSelf || way.Target != here.Index) && way.IsOpen(animator.Values, here.Time))
                    return way;
        if (!InTransition)
            foreach (var way in current.State!.Ways)
                if (way.IsOpen(animator.Values, current.Time))
                    return way;
        return null;
    }

    /// <summary>Seconds until a way opens that waits for nothing but the clip.</summary>
    double NextWay(Animator animator)
    {
        var soonest = double.PositiveInfinity;
        foreach (var way in current.State!.Ways)
            if (way.After > current.Time && way.Target >= 0 && way.Allows(animator.Values))
                soonest = Math.Min(soonest, current.Until(animator, way.After) + 1e-7);
        return soonest;
    }

    void Arrive(Animator animator)
    {
        Leave(animator, current);
        current.TakeFrom(next);
        next.Stop();
        fromFrozen = false;
    }

    void Freeze(Animator animator)
    {
        var shown = animator.Pose.Shown;
        if (before.Length != shown.Length)
            before = new BonePose[shown.Length];
        shown.CopyTo(before);
        fromFrozen = true;
    }

    void Enter(Animator animator, StatePlayer player, AnimatorState? from)
    {
        var machine = Layer.MachineOf(player.State!);
        if (machine is not null && (from is null || from.Machine != machine.Name))
            animator.Calls.Add(AnimatorCall.EnterMachine, machines[machine], player.Info, index);
        Tell(animator, AnimatorCall.Enter, player);
    }

    void Leave(Animator animator, StatePlayer player) => Tell(animator, AnimatorCall.Exit, player);

    void Tell(Animator animator, AnimatorCall call, StatePlayer player)
    {
        if (player.State is not null && behaviours[player.Index].Length > 0)
            animator.Calls.Add(call, behaviours[player.Index], player.Info, index);
    }
}
