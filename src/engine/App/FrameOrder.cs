namespace Zelk.Engine;

/// <summary>What runs each frame, by phase; within a phase in the order of registration.</summary>
public sealed class FrameOrder
{
    readonly List<Action>[] work = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    public void Add(FramePhase phase, Action action) => work[(int)phase].Add(action);

    public void Run()
    {
        foreach (var phase in work)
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
