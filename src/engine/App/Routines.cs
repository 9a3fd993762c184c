namespace Zelk.Engine;

/// <summary>Advances all running routines.</summary>
public sealed class Routines
{
    readonly List<Routine> running = [];

    internal Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        routine.RunPart(App.Current.Clock);
        if (!routine.Ended)
            running.Add(routine);
        return routine;
    }

    internal void StopAll(Component owner)
    {
        // Those that ended stay in the list until the frame tidies it, since a routine may stop others.
        foreach (var routine in running)
            if (ReferenceEquals(routine.Owner, owner))
                routine.Stop();
    }

    internal void RunFrame() => Run(frameEnd: false);

    internal void RunFrameEnd() => Run(frameEnd: true);

    void Run(bool frameEnd)
    {
        var clock = App.Current.Clock;
        // Routines started meanwhile have run their first part and wait for the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].WantsFrameEnd == frameEnd)
                running[i].GoOn(clock);
        running.RemoveAll(static x => x.Ended);
    }
}
