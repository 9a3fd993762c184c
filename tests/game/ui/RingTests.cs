/*
 * Checks when the ring of actions takes an entry and when it closes without one. The constructor
 * registers four entries, and Open shows the ring with a mask of them and lets the callback add
 * what was taken to the chosen list. Hide may take an entry, while Cancel must not. The tests
 * point at entries by code, pointer events or keys, and let frames pass to get beyond the delay
 * before the ring appears or the time a choice lasts.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.ContextMenuHUD;

namespace Zelk.Tests;

/// <summary>The ring of actions, with entries that nobody sees.</summary>
public sealed class RingTests : IDisposable
{
    readonly TestWorld world = new();
    readonly List<MenuType> chosen = [];
    readonly ContextMenuHUD menu;

    public RingTests()
    {
        menu = Game.World.HUD.ContextMenu;
        // The directions matter for the key tests: S reaches Steal below and D reaches Info on the
        // right.
        TestWorld.RingEntry(MenuType.Dialog, Vector2.UnitY);
        TestWorld.RingEntry(MenuType.Steal, -Vector2.UnitY);
        TestWorld.RingEntry(MenuType.Info, Vector2.UnitX);
        TestWorld.RingEntry(MenuType.Stub, -Vector2.UnitX);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Closed_before_it_shows_it_takes_the_obvious_entry_once()
    {
        Open(MenuType.Dialog);
        Assert.False(menu.IsActive);
        Open(MenuType.Dialog | MenuType.Info, delay: 0.3f);
        Game.World.HUD.JoystickCursor.SetActive(true);
        // No frame has run since Open, so the delay of 0.3 is still going and Hide falls back on
        // the default, Dialog. The second Hide must not report it again.
        menu.Hide();
        menu.Hide();
        Assert.Equal([MenuType.Dialog], chosen);
        // Nor does it hear the press that asks for the next ring.
        Assert.False(Game.World.HUD.JoystickCursor.Active || menu.SceneObject.Active);
        Open(MenuType.Dialog | MenuType.Info, delay: 0.3f);
        menu.Cancel();
        // 30 frames are half a second and outlast the delay of 0.3, so a cancelled ring that still
        // appeared would be noticed.
        App.Current.RunFrames(30);
        Assert.False(menu.IsShown);
        menu.Hide();
        Assert.Single(chosen);
    }

    [Theory]
    [InlineData(MenuType.Steal, 0, true)]
    [InlineData(MenuType.Steal, 130, false)]
    [InlineData(MenuType.Stub, 0, false)]
    [InlineData(MenuType.None, 0, false)]
    public void Once_shown_only_an_entry_pointed_at_a_moment_ago_counts(MenuType pointedAt, int frames, bool counts)
    {
        Open(MenuType.Dialog | MenuType.Steal | MenuType.Stub, delay: 0.3f);
        App.Current.RunFrames(30);
        Assert.True(menu.IsShown && Game.World.HUD.HasUIModal);
        // The ring is visible by now, so the default no longer counts. Steal is taken at once but
        // has lapsed after 130 frames, and Stub is not taken although the mask contains it.
        menu.SetSelected(pointedAt, true);
        App.Current.RunFrames(frames);
        menu.Hide();
        Assert.Equal(counts ? [pointedAt] : [], chosen);
        Assert.False(menu.IsShown || menu.IsActive);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Nothing_lapses_while_a_button_is_held_on_it(bool holds, bool counts)
    {
        var steal = menu.SceneObject.Find("Steal")!.Get<UMenuBtnHUD>()!;
        var input = App.Current.Get<InputSource>().Play().MoveTo(new Vector2(300), 1);
        input.Run();
        Open(MenuType.Dialog | MenuType.Steal);
        // The pointer moves 20 away from where the ring opened, so that it does not count as
        // resting.
        input.MoveTo(new Vector2(320), 1);
        if (holds)
            input.Press(KeyCode.MouseLeft).Wait(200);
        // The waits outlast the 3 and 150 frames below, so a held button is still down when
        // HasChoice is read.
        input.Wait(200);
        App.Current.RunFrames(3);
        steal.OnPointerEnter(new PointerEvent(0, 0));
        App.Current.RunFrames(150);
        Assert.Equal(counts, menu.HasChoice);
        // Leaving the entry drops the choice at once, even with the button held.
        steal.OnPointerLeave(new PointerEvent(0, 0));
        Assert.False(menu.HasChoice);
    }

    [Fact]
    public void Whoever_confirms_nothing_may_still_choose()
    {
        Open(MenuType.Dialog | MenuType.Steal);
        // Nothing is pointed at yet, so Return must neither take the default nor close the ring.
        Play(KeyCode.Return);
        Assert.True(menu.IsShown);
        Play(KeyCode.S, KeyCode.Return);
        Assert.Equal([MenuType.Steal], chosen);
    }

    [Fact]
    public void Keys_point_at_entries_and_take_them_also_twice_in_a_row()
    {
        for (var i = 0; i < 2; i++)
        {
            Open(MenuType.Dialog | MenuType.Steal | MenuType.Info);
            // The mask has no entry on the left, so the first key finds nothing there and must not
            // hinder the next one.
            Play(KeyCode.LeftArrow, KeyCode.S, KeyCode.Return);
        }
        Open(MenuType.Dialog | MenuType.Steal | MenuType.Info);
        // Info is pointed at, but Escape closes the ring without taking it, so the list keeps its
        // two entries.
        Play(KeyCode.D, KeyCode.Escape);
        Assert.Equal([MenuType.Steal, MenuType.Steal], chosen);
        Assert.False(menu.IsShown);
    }

    [Fact]
    public void An_entry_that_came_under_a_resting_pointer_is_not_meant_until_the_pointer_moves()
    {
        var steal = menu.SceneObject.Find("Steal")!.Get<UMenuBtnHUD>()!;
        var input = App.Current.Get<InputSource>();
        // The pointer moves by 0, 3 and 6 after the entry came under it. Only 6 is enough to mean
        // it, so the three rounds yield one Steal, and Hide adds nothing in the other two.
        for (var way = 0; way <= 6; way += 3)
        {
            input.Play().MoveTo(new Vector2(300), 1).Run();
            Open(MenuType.Dialog | MenuType.Steal, delay: 0.1f);
            App.Current.RunFrames(10);
            steal.OnPointerEnter(new PointerEvent(0, 0));
            input.Play().MoveTo(new Vector2(300 + way, 300), 1).Run();
            Assert.Equal(way >= 5, menu.HasChoice);
            menu.Hide();
        }
        Assert.Equal([MenuType.Steal], chosen);
    }

    [Fact]
    public void An_answer_may_open_the_next_ring()
    {
        // The callback opens a second ring while Hide of the first is still at work. Hide must not
        // close the new ring along with the old one.
        menu.Show(new Params { Mask = MenuType.Dialog | MenuType.Info, DefaultSelect = MenuType.Info }, _ => Open(MenuType.Dialog | MenuType.Steal), default, 1, false);
        menu.Hide();
        Assert.True(menu.IsShown && menu.IsActive);
    }

    /// <summary>
    /// Puts the taps into one script in the given order and plays it to the end before returning.
    /// </summary>
    static void Play(params KeyCode[] keys)
    {
        var script = App.Current.Get<InputSource>().Play();
        foreach (var key in keys)
            script.Tap(key);
        script.Run();
    }

    /// <summary>
    /// Dialog is the default in all rings opened here, which is why tests that expect an empty list
    /// also prove that the default was not taken.
    /// </summary>
    void Open(MenuType mask, float delay = 0) =>
        menu.Show(new Params { Mask = mask, DefaultSelect = MenuType.Dialog }, chosen.Add, new Vector2(300), delay, true);
}
