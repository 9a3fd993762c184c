/*
 * Samples the player's speed on the way to a goal to check that it brakes smoothly and can pick up
 * speed again. SpeedsBefore advances the world in steps of 0.016 s and notes MoveSpeed after each,
 * until the player has passed the given x.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Tests;

public sealed class StoppingTests : IDisposable
{
    readonly StockWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Whoever_runs_slows_down_before_standing_still_and_runs_on_when_asked_meanwhile()
    {
        var runner = world.Player;
        runner.MoveTo(new Vector3(25, 0, 5), 0, true);
        var speeds = SpeedsBefore(24.9f);
        Assert.InRange(speeds[^1], 1, speeds.Max() / 2);
        // No step is much slower than the one before.
        Assert.DoesNotContain(speeds.Zip(speeds.Skip(1)), x => x.Second < x.First - 2);
        world.Run(1);
        runner.MoveTo(new Vector3(35, 0, 5), 0, true);
        SpeedsBefore(34);
        // At x = 34 the goal at 35 is close enough for braking, so this order arrives meanwhile;
        // 0.8 s later the speed must be above 8.
        runner.MoveTo(new Vector3(35, 0, 25), 0, true);
        world.Run(0.8);
        Assert.True(runner.MoveSpeed > 8);
    }

    List<float> SpeedsBefore(float x)
    {
        var speeds = new List<float>();
        // The limit of 600 steps, 9.6 s, ends the loop if the player never gets there.
        for (var i = 0; i < 600 && world.Player.Position.X < x; i++)
        {
            world.Run(0.016);
            speeds.Add(world.Player.MoveSpeed);
        }
        return speeds;
    }
}
