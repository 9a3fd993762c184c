namespace Zelk.Engine;

/// <summary>What runs each frame, by phase; within a phase in the order of registration.</summary>
public sealed class FrameOrder
{
    readonly List<Action>[] work = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    /// <summary>Off leaves out the drawing, for frames that nobody sees.</summary>
    public bool Draws { get; set; } = true;

    public void Add(FramePhase phase, Action action) => work[(int)phase].Add(action);

    public void Run()
    {
        for (var phase = 0; phase < work.Length; phase++)
            if (Draws || phase != (int)FramePhase.Draw)
                RunPhase(work[phase]);
    }

    static void RunPhase(List<Action> phase)
    {
        // Work may register more work of its own phase.
        for (var i = 0; i < phase.Count; i++)
            RunSafely(phase[i]);
    }

    static void RunSafely(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
