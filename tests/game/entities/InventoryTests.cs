/*
 * Checks how an inventory stacks, removes, sorts, drops, saves and loads its items. Most tests
 * work on an inventory without an owner, filled from prototypes that the constructor writes with
 * round weights and costs so that totals are easy to follow. Add merges goods of one kind, so
 * tests that need separate stacks write straight into the list that GetItems returns. The drop
 * test uses the player's own inventory instead, because dropping needs a character in the scene.
 */
using JSon;
using Xunit;

namespace Zelk.Tests;

public sealed class InventoryTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Inventory inventory = new(null);

    public InventoryTests()
    {
        world.Proto("Ammo", "Ammo_9mm", "AmmoProto", "\"weight\": 10, \"cost\": 2");
        world.Proto("Weapon", "Revolver", "WeaponProto", "\"ammo\": \"Entities/Ammo/Ammo_9mm\", \"ammoCapacity\": 6, \"weight\": 900, \"cost\": 100");
        world.Proto("Memo", "Memo_Dam", "MemoProto", "");
        world.Proto("Explosive", "Mine", "ExplosiveProto", "");
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void What_cannot_lie_on_the_ground_stays_where_it_was()
    {
        // This template has no item component, so nothing in the scene could hold the memo.
        // DropItem must then fail without losing the memo or leaving a half-made object among the
        // scene's roots.
        world.Test.Write("Entities/Memo/Memo_Dam.template", """{ "name": "Ghost" }""");
        var memo = world.Make<Memo>("Memo", "Memo_Dam");
        world.Player.Character.Inventory.Add(memo, false);
        Assert.False(world.Player.DropItem(memo));
        Assert.True(world.Player.Character.Inventory.ContainsByRef(memo));
        Assert.DoesNotContain(Zelk.Engine.App.Current.Scene.Roots, x => x.Name.StartsWith("Ghost", StringComparison.Ordinal));
        Assert.EndsWith("eComp is null", world.Test.Errors[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void Goods_of_a_kind_merge_and_loaded_weapons_do_not()
    {
        Item? announced = null;
        inventory.OnItemAdded += x => announced = x;
        inventory.Add(Ammo(5), false);
        var more = Ammo(3);
        inventory.Add(more, false);
        Assert.Equal((1, 8, 80), (inventory.Count, inventory.GetItems()[0].Count, inventory.TotalWeight));
        // The stack grows to 5 + 3 = 8 pieces weighing 80, yet listeners are told of the item that
        // was passed in, not of the stack that took it up.
        Assert.Same(more, announced);

        var (full, empty) = (Revolver(), Revolver());
        // Different loads keep the two revolvers apart. The full one weighs 900 + 6 x 10 = 960 and
        // costs 100 + 6 x 2 = 112, since its rounds count towards both.
        empty.Ammo.Count = 0;
        inventory.Add(empty, false);
        // Passing true puts the item at the front, ahead of the ammo that was added first.
        inventory.Add(full, true);
        Assert.Equal(3, inventory.Count);
        Assert.Same(full, inventory.GetItems()[0]);
        Assert.Equal((960, 112), (full.TotalWeight, full.RawCostPerOne));

        var (armed, unarmed) = (world.Make<Explosive>("Explosive", "Mine"), world.Make<Explosive>("Explosive", "Mine"));
        armed.SetTimer(60);
        inventory.Add(unarmed, false);
        inventory.Add(armed, false);
        Assert.True(inventory.ContainsByRef(armed));
    }

    [Fact]
    public void Pieces_are_taken_from_a_stack_that_has_enough()
    {
        inventory.GetItems().AddRange([Ammo(1), Ammo(4)]);
        // The stacks hold 5 pieces together, but no single one has 5, so the request fails and
        // takes nothing. The request for 2 passes over the stack of 1 and leaves the other with 2.
        Assert.False(inventory.RemoveSame(Ammo(5)));
        Assert.True(inventory.RemoveSame(Ammo(2)));
        Assert.Equal([1, 2], inventory.GetItems().Select(x => x.Count));
        var removed = 0;
        inventory.OnItemRemoved += _ => removed++;
        // Taking the last pieces removes the stack itself, and only now is the removal event
        // raised.
        Assert.True(inventory.RemoveSame(Ammo(2)));
        Assert.Equal((1, 1), (inventory.Count, removed));
    }

    [Fact]
    public void Sorting_puts_one_kind_first_and_keeps_the_rest()
    {
        Item[] items = [Ammo(1), Revolver(), world.Make<Memo>("Memo", "Memo_Dam"), Revolver()];
        inventory.GetItems().AddRange(items);
        inventory.Sort(Inventory.SortMode.Weapon);
        // The weapons come first, and within both groups the earlier order is kept.
        Assert.Equal([items[1], items[3], items[0], items[2]], inventory.GetItems());
        // The heaviest goes first, so the memo, whose prototype sets no weight, ends up last.
        inventory.Sort(Inventory.SortMode.Weight);
        Assert.Same(items[2], inventory.GetItems()[^1]);
    }

    [Fact]
    public void Records_that_cannot_be_read_are_left_out()
    {
        // The first and last records are good. The second names an unknown class and the third has
        // no prototype; each is logged and skipped without stopping the rest. The revolver's 60
        // rounds are cut to its capacity of 6, and that lower count is what gets saved again.
        inventory.Deserialize(JNode.Parse("""[{"class":"Ammo","proto":"Ammo_9mm","count":"2"},{"class":"Gone"},{"class":"Ammo"},{"class":"Weapon","proto":"Revolver","ammo":{"proto":"Ammo_9mm","count":"60"},"shotMode":"2","jam":"true"}]"""));
        Assert.Equal(2, inventory.Count);
        Assert.Contains("Inventory: error parsing item data", world.Test.Errors);
        Assert.Contains("Inventory:  [class: Ammo] item with null prototype", world.Test.Errors);
        var weapon = Assert.IsType<Weapon>(inventory.GetItems()[1]);
        Assert.Equal((6, ShotMode.Burst, true), (weapon.Ammo.Count, weapon.shotMode, weapon.jam));
        var node = new JArray();
        inventory.Serialize(node);
        Assert.Equal("""{"class":"Weapon", "count":"1", "proto":"Revolver", "ammo":{"count":"6", "proto":"Ammo_9mm"}, "jam":"true", "shotMode":"2"}""", node[1].ToString());
    }

    Ammo Ammo(int count) => world.Make<Ammo>("Ammo", "Ammo_9mm", count);

    /// <summary>
    /// Comes out of its prototype fully loaded, with 6 rounds.
    /// </summary>
    Weapon Revolver() => world.Make<Weapon>("Weapon", "Revolver");
}
