using System.Diagnostics;

namespace Zelk.Benchmarks;

/// <summary>
/// Compares two ways of doing the same in one run. Machines differ and are noisy, so only the ratio counts;
/// both take turns, and the best of many short rounds speaks for each.
/// </summary>
static class Measure
{
    const int Rounds = 30;

    public static double Ratio(Action ours, Action theirs)
    {
        ours();
        theirs();
        var (best, other) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Rounds; i++)
        {
            best = Math.Min(best, Seconds(ours));
            other = Math.Min(other, Seconds(theirs));
        }
        return best / other;
    }

    /// <summary>Bytes that one more call allocates once everything is warm.</summary>
    public static long Bytes(Action action)
    {
        for (var i = 0; i < 5; i++)
            action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    static double Seconds(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
