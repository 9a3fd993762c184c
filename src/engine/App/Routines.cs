namespace Zelk.Engine;

/// <summary>Advances all running routines.</summary>
public sealed class Routines
{
    readonly List<Routine> running = [];

    internal Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        // Known from its first part on, which may switch its own object off.
        running.Add(routine);
        routine.RunPart(App.Current.Clock);
        return routine;
    }

    internal void StopAll(Component owner)
    {
        // Those that ended stay in the list until the frame tidies it, since a routine may stop others and start new ones.
        for (var i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner, owner))
                running[i].Stop();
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
