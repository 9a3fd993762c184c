using System.Diagnostics;

namespace Zelk.Benchmarks;

/// <summary>
/// Compares two ways of doing the same in one run. Machines differ and are noisy, so only the ratio counts;
/// both take turns, and the best of many short rounds speaks for each.
/// </summary>
static class Measure
{
    const int Rounds = 30;

    /// <summary>Short work gets more rounds, until one of them was left in peace.</summary>
    const double Seconds = 4;

    public static double Ratio(Action ours, Action theirs)
    {
        ours();
        theirs();
        var (best, other) = (double.MaxValue, double.MaxValue);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Rounds || Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds; i++)
        {
            best = Math.Min(best, Time(ours));
            other = Math.Min(other, Time(theirs));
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

    static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
