/*
 * Presses keys through the simulated input source and checks which windows the HUD has open
 * afterwards. One test goes through pairs of window keys pressed together, the other unplugs a
 * gamepad while a window is open. Both enter a first level and wait until the world takes input,
 * because Press relies on that.
 */
using Xunit;
using Zelk.Engine;
using Zelk.UI.Utils;

namespace Zelk.Content.Tests;

public sealed class WindowKeyTests : WholeGame
{
    [Fact]
    public void Two_keys_at_once_open_one_window_and_Esc_leads_back_into_play()
    {
        FirstLevel.Enter(false);
        Arrive("TrainingCamp");
        Assert.True(app.RunUntil(() => World.WaitInput(false), 20));
        KeyCode[] keys = [KeyCode.J, KeyCode.M, KeyCode.T, KeyCode.C, KeyCode.I];
        foreach (var one in keys)
            foreach (var other in keys.Where(x => x > one))
            {
                Press(one, other);
                Assert.True(Hud.m_Canvas.Enabled, $"{one} and {other} open nothing");
                Press(KeyCode.Escape);
                // The stack is checked as well as the canvas, since a second window beneath the
                // first would remain there after one Escape.
                Assert.True(!Hud.m_Canvas.Enabled && Hud.GetCanvasesStackedSwitcher.GetStackInfo().Trim() == nameof(CanvasesSwitcher.CanvasKind.Game), $"{one} and {other} leave something open");
            }
    }

    [Fact]
    public void Whose_gamepad_is_unplugged_leaves_windows_by_the_keyboard()
    {
        FirstLevel.Enter(true);
        Arrive("Beginning");
        Assert.True(app.RunUntil(() => World.WaitInput(false), 20));
        World.SetInputType(InputType.Xbox);
        // The input type has to go back to the keyboard even if an assertion fails in between.
        try
        {
            Press(KeyCode.M);
            Press(KeyCode.Escape);
            Assert.True(Hud.m_Canvas.Enabled, "the gamepad closes it while there is one");
            app.Get<InputSource>().Play().Unplug().Run();
            Press(KeyCode.Escape);
            Assert.False(Hud.m_Canvas.Enabled);
        }
        finally
        {
            World.SetInputType(InputType.KeyMouse);
        }
    }

    /// <summary>
    /// The keys go down together, are held for one step and then released. The wait of 30 gives
    /// windows time to open or close, and a lesson that came up is hidden so that it cannot stop
    /// the next press.
    /// </summary>
    void Press(params KeyCode[] keys)
    {
        var script = app.Get<InputSource>().Play().Press(keys).Wait(1);
        foreach (var key in keys)
            script.Release(key);
        script.Wait(30).Run();
        SkipLesson();
    }
}
