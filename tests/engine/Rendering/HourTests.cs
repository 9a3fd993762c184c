/*
 * Checks that HourLooks blends between neighbouring hours, also across midnight.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class HourTests
{
    [Fact]
    public void The_last_look_of_a_day_runs_into_the_first()
    {
        using var test = new TestApp();
        var looks = new HourLooks
        {
            Looks = { ["Clear"] = new HourLook { FogStart = 10 }, ["Thick"] = new HourLook { FogStart = 30 } },
            Hours = [new(4, "Clear"), new(8, "Clear"), new(20, "Thick")],
        };
        // From 20 to 4 o'clock is 8 hours, so 21.6 is 1.6 / 8 = 0.2 of the way: 30 - 0.2 * 20 =
        // 26.
        Assert.Equal([26, 20, 10, 10, 20, 30], new[] { 21.6f, 0, 4, 6, 14, 20 }.Select(x =>
        {
            looks.Apply(Surroundings.Current, x);
            return MathF.Round(Surroundings.Current.FogStart, 3);
        }));
    }
}
