/*
 * Tests that players can move and scale parts of the interface and still reach them. Positions are
 * stored as preferences per instrument, so a test sets those first, then the level name, and only
 * then calls LoadHUD. Editing runs from StartEdit to Exit, with drags played through the input
 * script in between. AssertInReach and Middle read the corners of what is on the screen to judge
 * the result.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>Players arrange the instruments of play, and find them again.</summary>
public sealed class ArrangeTests : IDisposable
{
    readonly StockWorld world = new();
    /// <summary>
    /// A buffer shared by AssertInReach and Middle; each call overwrites it, so nothing may be kept
    /// in it from one call to the next.
    /// </summary>
    readonly Vector3[] corners = new Vector3[4];

    static PlayerHUD Hud => Game.World.HUD;

    static InputScript Play => App.Current.Get<InputSource>().Play();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(1, "Pages/Buttons")]
    [InlineData(2, "Pages")]
    public void No_button_leaves_the_screen_whatever_was_stored_or_is_dragged_now(int style, string row)
    {
        Preferences.Set("UI_Style", style);
        foreach (var instrument in new[] { "hud_pages", "hud_phone_buttons", "hud_board", "hud_log", "hud_loot" })
        {
            // A shift of 2000 both ways, together with the larger scale, would carry the
            // instruments off the screen if it were applied unchecked.
            Preferences.Set(instrument + "_shift_x", 2000f);
            Preferences.Set(instrument + "_shift_y", 2000f);
            Preferences.Set(instrument + "_scale", 1.6f);
        }
        Game.World.mLevelName = "Stock";
        Game.World.LoadHUD();
        world.Run(1);
        AssertInReach();

        Hud.UIConfigController!.StartEdit();
        // Starts from the default places, so the drag below and not the stored shift is what is
        // tested.
        Hud.UIConfigController.ResetItems();
        var buttons = Hud.SceneObject.Find("Game/Instruments/" + row)!;
        Play.Drag(Middle(buttons), Middle(buttons) + new Vector2(-200, 900)).Run();
        // The mark shows that the drag really took hold of the row; without it the last check
        // could pass with nothing moved.
        Assert.True(buttons.Find("Mark")!.Active);
        Hud.UIConfigController.Exit();
        world.Run(0.2);
        AssertInReach();
    }

    [Fact]
    public void On_a_phone_an_empty_spot_belongs_to_no_instrument()
    {
        Preferences.Set("UI_Style", 1);
        Game.World.mLevelName = "Stock";
        Game.World.LoadHUD();
        world.Run(1);
        Hud.UIConfigController!.StartEdit();
        Play.Drag(new Vector2(900, 300), new Vector2(900, 420)).Run();
        // No key was written, so the drag across the empty spot moved neither of the two rows.
        Assert.False(Preferences.Has("hud_pages_shift_y") || Preferences.Has("hud_phone_buttons_shift_y"));
    }

    [Fact]
    public void On_a_phone_the_button_that_explains_stays_in_its_gap()
    {
        Preferences.Set("UI_Style", 1);
        Game.World.mLevelName = "Stock";
        Game.World.LoadHUD();
        world.Run(1);
        var row = Hud.SceneObject.Find("Game/Instruments/Pages/Buttons")!;
        var (ask, pause) = (Hud.SceneObject.Find("Game/Instruments/AskInPlay")!, row.Find("Pause")!);
        // Kept as a vector, so that a change of direction is noticed as well as one of distance.
        var gap = Middle(pause) - Middle(ask);
        Hud.UIConfigController!.StartEdit();
        Play.Drag(Middle(row), Middle(row) + new Vector2(-100, -60)).Run();
        // Proves that the row has moved before the gap is compared, since an unmoved row would
        // keep it anyway.
        Assert.True(Preferences.GetFloat("hud_phone_buttons_shift_x") < -10);
        Assert.True(Vector2.Distance(gap, Middle(pause) - Middle(ask)) < 1);

        Hud.UIConfigController.ResetItems();
        Assert.True(Vector2.Distance(gap, Middle(pause) - Middle(ask)) < 1);
    }

    void AssertInReach()
    {
        var buttons = Hud.SceneObject.Find("Game/Instruments")!.GetAllInChildren<Selectable>();
        // Assert.All passes on an empty list, so one known button must be found first.
        Assert.Contains(buttons, x => x.Name == "Pause");
        Assert.All(buttons, button =>
        {
            RectNode.Of(button.SceneObject)!.GetCorners(corners);
            // Corners 0 and 2 lie opposite each other, lowest and highest, so they are enough for
            // an upright rectangle. One unit of slack allows for rounding.
            Assert.True(corners[0].X > -1 && corners[0].Y > -1 && corners[2].X < Screen.Width + 1 && corners[2].Y < Screen.Height + 1, $"{button.Name} lies at {corners[0]}");
        });
    }

    Vector2 Middle(SceneObject shown)
    {
        RectNode.Of(shown)!.GetCorners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        return new Vector2(middle.X, middle.Y);
    }
}
