/*
 * Plays touches on the bag and checks which gesture each is taken for: a scroll, a drag, a tap
 * that opens the item menu, or a rest on a switch. Gestures are built as lists of touch points and
 * run as scripts, with a wait afterwards in which no finger is down. The list has to be scrolled
 * to the right end before a cell in it can be touched, so several tests set its position and run a
 * frame first.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>The same cells as for the mouse, and a finger that taps, rests and swipes.</summary>
public sealed class FingerTests : IDisposable
{
    readonly OpenBag bag = new();

    /// <summary>
    /// Forty Machetes make the list longer than its window, so there is something to scroll, and
    /// push the other items to its end.
    /// </summary>
    public FingerTests() => bag.Fill(string.Join(' ', Enumerable.Repeat("Weapon/Machete", 40)) + " Consumable/Water 3 Item/Rope Weapon/Revolver");

    static PlayerHUD Hud => Game.World.HUD;

    public void Dispose() => bag.Dispose();

    /// <summary>
    /// The first swipe moves 120 up and only 4 sideways, so the list scrolls away from its top at 1
    /// and no item moves. At position 0 the Rope is in view, and dragging it towards the hand takes
    /// it along.
    /// </summary>
    [Fact]
    public void An_upright_swipe_scrolls_and_any_other_takes_the_item_along()
    {
        var packed = bag.Packed;
        var list = Bag.Backpack.Scroll;
        list.VerticalPosition = 1;
        App.Current.RunFrames(1);
        var middle = Middle(list.SceneObject);
        Swipe(middle, middle + new Vector2(4, 120));
        Assert.Equal((packed, ""), (bag.Packed, bag.InHand));
        Assert.True(list.VerticalPosition < 0.95f);
        list.VerticalPosition = 0;
        App.Current.RunFrames(1);
        Swipe(Middle(Cell("Rope").SceneObject), Middle(Bag.MainItem.SceneObject));
        Assert.Equal("Rope", bag.InHand);
        // No list is around a hand, so it goes either way.
        var hand = Middle(Bag.MainItem.SceneObject);
        // This script is started without waiting for its end. It holds fourteen touches and twelve
        // frames are run, so the finger is still down when the drag is checked.
        Slide(hand, hand + new Vector2(0, 40));
        App.Current.RunFrames(12);
        Assert.True(Hud.ItemDragging);
    }

    /// <summary>
    /// The first tap opens the menu together with the item's details, and choosing Drop closes
    /// both. Tapping the Revolver while the Water's menu is open acts on neither: the ground still
    /// holds just the Rope, and the menu now belongs to the Revolver, for which Use is hidden.
    /// </summary>
    [Fact]
    public void A_tap_asks_what_to_do_and_the_next_one_says_it()
    {
        Bag.Backpack.Scroll.VerticalPosition = 0;
        App.Current.RunFrames(1);
        Tap(Cell("Rope").SceneObject);
        Assert.Equal((true, true), (Hud.itemMenu.IsShown, Hud.itemInfo.SceneObject.Active));
        Tap(Hud.itemMenu.SceneObject.Find("Drop")!);
        Assert.Equal((false, false, "Rope"), (Hud.itemMenu.IsShown, Hud.itemInfo.SceneObject.Active, bag.OnGround));
        // Beside the menu nothing is chosen, and what was tapped is asked about in turn.
        Tap(Cell("Water").SceneObject);
        Tap(Cell("Revolver").SceneObject);
        Assert.Equal((true, "Rope"), (Hud.itemMenu.IsShown, bag.OnGround));
        Assert.False(Hud.itemMenu.SceneObject.Find("Use")!.Active);
    }

    /// <summary>
    /// Forty touches on one spot are the rest, and thirteen more carry the finger to the pack. The
    /// glasses leave their cell, but night vision stays on, which shows that the touch was not also
    /// taken as a press of the switch.
    /// </summary>
    [Fact]
    public void A_finger_that_rests_on_the_switch_of_the_glasses_takes_them_off()
    {
        bag.Fill("Uniform/NightGoggles");
        Bag.OnDropCapItem(Cell("NightGoggles"));
        var (from, to) = (Middle(Bag.PNVSwitch!.SceneObject), Middle(Bag.BackpackZone.SceneObject));
        var rest = Play();
        for (var i = 0; i < 40; i++)
            rest.Touch(new TouchPoint(0, from));
        for (var i = 0; i <= 12; i++)
            rest.Touch(new TouchPoint(0, Vector2.Lerp(from, to, i / 12f)));
        rest.Wait(3).Run();
        Assert.False(Bag.CapItem.Cell!.HasItem());
        Assert.True(bag.Player.Character.IsPnvOn);
    }

    /// <summary>
    /// The wording follows the last kind of input. It is read again only after the bag has been
    /// closed and reopened, following a tap.
    /// </summary>
    [Fact]
    public void Texts_speak_of_what_the_player_does()
    {
        Assert.Contains("Double click", Help(), StringComparison.Ordinal);
        Tap(Cell("Machete").SceneObject);
        Bag.Close();
        App.Current.RunFrames(2);
        Bag.Show(bag.Player);
        App.Current.RunFrames(2);
        Assert.Contains("Tap twice", Help(), StringComparison.Ordinal);
    }

    static string Help() => Bag.SceneObject.FindDeep("Help")!.Get<Label>()!.Text;

    static InputScript Play() => App.Current.Get<InputSource>().Play();

    /// <summary>
    /// Two touches at one point make a short press without movement. The long wait lifts the finger
    /// and keeps this tap apart from the next.
    /// </summary>
    static void Tap(SceneObject shown)
    {
        var at = new TouchPoint(0, Middle(shown));
        Play().Touch(at).Touch(at).Wait(24).Run();
    }

    static void Swipe(Vector2 from, Vector2 to) => Slide(from, to).Wait(3).Run();

    /// <summary>
    /// Only builds the script, and the caller decides whether to run it to its end. Dividing by 12f
    /// keeps the fraction, so step 3 lies a quarter of the way along; whole numbers would stay at
    /// the start until the last step. The end point is touched twice, so the finger stops there
    /// before it lifts.
    /// </summary>
    static InputScript Slide(Vector2 from, Vector2 to)
    {
        var script = Play();
        for (var i = 0; i <= 12; i++)
            script.Touch(new TouchPoint(0, Vector2.Lerp(from, to, i / 12f)));
        return script.Touch(new TouchPoint(0, to));
    }

    static Vector2 Middle(SceneObject shown)
    {
        var corners = new Vector3[4];
        RectNode.Of(shown)!.GetCorners(corners);
        return new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
    }
}
