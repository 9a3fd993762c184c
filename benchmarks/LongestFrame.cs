using System.Diagnostics;
using Zelk.Battles;
using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>
/// A battle must not stutter. The same one is fought several times, and each of its frames counts as it went best: what
/// else the machine does falls on others each time.
/// </summary>
sealed class LongestFrame : Benchmark
{
    const int Side = 8;
    const int Rounds = 3;

    public override string Says => "the longest frame of a battle of 8 against 8, without a window, to a sixtieth of a second";

    public override double Limit => 1;

    public override double Run()
    {
        // The first one compiles what battles need.
        _ = Fight(1);
        var best = Fight(2);
        for (var i = 1; i < Rounds; i++)
            best = [.. best.Zip(Fight(2), Math.Min)];
        return best.Max() / Clock.FixedStep;
    }

    static List<double> Fight(int seed)
    {
        using var fight = new Fight(seed, 0, Side, Side);
        var (frames, start) = (new List<double>(), 0L);
        App.Current.Frame.Add(FramePhase.Input, () => start = Stopwatch.GetTimestamp());
        App.Current.Frame.Add(FramePhase.FrameEnd, () => frames.Add(Stopwatch.GetElapsedTime(start).TotalSeconds));
        fight.Run();
        return frames;
    }
}
