namespace Zelk.Engine;

/// <summary>Work spread over frames: an iterator that yields what it waits for.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double deadline;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, this.steps) = (owner, steps);

    public bool Ended { get; private set; }

    internal Component Owner { get; }

    internal bool WantsFrameEnd => wait.WantsFrameEnd;

    public void Stop()
    {
        if (Ended)
            return;
        Ended = true;
        steps.Dispose();
    }

    internal void GoOn(Clock clock)
    {
        if (!Ended && wait.IsOver(clock, deadline))
            RunPart(clock);
    }

    internal void RunPart(Clock clock)
    {
        try
        {
            if (!steps.MoveNext())
            {
                Stop();
                return;
            }
            wait = steps.Current;
            deadline = wait.Deadline(clock);
        }
        catch (Exception e)
        {
            Ended = true;
            Log.Exception(e, Owner);
        }
    }
}
