/*
 * Checks that Screen saves what is chosen, restores it and reports the dots per inch of the host.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class ScreenTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void What_was_chosen_comes_back_at_the_next_start()
    {
        var level = RenderQuality.Level = 3;
        // The level is 3 already, so this is no choice and nothing is saved.
        Screen.Quality = 3;
        Assert.False(Preferences.Has(Screen.QualityKey), "nobody chose yet");
        Screen.Mode = ScreenMode.FullScreenWindow;
        Screen.Resolution = new Resolution(1600, 900);
        Screen.Quality = 1;
        Assert.Equal(new Vector4(0, 0, 1600, 900), Screen.SafeArea);

        (test.Host.ScreenMode, RenderQuality.Level) = (ScreenMode.Windowed, 5);
        // The host and the quality level are changed past Screen, so the saved choices stay and
        // Restore has something to bring back, as after a new start.
        test.Host.Resize(1280, 720);
        Screen.Restore();

        Assert.Equal((ScreenMode.FullScreenWindow, 1600, 900, 1), (Screen.Mode, Screen.Width, Screen.Height, Screen.Quality));
        RenderQuality.Level = level;
    }

    [Fact]
    public void Unknown_dots_per_inch_read_as_0_and_tests_can_set_them()
    {
        Assert.Equal(0, Screen.DotsPerInch);
        test.Host.DotsPerInch = 320;
        Assert.Equal(320, Screen.DotsPerInch);
    }
}
