/*
 * Builds a crowd in a test world and counts the bytes that one pass of UpdateModifiers over it
 * allocates. Measure.Bytes makes five passes first, so buffers that grow once and are kept don't
 * count.
 */
using Zelk.Engine;
using Zelk.Tests;

namespace Zelk.Benchmarks;

/// <summary>Every step of the world clock collects anew what changes each character.</summary>
sealed class RefillModifiers : Benchmark
{
    public override string Says => "bytes that a refill of all modifiers of 100 characters allocates";

    public override double Limit => 0;

    public override double Run()
    {
        DataTypes.Add(typeof(Localization).Assembly);
        using var world = new TestWorld();
        var crowd = Crowd.Build(world);
        return Measure.Bytes(() =>
        {
            foreach (var character in crowd)
                character.UpdateModifiers();
        });
    }
}
