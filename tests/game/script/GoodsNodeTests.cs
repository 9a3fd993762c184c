/*
 * Checks script nodes that move, count, remove, sell or display goods. Stage supplies the owner,
 * the player, a mate and a box; Do plays a step on it, Ask gives a node's yes or no, and Read
 * turns a bag, worn clothes, the box or the ground into text such as "Knife 5Coin", where a count
 * of 1 is left out. Make and Lay supply further items in hand or on the ground. Tests with chance
 * in them check ranges instead of exact results.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What scripts do to bags and boxes. Everybody has a knife and 5 coins.</summary>
public sealed class GoodsNodeTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Each row gives a step, the place to read and its content afterwards. Removing and looting by
    /// prototype is all or nothing: 3 of 5 coins leaves 2, but asking for 6 takes none. Coins
    /// stack, so looting the mate gives the player 10Coin but two separate knives. With
    /// AllAndHalfMoney, 5 coins are halved and rounded down on both sides: 2 in the box, 2 in the
    /// bag.
    /// </summary>
    [Theory]
    [InlineData("InventoryLootNode, objectName Mate", "Mate.bag", "")]
    [InlineData("InventoryLootNode, objectName Mate, inventoryObject Player", "Player.bag", "Knife 10Coin Knife Vest Hat")]
    [InlineData("InventoryLootNode, objectName Mate, inventoryObject Mate", "Mate.bag", "Knife 5Coin Vest Hat")]
    [InlineData("InventoryLootNode, objectName Mate, lootType AllButArmor", "Mate.worn", "Vest")]
    [InlineData("InventoryLootNode, objectName Mate, lootType AllAndHalfMoney, inventoryObject Box", "Box", "Knife Vest Hat 2Coin")]
    [InlineData("InventoryLootNode, objectName Mate, lootType AllAndHalfMoney, inventoryObject Box", "Mate.bag", "2Coin")]
    [InlineData("InventoryLootNode, objectName Mate, lootType Backpack, inventoryObject Box", "Mate.worn", "Hat Vest")]
    [InlineData("InventoryLootNode, objectName $TEAM$, lootType Backpack, inventoryObject Box", "Box", "Knife 10Coin Knife")]
    [InlineData("InventoryLootNode, objectName Mate, lootType RandomItem", "Player.bag", "Knife 5Coin")]
    [InlineData("InventoryLootNode, objectName Box, lootType ClearChest", "Box", "")]
    [InlineData("InventoryLootNode, objectName Mate, lootType HandItem, inventoryObject Box", "Box", "Hat")]
    [InlineData("InventoryLootNode, objectName Mate, lootType AllAndGround, inventoryObject Box", "Ground", "")]
    [InlineData("InventoryRemoveItemNode, objectName Mate, item 3 x Item Coin", "Mate.bag", "Knife 2Coin")]
    [InlineData("InventoryRemoveItemNode, objectName $TEAM$, item 3 x Item Coin", "Mate.bag", "Knife 5Coin")]
    [InlineData("InventoryRemoveItemNode, objectName $TEAM$, fromOne true, item 1 x Memo Letter", "Mate.bag", "Knife 5Coin Letter")]
    [InlineData("InventoryRemoveOwnerItemNode, item 6 x Item Coin", "Owner.bag", "Knife 5Coin")]
    [InlineData("InventoryRemoveOwnerItemNode, item 1 x Weapon Knife", "Owner.bag", "5Coin")]
    [InlineData("InventoryRemoveDublicatesNode", "Owner.bag", "Knife Coin")]
    [InlineData("InventoryRemoveDublicatesNode, filter WeaponProto", "Owner.bag", "Knife 5Coin")]
    [InlineData("InventorySetNode, inventoryObject Box, inventory [Item/Rope Item/Rope Weapon/Knife]", "Box", "2Rope Knife")]
    [InlineData("InventoryLootByProtoNode, item 2 x Item Coin, inventoryObject Box", "Box", "2Coin")]
    [InlineData("InventoryLootByProtoNode, item 6 x Item Coin, inventoryObject Box", "Owner.bag", "Knife 5Coin")]
    [InlineData("InventoryAddItemNode, objectName Player, item 2 x Item Rope", "Player.bag", "2Rope Knife 5Coin")]
    [InlineData("CharacterTakeLootNode, inventoryObject Box", "Owner.bag", "Knife 5Coin")]
    public void Goods_change_hands(string step, string what, string expected)
    {
        var own = stage.Mate.Character;
        // Only the plain loot node gets a dressed mate; InventoryLootByProtoNode does not match
        // this prefix, and its rows expect no clothes.
        if (step.StartsWith("InventoryLootNode", StringComparison.Ordinal))
            (own.Cap, own.Armor) = (Make<Uniform>("Hat"), Make<Uniform>("Vest"));
        // Moves the hat from head to hand and puts a vest in the second slot. The row expects just
        // the hat, so neither the second slot nor the worn vest may come along.
        if (step.Contains("HandItem", StringComparison.Ordinal))
            (own.Cap, own.MainItem[0], own.MainItem[1]) = (null, Make<Uniform>("Hat"), Make<Uniform>("Vest"));
        // One rope lies there for every row; AllAndGround must pick it up, which leaves "Ground"
        // empty.
        Lay("Rope", 1);
        // Makes the owner a team member too and gives owner and mate a letter each. With fromOne,
        // taking one letter from the team must leave the mate's in place.
        if (step.Contains("Letter", StringComparison.Ordinal))
        {
            stage.Script.Owner.Character.Caps.Set(Character.CharacterCaps.TeamMate);
            stage.Script.Owner.Character.Inventory.Add(Make<Memo>("Letter"), false);
            own.Inventory.Add(Make<Memo>("Letter"), false);
        }
        stage.Do(step);
        Assert.Equal(expected, stage.Read(what));
        Assert.Equal(["end"], ScriptWorld.Steps);
        Assert.Empty(stage.Script.Errors);
    }

    /// <summary>
    /// The team is asked member by member, not as a sum: player and mate hold 5 coins each, so 5 is
    /// answered with yes and 6 with no, although they have 10 together.
    /// </summary>
    [Theory]
    [InlineData("InventoryHasItemNode, objectName $TEAM$, item 5 x Item Coin", true)]
    [InlineData("InventoryHasItemNode, objectName $TEAM$, item 6 x Item Coin", false)]
    [InlineData("InventoryHasLootNode, objectName Box", false)]
    [InlineData("InventoryHasLootNode", false)]
    [InlineData("InventoryHasCostNode, cost 65", true)]
    [InlineData("InventoryHasCostNode, cost 66", false)]
    [InlineData("GroundHasItemNode, item 1 x Item Coin", false)]
    [InlineData("GroundHasItemNode, objectName Yard, item 5 x Item Rope", true)]
    [InlineData("GroundHasItemNode, objectName Yard, item 6 x Item Rope", false)]
    [InlineData("TryRepairNode, value -100", true)]
    public void Goods_are_counted(string question, bool answer)
    {
        var yard = new SceneObject("Yard").Add<GroundObjectsZone>();
        // Lay runs once per count and Repeat lists that same object twice. The zone must count
        // each thing once, 2 + 3 = 5 ropes, so 5 are there and 6 are not.
        foreach (var count in new[] { 2, 3 })
            yard.Objects.AddRange(Enumerable.Repeat(Lay("Rope", count), 2));
        Assert.Equal(answer, stage.Ask(question));
    }

    [Fact]
    public void What_falls_is_another_thing_each_time()
    {
        stage.Script.World.Test.Write("Entities/Item/Rope.template", """{ "name": "Rope", "ItemComponent": {} }""");
        // The script runs in a circle, and UniqueNode lets it back to the start a single time,
        // which makes two drops from one and the same node. Each must lay down an item of its own;
        // a shared one would let a change to the first pile alter the second.
        stage.Script.Play("a: DropItemNode b, item 2 x Item Rope; b: Later c; c: UniqueNode a, key TWICE");
        stage.Script.Run(3);
        var lying = App.Current.Scene.FindAll<ItemComponent>();
        Assert.Equal(2, lying.Count);
        Assert.NotSame(lying[0].Entity, lying[1].Entity);
    }

    [Fact]
    public void A_trader_sells_within_limits_and_never_runs_out_of_money()
    {
        var bag = stage.Script.Owner.Character.Inventory;
        bag.Clear();
        // With nothing to sell, the node must not bring money into the bag.
        stage.Do("GoodsAndMoneyNode, maxMoney 90, maxGoodsToMoney 60");
        Assert.Empty(bag.GetItems());
        for (var visit = 0; visit < 30; visit++)
        {
            bag.Add(Make<Item>("Rope", 4), false);
            bag.Add(Make<Weapon>("Knife"), false);
            var before = bag.Count;
            stage.Do("GoodsAndMoneyNode, maxMoney 90, maxGoodsToMoney 60");
            var money = bag.FindSame(Game.World.m_MoneyProto)!;
            Assert.InRange(money.Count, 1, 90);
            // The count was taken after the new goods went in, so the only entry that may be added
            // is the pile of coins.
            Assert.True(bag.Count <= before + 1);
            Assert.All(bag.GetItems(), x => Assert.True(x.Count > 0));
        }
        // 30 visits bring 4 ropes and a knife each, 150 things in all. At most 149 left proves
        // that something was sold, and at least 1 that the trader was not emptied.
        Assert.InRange(bag.GetItems().Where(x => x.Prototype != Game.World.m_MoneyProto).Sum(x => x.Count), 1, 149);
    }

    [Fact]
    public void A_mannequin_shows_the_dearest_of_each_kind()
    {
        var world = stage.Script.World;
        // At a cost of 900 the crown is to be chosen over the hat, though it was put in second.
        world.Proto("Uniform", "Crown", "UniformProto", "\"UniformType\": \"Cap\", \"Cost\": 900, \"Collectable\": false");
        // Each template has a visible male part and a hidden female one. For a female doll the
        // male part must be gone and the female one switched on.
        foreach (var hat in new[] { "Hat", "Crown" })
            world.Test.Write($"Entities/Uniform/{hat}.template", $$"""
                { "name": "{{hat}}", "ItemComponent": {}, "children": [{ "name": "His", "GenderLink": { "gender": "Male" } }, { "name": "Hers", "active": false, "GenderLink": { "gender": "Female" } }] }
                """);
        var doll = new SceneObject("Doll").Add<InteractiveComponent>();
        var thing = new Interactive();
        doll.SetEntity(thing);
        var head = new SceneObject("Head", doll.SceneObject);
        thing.Inventory.Add(Make<Uniform>("Hat"), false);
        thing.Inventory.Add(Make<Uniform>("Crown"), false);
        Dress();
        var crown = Assert.Single(head.Children);
        Assert.Equal(("Crown", "Hers", true), (crown.Name, Assert.Single(crown.Children).Name, crown.Children[0].Active));
        // The piece on show is only a look without an ItemComponent; the real crown stays in the
        // inventory.
        Assert.Null(crown.Get<ItemComponent>());
        thing.Inventory.Clear();
        // Dressing again with an empty inventory must also take off what an earlier call hung on
        // the head.
        Dress();
        Assert.Empty(head.Children);

        void Dress()
        {
            stage.Script.Play("a: MannequinDressNode, genderType Female, capLink Head", doll);
            stage.Script.Run();
        }
    }

    /// <summary>
    /// Of 3 ropes 1 or 2 must remain, so some are lost but not all. The 10 coins are the same
    /// whichever it is; the bag is emptied first so that the mate's own 5 coins do not mix in.
    /// </summary>
    [Theory]
    [InlineData("RandomItem", 0)]
    [InlineData("RandomItemToMoney", 10)]
    public void Some_of_it_is_lost(string type, int money)
    {
        var bag = stage.Mate.Character.Inventory;
        bag.Clear();
        bag.Add(Make<Item>("Rope", 3), false);
        stage.Do("InventoryLootNode, objectName Mate, lootType " + type);
        Assert.InRange(bag.FindByName("Rope")!.Count, 1, 2);
        Assert.Equal(money, bag.FindByName("Coin")?.Count ?? 0);
    }

    /// <summary>
    /// Rope and knife are kept and reach the box, while the coins as cheap goods and the letter as
    /// a memo fall to the ground. The templates give dropped things a scene object with an
    /// ItemComponent, through which they are found; Order makes the sequence of the drops
    /// irrelevant.
    /// </summary>
    [Fact]
    public void Whoever_takes_all_leaves_what_is_cheap_and_every_note()
    {
        foreach (var kind in new[] { "Item/Rope", "Item/Coin", "Memo/Letter", "Weapon/Knife" })
            stage.Script.World.Test.Write($"Entities/{kind}.template", """{ "ItemComponent": {} }""");
        stage.Box.chest!.Inventory.Add(Make<Item>("Rope", 3), false);
        stage.Mate.Character.Inventory.Add(Make<Memo>("Letter"), false);
        stage.Do("InventoryLootNode, objectName Mate, lootType AllExpensiveOtherDrop, inventoryObject Box");
        Assert.Equal("3Rope Knife", stage.Read("Box"));
        Assert.Equal(["Coin", "Letter"], App.Current.Scene.FindAll<ItemComponent>().Select(x => x.Entity!.Prototype!.Name).Order());
    }

    SceneObject Lay(string name, int count)
    {
        var lying = new SceneObject("Ground").Add<ItemComponent>();
        lying.SetEntity(Make<Item>(name, count));
        return lying.SceneObject;
    }

    /// <summary>
    /// The name of T doubles as the kind of prototype, so Make&lt;Uniform&gt;("Hat") asks for
    /// "Uniform" and "Hat". T has to be named explicitly where the kind matters.
    /// </summary>
    T Make<T>(string name, int count = 1) where T : Item => stage.Script.World.Make<T>(typeof(T).Name, name, count);
}
