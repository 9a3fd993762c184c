/*
 * Checks when the change between day and night is announced and which weather a level may get.
 * Both tests set the world clock directly and then let Weather react, the first through frames and
 * the second through UpdateTime.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class WeatherTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Weather weather = Game.World.Weather;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Night_falls_once_and_indoors_it_is_never_day()
    {
        var changes = new List<bool>();
        Game.World.gameEvents.onChangeDaytime += () => changes.Add(weather.IsDay);
        // Starts 20 ms before 21:00, so the first frames still announce day and a later one night.
        // Noon adds the third change, and switching the sun off at noon the fourth.
        Game.World.worldTime.SetStartWorldTime((21 * WorldTime.HourInMs) - 20);
        world.Test.App.RunFrames(10);
        Assert.Equal([true, false], changes);
        Game.World.worldTime.SetStartWorldTime(12 * WorldTime.HourInMs);
        world.Test.App.RunFrames(2);
        weather.SunEnabled(false);
        world.Test.App.RunFrames(2);
        Assert.Equal([true, false, true, false], changes);
    }

    [Theory]
    [InlineData(WeatherMode.Clear, 3, false, false)]
    [InlineData(WeatherMode.RainCloudly, 0, true, false)]
    [InlineData(WeatherMode.Auto, 0, false, false)]
    [InlineData(WeatherMode.Auto, 1, true, false)]
    [InlineData(WeatherMode.Auto, 2, false, true)]
    [InlineData(WeatherMode.Auto, 3, true, true)]
    public void The_sky_has_what_the_level_allows_and_keeps_it_for_hours(WeatherMode mode, int mask, bool rain, bool fog)
    {
        // An explicit mode overrules the mask: Clear with mask 3 stays dry. With Auto, bit 1
        // allows rain and bit 2 fog.
        weather.Invalidate(null, mode, (WeatherModeMask)mask, false, default);
        var (rained, foggy) = (false, false);
        // 200 blocks give the allowed kinds enough chances to turn up at least once.
        for (var block = 0; block < 200; block++)
        {
            // Choosing the weather must not advance the shared random sequence, so its state is
            // compared as well.
            var state = Rand.State;
            Game.World.worldTime.SetStartWorldTime(block * 4 * WorldTime.HourInMs);
            weather.UpdateTime(true);
            var now = (weather.HasRain, weather.HasFog);
            // Three hours on is still inside the same block of four, so rain and fog must not
            // change.
            Game.World.worldTime.ScrollTime(3 * WorldTime.HourInMs);
            weather.UpdateTime(true);
            Assert.Equal((now, state), ((weather.HasRain, weather.HasFog), Rand.State));
            (rained, foggy) = (rained | weather.HasRain, foggy | weather.HasFog);
        }
        Assert.Equal((rain, fog), (rained, foggy));
    }
}
