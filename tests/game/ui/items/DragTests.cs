/*
 * Drives the bag with a scripted mouse and checks where items end up. Each test starts from the
 * same three items and either plays a whole drag or holds one open, changes the game underneath
 * it, and then lets go. Names and counts of what is in hand, packed and on the ground are compared
 * afterwards. Scripts run against the input source of the running application, so a button left
 * pressed by one script stays down until a later one releases it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>Dragging by mouse. Time goes on while an item is on its way, and none may get lost or become two.</summary>
public sealed class DragTests : IDisposable
{
    readonly OpenBag bag = new();

    public DragTests() => bag.Fill("Item/Rope Consumable/Water 3 Item/Torch");

    static PlayerHUD Hud => Game.World.HUD;

    public void Dispose() => bag.Dispose();

    /// <summary>
    /// A drop on a zone moves the item there, while letting go at (2, 2), outside the zones, leaves
    /// the Rope in the pack.
    /// </summary>
    [Fact]
    public void An_item_goes_where_the_pointer_lets_it_go()
    {
        Drag("Torch", Bag.MainItem.SceneObject);
        Assert.Equal(("Torch", "Rope Water 3"), (bag.InHand, bag.Packed));
        Drag("Torch", Bag.GroundZone.SceneObject);
        Assert.Equal(("", "Torch"), (bag.InHand, bag.OnGround));
        // Beside all zones.
        Take("Rope");
        Play().MoveTo(new Vector2(2, 2)).Release(KeyCode.MouseLeft).Run();
        Assert.Equal(("Rope Water 3", "Torch"), (bag.Packed, bag.OnGround));
    }

    /// <summary>
    /// Each row pairs a text, shown when the drag did not start, with an action that runs while the
    /// button is still down.
    /// </summary>
    public static TheoryData<string, Action<OpenBag>> Interruptions => new()
    {
        { "the screen closes", _ => Bag.Close() },
        { "something else takes over", _ => Bag.Deactivate() },
        { "a battle begins", x => Game.World.battle.ToBattle(x.Player, false) },
        { "the player dies", x => x.Player.Dead(null, default) },
        { "the level ends", _ => Game.World.NextLevel("Beginning", "EnterPoint", false, false) },
        { "the list is shown anew", x => Bag.Backpack.Show(x.Pack) },
        { "the player looks elsewhere", _ => Game.World.HUD.SetUIEnabled(false) },
    };

    /// <summary>
    /// The check that the item is under way comes first, since without it a drag that never began
    /// would pass as well. The button is released only after the interruption, so that late release
    /// must neither drop the item a second time nor leave the blocking area switched on.
    /// </summary>
    [Theory]
    [MemberData(nameof(Interruptions))]
    public void A_drag_that_is_cut_short_loses_nothing(string what, Action<OpenBag> happens)
    {
        var before = bag.Everything;
        Take("Rope");
        Assert.True(Hud.ItemDragging, what);
        happens(bag);
        App.Current.RunFrames(3);
        Play().Release(KeyCode.MouseLeft).Run();
        App.Current.RunFrames(3);
        Assert.Equal((before, false), (bag.Everything, Hud.ItemDragging));
        Assert.False(Hud.SceneObject.FindDeep("Blocker")!.Get<PointerArea>()!.Enabled);
    }

    /// <summary>
    /// The pack changes while the pointer carries the item, so the drop has to go by what is there
    /// at that moment. The removed Rope does not come back, and of three Water cut down to one,
    /// just one reaches the hand.
    /// </summary>
    [Fact]
    public void What_is_gone_when_it_is_dropped_stays_gone()
    {
        Take("Rope");
        bag.Pack.Remove(bag.Pack.FindByName("Rope")!);
        Play().MoveTo(Middle(Bag.MainItem.SceneObject)).Release(KeyCode.MouseLeft).Run();
        Assert.Equal(("", "Water 3 Torch"), (bag.InHand, bag.Packed));

        Take("Water");
        bag.Pack.FindByName("Water")!.Count = 1;
        Play().MoveTo(Middle(Bag.MainItem.SceneObject)).Release(KeyCode.MouseLeft).Run();
        Assert.Equal(("Water", "Torch"), (bag.InHand, bag.Packed));
    }

    /// <summary>
    /// A click on the switch turns the glasses off, and that state must outlast closing and
    /// reopening the bag, where the cell's picture is drawn at 0.6 opacity. The item menu then
    /// turns them on again through Use. Dragging them back to the pack empties the cell and hides
    /// the switch.
    /// </summary>
    [Fact]
    public void Night_glasses_are_switched_in_their_cell_and_dragged_by_the_rest_of_it()
    {
        var toggle = Bag.PNVSwitch!;
        bag.Fill("Uniform/NightGoggles");
        Assert.False(toggle.IsActive);
        Drag("NightGoggles", Bag.CapItem.SceneObject);
        Assert.True(toggle.IsActive && bag.Player.Character.IsPnvOn);
        Play().Click(Middle(toggle.SceneObject)).Run();
        Bag.Close();
        Bag.Show(bag.Player);
        App.Current.RunFrames(2);
        Assert.Equal((true, false, false, 0.6f), (toggle.IsActive, toggle.IsON, bag.Player.Character.IsPnvOn, Bag.CapItem.Cell!.Image.Color.A));
        var menu = ItemMenuHUD.MenuType.None;
        Bag.BeginItemMenu(ref menu, Bag.CapItem.Cell);
        Assert.True(menu.HasFlag(ItemMenuHUD.MenuType.Use));
        Bag.EndItemMenu(ItemMenuHUD.MenuType.Use, Bag.CapItem.Cell);
        Assert.True(bag.Player.Character.IsPnvOn);
        Drag("NightGoggles", Bag.BackpackZone.SceneObject);
        Assert.False(toggle.IsActive || Bag.CapItem.Cell!.HasItem());
    }

    static InputScript Play() => App.Current.Get<InputSource>().Play();

    /// <summary>
    /// Leaves the button pressed over the main hand, so the caller decides how the drag ends and
    /// has to release it.
    /// </summary>
    static void Take(string name) =>
        Play().MoveTo(Middle(Cell(name).SceneObject)).Press(KeyCode.MouseLeft).MoveTo(Middle(Bag.MainItem.SceneObject), 5).Run();

    static void Drag(string name, SceneObject to) => Play().Drag(Middle(Cell(name).SceneObject), Middle(to)).Run();

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, so their average is the centre: (10, 20) and (50,
    /// 60) give (30, 40).
    /// </summary>
    static Vector2 Middle(SceneObject shown)
    {
        var corners = new Vector3[4];
        RectNode.Of(shown)!.GetCorners(corners);
        return new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
    }
}
