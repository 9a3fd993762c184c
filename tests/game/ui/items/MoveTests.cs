/*
 * Checks where items end up when they are dropped on a hand, a weapon, a craft slot, the ground or
 * a team mate's tab. A test fills an OpenBag, calls the screen's drop handler directly and
 * compares short texts such as "Water 2" read back from the grids. Dropping a stack on the ground
 * or a tab opens Question, and nothing moves until Done; only the first test works that window by
 * mouse and keys.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>Where items go that are dropped in the inventory.</summary>
public sealed class MoveTests : IDisposable
{
    readonly OpenBag bag = new();

    static MoveItemHUD Question => Game.World.HUD.moveItem;

    public void Dispose() => bag.Dispose();

    /// <summary>
    /// The stack holds 8. A 3 is accepted at the first Return, while 20, 0 and an empty field
    /// become 8, 1 and 8 and need a second one; an atOnce of 0 stands for a question still open.
    /// </summary>
    [Theory]
    [InlineData("3", 3, 3)]
    [InlineData("20", 0, 8)]
    [InlineData("0", 0, 1)]
    [InlineData("", 0, 8)]
    public void A_typed_number_takes_the_place_of_the_one_that_stood_there_and_goes_with_return(string typed, int atOnce, int after)
    {
        bag.Fill("Item/Tape 8");
        var moved = 0;
        Question.Show(Cell("Tape").Item!, false, 8, x => moved = x);
        App.Current.RunFrames(20);
        var field = RectNode.Of(Question.SceneObject.Find("Window/Number"))!;
        var middle = field.SceneObject.ToWorld(new Vector3((field.LocalMin + field.LocalMax) / 2, 0));
        App.Current.Get<InputSource>().Play().Click(new Vector2(middle.X, middle.Y)).Wait(2).Tap(KeyCode.Backspace).Type(typed).Tap(KeyCode.Return).Run();
        Assert.Equal((atOnce, atOnce == 0), (moved, Question.IsShown));
        if (Question.IsShown)
            App.Current.Get<InputSource>().Play().Tap(KeyCode.Return).Run();
        Assert.Equal((after, false), (moved, Question.IsShown));
    }

    /// <summary>
    /// A swap puts the old item in the cell the new one left: Rope, Revolver, Torch becomes Rope,
    /// Machete, Torch. Equal kinds join, 3 and 2 Water making 5, and a Tape sent back joins the 2
    /// in the pack. The last two rows are refusals, where nothing moves.
    /// </summary>
    [Theory]
    [InlineData("Item/Rope Weapon/Machete", "", "Machete", "Machete", "Rope")]
    [InlineData("Item/Rope Weapon/Revolver Item/Torch", "Weapon/Machete", "Revolver", "Revolver", "Rope Machete Torch")]
    [InlineData("Weapon/ThrowingKnife 3", "", "ThrowingKnife", "ThrowingKnife 3", "")]
    [InlineData("Consumable/Water 3", "Consumable/Water 2", "Water", "Water 5", "")]
    [InlineData("Item/Tape 2 Item/Rope", "Item/Tape", "Rope", "Rope", "Tape 3")]
    [InlineData("Item/Rope Uniform/Helmet", "Item/Torch", "Helmet", "Torch", "Rope Helmet")]
    [InlineData("Ammo/Ammo_12g 4", "Weapon/Revolver", "Ammo_12g", "Revolver", "Ammo_12g 4")]
    public void A_hand_takes_what_is_put_into_it(string pack, string hand, string moved, string held, string left)
    {
        bag.Fill(pack, hand: hand);
        Bag.OnDropMainItem(Cell(moved));
        Assert.Equal((held, left), (bag.InHand, bag.Packed));
        // The grid on the screen and the inventory behind it must list the same items in the same
        // order.
        Assert.Equal(bag.Packed, string.Join(' ', bag.Pack.GetItems().Select(Describe)));
        Assert.Same(Bag.MainItem.Cell!.Item, bag.Player.Character.MainItem[0]);
    }

    /// <summary>
    /// The Revolver holds up to 6: with 2 loaded it takes 4 of 24 and leaves 20, or all of 3 and
    /// ends at 5. A full one takes none.
    /// </summary>
    [Theory]
    [InlineData("Ammo/Ammo_9mm 24", 2, "6", "Ammo_9mm 20")]
    [InlineData("Ammo/Ammo_9mm 3", 2, "5", "")]
    [InlineData("Ammo/Ammo_9mm 24", 6, "6", "Ammo_9mm 24")]
    [InlineData("Item/Rope Ammo/Ammo_9mm 24", 0, "6", "Rope Ammo_9mm 18")]
    public void Cartridges_go_into_the_weapon_they_are_dropped_on(string pack, int loaded, string shots, string left)
    {
        bag.Fill(pack, hand: "Weapon/Revolver");
        var weapon = (Weapon)bag.Player.Character.MainItem[0]!;
        weapon.Ammo.Count = loaded;
        Bag.OnDropMainItem(Cell("Ammo_9mm"));
        Assert.Equal((shots, left, "Revolver"), ($"{weapon.Ammo.Count}", bag.Packed, bag.InHand));
    }

    /// <summary>
    /// The stack of three has a single Ammo, so a load paid for once could end up in three weapons.
    /// It has to be refused, with all 24 left in the pack.
    /// </summary>
    [Fact]
    public void A_load_in_a_stack_of_weapons_would_make_cartridges_out_of_nothing()
    {
        bag.Fill("Weapon/Revolver 3 Ammo/Ammo_9mm 24");
        var weapons = (Weapon)Cell("Revolver").Item!;
        weapons.Ammo.Count = 0;
        Bag.ShowCraft();
        Bag.OnDropIngredient1Item(Cell("Revolver"));
        Bag.OnDropIngredient1Item(Cell("Ammo_9mm"));
        Assert.Equal((3, 0, "Ammo_9mm 24"), (weapons.Count, weapons.Ammo.Count, bag.Packed));
    }

    [Fact]
    public void Another_kind_of_cartridge_sends_the_loaded_ones_back()
    {
        bag.Fill("Ammo/Ammo_9mm 10", hand: "Weapon/Revolver");
        var weapon = (Weapon)bag.Player.Character.MainItem[0]!;
        var blank = (AmmoProto)weapon.Prototype!.Ammo.Get()!.Copy("Blank");
        weapon.Ammo = new Ammo { Prototype = blank, Count = 2 };
        Bag.OnDropMainItem(Cell("Ammo_9mm"));
        Assert.Equal(("Ammo_9mm 6", "Ammo_9mm 4 Blank 2"), (Describe(weapon.Ammo), bag.Packed));
        // An Ammo without a prototype stands for no load at all: the 4 go in and nothing comes
        // back.
        weapon.Ammo = new Ammo();
        Bag.OnDropMainItem(Cell("Ammo_9mm"));
        Assert.Equal(("Ammo_9mm 4", "Blank 2"), (Describe(weapon.Ammo), bag.Packed));
    }

    /// <summary>
    /// The lesser of the number chosen and the number left is moved: with 2 left and 3 chosen, 2 go
    /// down and none stay.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "Water", "Water 2")]
    [InlineData(3, 3, "", "Water 3")]
    [InlineData(2, 3, "", "Water 2")]
    [InlineData(1, 2, "", "Water")]
    public void Some_of_a_stack_is_laid_down(int left, int chosen, string packed, string ground)
    {
        bag.Fill("Consumable/Water 3");
        Bag.OnDropGround(Cell("Water"));
        Question.OnValueChanged(chosen);
        // Somebody drinks before the player has made up their mind.
        bag.Pack.FindByName("Water")!.Count = left;
        Question.Done();
        Assert.Equal((packed, ground, false), (bag.Packed, bag.OnGround, Question.IsShown));
    }

    [Fact]
    public void Nothing_is_made_out_of_what_is_gone()
    {
        bag.Fill("Consumable/Water 3 Item/Rope");
        Bag.OnDropGround(Cell("Water"));
        bag.Pack.Remove(bag.Pack.FindByName("Water")!);
        Question.Done();
        Assert.Equal(("Rope", ""), (bag.Packed, bag.OnGround));
        // A single piece goes down without a question.
        Bag.OnDropGround(Cell("Rope"));
        Assert.Equal(("", "Rope"), (bag.Packed, bag.OnGround));
    }

    [Fact]
    public void A_team_mate_takes_what_is_dropped_on_their_tab()
    {
        var mate = bag.AddMate();
        bag.Fill("Consumable/Water 3 Item/Rope");
        // The drop on tab 0 must leave the Rope with the player, for the next drop looks it up
        // again and hands it to the mate on tab 1.
        Bag.OnTeammateTabItemDrop(Cell("Rope"), 0);
        Bag.OnTeammateTabItemDrop(Cell("Rope"), 1);
        Bag.OnTeammateTabItemDrop(Cell("Water"), 1);
        Question.OnValueChanged(1);
        Question.Done();
        Assert.Equal(("Water 2", "Rope Water"), (bag.Packed, string.Join(' ', mate.Character.Inventory.GetItems().Select(Describe))));
        Bag.OnTeammateTabItemDrop(Cell("Water"), 1);
        Question.Cancel();
        Assert.Equal("Water 2", bag.Packed);

        // Nobody carries more than they can; only players may overload themselves.
        bag.Fill($"Consumable/Jerrycan 200");
        Bag.OnTeammateTabItemDrop(Cell("Jerrycan"), 1);
        Question.Done();
        // Fill adds to what is there, so the 2 Water are listed beside the 200 that were refused.
        Assert.Equal("Water 2 Jerrycan 200", bag.Packed);
    }
}
