using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

sealed class QuietFrame : Benchmark
{
    public override string Says => "bytes that a frame with 2,000 objects, 100 animated figures and 50 volumes allocates";

    public override double Limit => 0;

    public override double Run()
    {
        using var test = new TestApp();
        BusyLevel.Build(test);
        test.App.RunFrames(200);
        return Measure.Bytes(() => test.App.RunFrames(100));
    }
}
