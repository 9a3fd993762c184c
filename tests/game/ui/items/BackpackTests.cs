/*
 * Tests the grid that shows an inventory: the order of its cells, scrolling, filters by kind and
 * changes of height, and then how the gamepad's selection moves through it. A fresh grid is built
 * under the HUD's canvas for each case and filled from one shared inventory by the local Show
 * helper. Expected contents are written as one line of names and counts, which the Shown property
 * reads back from the cells. The selection tests register the grid first and a single slot second,
 * so the slot is the grid's neighbour.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>An inventory in a grid of cells, and the cell in it that a gamepad is at.</summary>
public sealed class BackpackTests : IDisposable
{
    readonly StockWorld world = new();
    readonly Inventory goods = new(null);
    readonly BackpackHUD grid;

    public BackpackTests()
    {
        Game.World.HUD.m_Canvas.Enabled = true;
        grid = StockWorld.Load<Template>("UI/Inventory/Grid").Instantiate(Game.World.HUD.m_Canvas.SceneObject).Get<BackpackHUD>()!;
    }

    string Shown => string.Join(' ', grid.GetAllSlots().Select(x => Describe(x.Item)));

    public void Dispose() => world.Dispose();

    [Fact]
    public void Money_comes_first()
    {
        Show("Item/Rope Item/Torch");
        grid.AddSlot(Make("Item/Tokens 5")[0]);
        grid.AddSlot(Make("Item/Tape")[0]);
        // Tokens were added third yet come first, while the tape, added last, stays at the end.
        Assert.Equal("Tokens 5 Rope Torch Tape", Shown);
    }

    [Theory]
    [InlineData(0, 0, 380)]
    [InlineData(6, 0, 380)]
    [InlineData(7, 1, 380)]
    [InlineData(40, 34, 539)]
    public void It_scrolls_as_far_as_there_are_things(int things, int steps, float height)
    {
        Show(string.Join(' ', Enumerable.Repeat("Weapon/Machete", things)));
        // In these cases there is one step for each thing beyond the first six: 7 give 1 and 40
        // give 34.
        Assert.Equal((steps, height), (grid.Scroll.VerticalBar!.Steps, grid.Scroll.Content!.Size.Y));
        // Selecting the last thing must bring it into view; with none the index is -1, which has
        // to be tolerated.
        grid.Select(things - 1);
        App.Current.RunFrames(1);
        if (things > 0)
            Assert.Equal(things > 30 ? 0 : 1, grid.Scroll.VerticalPosition, 0.05f);
    }

    [Fact]
    public void Kinds_are_switched_on_and_off()
    {
        const string All = "Rope Bread Water 2 Machete";
        Show("Item/Rope Consumable/Bread Consumable/Water 2 Weapon/Machete");
        // Each call toggles a kind and the chosen kinds add up: consumables, then weapons as well,
        // then weapons alone.
        Switch("Consumable", "Bread Water 2");
        Switch("Weapon", "Bread Water 2 Machete");
        Switch("Consumable", "Machete");
        // Filling the grid anew must keep the filter that is still on.
        grid.Show(goods);
        Assert.Equal("Machete", Shown);
        // Switching off the last kind means no filter, so everything is shown instead of nothing.
        Switch("Weapon", All);
        grid.FilterItemsByTypeName("Ammo");
        Assert.Equal("", Shown);
        grid.Show(goods);
        grid.ResetFilters();
        Assert.Equal(All, Shown);

        void Switch(string kind, string left)
        {
            grid.Show(goods);
            grid.FilterItemsByTypeName(kind);
            Assert.Equal(left, Shown);
        }
    }

    [Fact]
    public void Heights_change_once_and_come_back()
    {
        var list = RectNode.Of(grid.Scroll.SceneObject)!;
        // Each change is asked for twice and must count once. From 380, an argument of -50 gives
        // 340 and stays there, and 50 restores 380.
        foreach (var (y, height) in new[] { (-50, 340f), (-50, 340f), (50, 380f), (50, 380f) })
        {
            grid.SetRightBackpackScrollSize(y);
            Assert.Equal(height, list.Size.Y);
        }
        // Here the positive argument comes first and makes the list higher, from 380 to 440, and
        // the negative one takes that back.
        foreach (var (y, height) in new[] { (60, 440f), (60, 440f), (-60, 380f), (-60, 380f) })
        {
            grid.SetTradeBackpackScrollSize(y);
            Assert.Equal(height, list.Size.Y);
        }
    }

    [Fact]
    public void After_an_action_the_gamepad_is_where_it_was()
    {
        Show("Item/Rope Item/Torch Item/Tape");
        var selector = Game.World.slotSelector;
        var hand = StockWorld.Load<Template>("UI/Inventory/Slot").Instantiate(grid.SceneObject.Parent!).Get<InventorySlot>()!;
        selector.AddLeft(grid);
        selector.AddLeft(hand);
        selector.SelectFirstItem(true);
        // The selection takes the next cell after Rope, steps back when the last cell, Tape, goes,
        // and moves over to the hand when Torch leaves the grid empty.
        foreach (var (used, next) in new[] { ("Rope", "Torch"), ("Tape", "Torch"), ("Torch", "Bread") })
        {
            hand.Setup(Make("Consumable/Bread")[0], InventorySlot.LocationType.MainItem);
            var slot = grid.GetSlotByName(used)!;
            // Preaction gets the slot while it is still in the grid; SelectionAfterAction has to
            // follow the removal to find the new place.
            selector.Preaction(slot);
            grid.RemoveSlot(slot);
            selector.SelectionAfterAction();
            Assert.Equal(next, selector.GetSelected()!.Item!.Prototype!.Name);
        }
    }

    [Fact]
    public void The_gamepad_goes_around_the_grid_and_on_to_its_neighbour()
    {
        Show("Item/Rope Item/Torch Item/Tape Item/Cell Item/Gears Item/Radio Item/Wrench");
        var selector = Game.World.slotSelector;
        var hand = StockWorld.Load<Template>("UI/Inventory/Slot").Instantiate(grid.SceneObject.Parent!).Get<InventorySlot>()!;
        hand.Setup(Make("Consumable/Bread")[0], InventorySlot.LocationType.MainItem);
        selector.AddLeft(grid);
        selector.AddLeft(hand);
        selector.SelectFirstItem(true);
        // Wrench, the seventh thing, is what lies below Rope. Going down again wraps to the top,
        // and going up from Torch also lands on Wrench, the only thing in the last row.
        Go(selector.SelectDown, "Wrench");
        Go(selector.SelectDown, "Rope");
        Go(selector.SelectRight, "Torch");
        Go(selector.SelectUp, "Wrench");
        Go(selector.SelectRight, "Bread");
        // Nothing lies beyond the hand, so the selection stays put.
        Go(selector.SelectRight, "Bread");
        Go(selector.SelectLeft, "Wrench");

        void Go(Action<InventorySlot> way, string to)
        {
            way(selector.GetSelected()!);
            Assert.Equal(to, selector.GetSelected()!.Item!.Prototype!.Name);
        }
    }

    void Show(string things)
    {
        goods.Clear();
        // The things go straight into the inventory's list, which keeps the order and number as
        // written; the grid learns of them only through the Show that follows.
        goods.GetItems().AddRange(Make(things));
        grid.Show(goods);
    }
}
