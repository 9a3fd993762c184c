namespace Zelk.Benchmarks;

/// <summary>One measured figure with the most it may be. A new one is found by itself.</summary>
abstract class Benchmark
{
    /// <summary>What is compared with what.</summary>
    public abstract string Says { get; }

    public abstract double Limit { get; }

    public abstract double Run();
}
