/*
 * Tests three pieces of interface arithmetic that need little or no scene: cutting a line with a
 * rectangle, choosing the scale step for a screen width, and snapping a joystick to its
 * directions. They share a TestApp, which supplies the host, the preferences and the scene.
 */
using System.Numerics;
using Raycast2DUtils;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class GeometryTests : IDisposable
{
    /// <summary>
    /// Stands for both ends of a line that never meets the rectangle.
    /// </summary>
    const float Missed = float.PositiveInfinity;

    readonly TestApp test = new();

    public void Dispose()
    {
        // The multiplier is static and would outlive the test, so it is set back to -1 before the
        // app goes.
        UIScaleMultiplier.SetScaleMultiplier(-1);
        test.Dispose();
    }

    /// <summary>The rectangle reaches from 0, 0 to 4, 2.</summary>
    [Theory]
    [InlineData(1, 1, 3, 1, 0, 1)]
    [InlineData(-2, 3, 6, 5, Missed, Missed)]
    [InlineData(-2, 2.5, 6, 2.5, Missed, Missed)]
    [InlineData(-2, 1, 6, 1, 0.25, 0.75)]
    [InlineData(-2, 2.2, 2, 1, 0.5, 1)]
    [InlineData(2, 4, 2, -4, 0.25, 0.5)]
    public void A_line_enters_and_leaves_a_rectangle(float x1, float y1, float x2, float y2, float enter, float leave)
    {
        var found = default(Raycast2DLineRect.LineRectResult);
        // Results are fractions of the line. From x -2 to 6 it is 8 long and meets x 0 after 2 and
        // x 4 after 6, giving 0.25 and 0.75. A line that starts or ends inside gives 0 or 1 there.
        Raycast2DLineRect.RaycastLineRect(new(x1, y1), new(x2, y2), new Vector4(0, 0, 4, 2), ref found);
        Assert.Equal((enter, leave), (found.t_entry, found.t_exit));
        Assert.Equal(enter < Missed, found.HaveHit);
    }

    [Theory]
    [InlineData(1920, null, 0)]
    [InlineData(2560, null, 4)]
    [InlineData(999, 6, -1)]
    [InlineData(1000, 6, 6)]
    public void The_interface_begins_in_the_size_that_the_screen_asks_for(int width, int? stored, int step)
    {
        // Has to be -1 before the question, or a value set earlier would be returned.
        UIScaleMultiplier.SetScaleMultiplier(-1);
        App.Current.Host.SetScreenSize(width, 720);
        if (stored is { } chosen)
            Preferences.Set(UIScaleMultiplier.Key, chosen);
        // A stored step counts from a width of 1000; at 999 the stored 6 is passed over and -1
        // comes back.
        Assert.Equal(step, UIScaleMultiplier.GetScaleMultiplier());
    }

    [Theory]
    [InlineData(AxisOptions.Both, 0.1f, 0, 0, 0)]
    [InlineData(AxisOptions.Both, 3, 0, 1, 0)]
    [InlineData(AxisOptions.Both, 0.5f, 0.5f, 1, 1)]
    [InlineData(AxisOptions.Both, 0.1f, 0.6f, 0, 1)]
    [InlineData(AxisOptions.BothFixed, 0.4f, 0.6f, 0, 1)]
    [InlineData(AxisOptions.Horizontal, 0.4f, 0.9f, 1, 0)]
    public void A_stick_snaps_to_its_ways(AxisOptions ways, float x, float y, float left, float up)
    {
        new SceneObject("Game").Add<Game>();
        var stick = new SceneObject("Stick").Add<FixedJoystick>();
        (stick.AxisOptions, stick.DeadZone, stick.SnapX, stick.SnapY) = (ways, 0.2f, true, true);
        // With a dead zone of 0.2, a tilt of 0.1 and 0.6 keeps only the second axis. BothFixed
        // keeps the stronger axis alone, so 0.4 and 0.6 give 0 and 1.
        stick.Tilt(new(x, y));
        Assert.Equal(new Vector2(left, up), stick.Direction);
        Assert.Equal(left != 0 || up != 0, stick.IsActive);
    }
}
