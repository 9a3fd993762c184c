using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>Rules of the game count frames, and above 1,000 in a second its clock would stand still.</summary>
sealed class LimitFrames : Benchmark
{
    const double Seconds = 2;

    public override string Says => "frames a second in a window with nothing to do";

    public override double Limit => 61;

    public override double Run()
    {
        var host = new WindowHost("Benchmark", 320, 180);
        using var app = new App(host, AppContext.BaseDirectory);
        host.Run(app, Seconds);
        return app.Clock.Frame / Seconds;
    }
}
