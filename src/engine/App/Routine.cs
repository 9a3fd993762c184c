namespace Zelk.Engine;

/// <summary>Work spread over frames: an iterator that yields what it waits for.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double deadline;
    int since;
    bool running;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, this.steps) = (owner, steps);

    public bool Ended { get; private set; }

    internal Component Owner { get; }

    internal bool WantsFrameEnd => wait.WantsFrameEnd;

    public void Stop()
    {
        if (Ended)
            return;
        Ended = true;
        // A routine that stops itself is tidied up when its present part is over.
        if (!running)
            Leave();
    }

    internal void GoOn(Clock clock)
    {
        // Only the frame's end may come in the frame in which the wait began.
        if (!Ended && (WantsFrameEnd || clock.Frame != since) && IsOver(clock))
            RunPart(clock);
    }

    internal void RunPart(Clock clock)
    {
        running = true;
        try
        {
            if (!steps.MoveNext())
                Ended = true;
            wait = steps.Current;
            (deadline, since) = (wait.Deadline(clock), clock.Frame);
        }
        catch (Exception e)
        {
            Fail(e);
        }
        running = false;
        if (Ended)
            Leave();
    }

    bool IsOver(Clock clock)
    {
        try
        {
            return wait.IsOver(clock, deadline);
        }
        catch (Exception e)
        {
            Fail(e);
            return false;
        }
    }

    /// <summary>Runs what the iterator still has to put in order.</summary>
    void Leave()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception e)
        {
            Log.Exception(e, Owner);
        }
    }

    void Fail(Exception e)
    {
        Ended = true;
        Log.Exception(e, Owner);
    }
}
