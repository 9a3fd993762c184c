using System.Diagnostics;
using Zelk.Battles;

namespace Zelk.Benchmarks;

/// <summary>Turns of others are time that the player waits, and a battle of 40 has 39 of them.</summary>
sealed class LargeBattle : Benchmark
{
    const int Side = 20;
    const int TimesPlay = 100;

    public override string Says => "seconds of work for 100 seconds of a battle of 20 against 20, without a window";

    public override double Limit => 1;

    public override double Run()
    {
        // The first one compiles what battles need.
        _ = Work(1);
        return Math.Min(Work(2), Work(3));
    }

    static double Work(int seed)
    {
        using var fight = new Fight(seed, 0, Side, Side);
        var start = Process.GetCurrentProcess().TotalProcessorTime;
        fight.Run();
        if (fight.Faults.Count > 0)
            throw new InvalidOperationException(fight.Faults[0]);
        return (Process.GetCurrentProcess().TotalProcessorTime - start).TotalSeconds * TimesPlay / fight.Seconds;
    }
}
