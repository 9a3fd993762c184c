/*
 * Checks the barter screen where nothing is paid: opened on a crate, on the dead, or on the living
 * to steal from them. Use on a crate or DoPocket on a character opens it, the drop handlers lay
 * items out between the two sides, and Trade, TakeAll or Close settles who owns them. The tests
 * then count the inventories of both sides. Dispose also fails a test that left errors in the
 * world.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What is taken without paying: from crates, from the dead, and out of pockets.</summary>
public sealed class PocketTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent other;
    readonly BarterHUD screen;

    public PocketTests()
    {
        other = world.Enter("Man", "Warden", new Vector3(7, 0, 5), "Revolver");
        screen = Game.World.HUD.Barter;
        foreach (var (kind, count) in new[] { ("Consumable/Medkit", 1), ("Item/Gears", 7), ("Item/Tokens", 20) })
            other.Character.Inventory.Add(Make(kind, count), false);
        world.Player.Character.Inventory.Add(Make("Item/Rope", 1), false);
    }

    Character Thief => world.Player.Character;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void A_crate_gives_what_it_holds_and_takes_what_is_put_in()
    {
        var crate = StockWorld.Load<Template>("Entities/Chest/Crate").Instantiate(new Vector3(5, 0, 7), Quaternion.Identity).Get<ChestComponent>()!;
        crate.LoadEntity("""{"class":"Chest","proto":"Crate","inventory":[{"class":"Item","proto":"Tape","count":"1"},{"class":"Item","proto":"Cell","count":"2"}]}""");
        world.Run(0.1);
        crate.Use(world.Player);
        Assert.True(RunUntil(() => screen.IsShown));
        // While the crate is open, 4 AP are set aside in LockAP; they are spent at the end, when
        // Trade closes the screen and before - 4 is left.
        Assert.Equal((4, true), (Game.World.Player!.LockAP, screen._takeAllButton!.SceneObject.Active));
        screen.OnDropLeftTradeZone(screen.LeftBackpack.GetSlotByName("Rope")!, 0, false);
        screen.TakeAll();
        Assert.Equal((2, 1), (Count(Thief.Inventory, "Cell"), Count(crate.chest!.Inventory, "Rope")));
        // The rope can be taken back, but not while only weapons are seen.
        screen.SortRight((int)Inventory.SortMode.Weapon);
        // The filter empties the visible grid, so TakeAll finds nothing to take, yet the button
        // stays active because the crate still holds the rope.
        screen.TakeAll();
        Assert.Equal((1, 0, true), (Count(crate.chest!.Inventory, "Rope"), screen.RightBackpack.GetAllSlots().Count, screen._takeAllButton!.SceneObject.Active));
        var before = Thief.AP;
        screen.Trade();
        Assert.Equal((false, 0, before - 4), (screen.IsShown, Game.World.Player!.LockAP, Thief.AP));
    }

    [Fact]
    public void Two_bodies_on_one_cell_are_looted_together()
    {
        var second = world.Enter("Man", "Settler", new Vector3(9, 0, 5), "Machete");
        foreach (var body in new[] { other, second })
            body.Kill(CharacterComponent.KillMode.SetAsDead);
        // Both bodies must share a position before DoPocket, or the second one's Machete would not
        // be among the goods on the right.
        second.Position = other.Position;
        second.Cell();
        world.Player.DoPocket(other, false);
        screen.OnDropRightTradeZone(screen.RightBackpack.GetSlotByName("Machete")!, 0, false);
        screen.Trade();
        screen.Close();
        // Things in dead hands are offered too: the Machete leaves the second body's hand, while
        // the Revolver that nobody took is in the first one's hand afterwards and not in its
        // inventory.
        Assert.Equal((1, true, true), (Count(Thief.Inventory, "Machete"), second.Character.MainItem[0] is null, other.Character.MainItem[0] is Weapon));
        Assert.Equal((7, 0), (Count(other.Character.Inventory, "Gears"), Count(other.Character.Inventory, "Revolver")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_caught_keeps_what_was_laid_out(bool takesAll)
    {
        var perks = Thief.GetProtoStats()!.PerksObservable;
        // With this perk the two drops below pass unnoticed. Taking it away and raising Alertness
        // by 300 makes the next theft fail and close the screen.
        perks.Add(CharacterStats.Perk.Prologue);
        Game.World.Player!.stealInteractive = other;
        world.Player.DoPocket(other, true);
        Assert.Equal("...", screen.SceneObject.GetInChildren<NPCCharacterPanel>()!.SceneObject.Find("Name")!.Get<Label>()!.Text);
        screen.OnDropRightTradeZone(screen.RightBackpack.GetSlotByName("Medkit")!, 0, false);
        screen.OnDropLeftTradeZone(screen.LeftBackpack.GetSlotByName("Rope")!, 0, false);
        Assert.True(screen.IsShown);
        perks.Remove(CharacterStats.Perk.Prologue);
        other.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Alertness, 300);
        if (takesAll)
            screen.TakeAll();
        else
            screen.OnDropRightTradeZone(screen.RightBackpack.GetSlotByName("Gears")!, 0, false);
        Assert.False(screen.IsShown);
        var (ours, theirs) = (Thief.Inventory, other.Character.Inventory);
        // What was laid out before changes hands although the theft failed: the Medkit to the
        // thief, the Rope to the victim. Whatever the last attempt reached for stays where it was.
        Assert.Equal((1, 0, 0, 0), (Count(ours, "Medkit"), Count(ours, "Gears"), Count(ours, "Tokens"), Count(ours, "Rope")));
        Assert.Equal((0, 7, 20, 1), (Count(theirs, "Medkit"), Count(theirs, "Gears"), Count(theirs, "Tokens"), Count(theirs, "Rope")));
        Assert.Equal("_stolen_", ours.FindByName("Medkit")!.fraction);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void What_is_drunk_on_the_table_leaves_its_bottle_there(int bottles)
    {
        // Drinking Water now leaves a Tape, so what remains can be counted by name. With 2 laid
        // out, one Water and one Tape are back with the player after Close.
        StockWorld.Load<ConsumableProto>("Entities/Consumable/Water").waste = new() { path = "Entities/Item/Tape" };
        Thief.Inventory.Add(Make("Consumable/Water", bottles), false);
        other.Kill(CharacterComponent.KillMode.SetAsDead);
        world.Player.DoPocket(other, false);
        screen.OnDropLeftTradeZone(screen.LeftBackpack.GetSlotByName("Water")!, bottles, false);
        screen.EndItemMenu(ItemMenuHUD.MenuType.Use, screen.LeftTradeBackpack.GetSlotByName("Water")!);
        screen.Close();
        Assert.Equal((bottles - 1, 1), (Count(Thief.Inventory, "Water"), Count(Thief.Inventory, "Tape")));
    }

    [Fact]
    public void Nobody_saves_a_game_while_things_lie_between_two_sides()
    {
        other.Kill(CharacterComponent.KillMode.SetAsDead);
        Game.World.mLevelName = "Camp";
        Game.World.CircleSavesController.Save();
        world.Player.DoPocket(other, false);
        // The save asked for above still waits after 90 with the screen open, yet is through
        // within 61 after it closes, so it is the screen that holds it back.
        world.Run(90);
        Assert.True(screen.IsShown && Game.World.CircleSavesController.Waiting);
        screen.Close();
        world.Run(61);
        Assert.False(Game.World.CircleSavesController.Waiting);
    }

    static Item Make(string kind, int count)
    {
        var item = (Item)StockWorld.Load<ItemProto>("Entities/" + kind).CreateEntity()!;
        item.Count = count;
        return item;
    }

    static int Count(Inventory inventory, string name) => inventory.GetItems().Where(x => x.Prototype!.Name == name).Sum(x => x.Count);

    bool RunUntil(Func<bool> done)
    {
        // Gives up after 300 steps of 0.016, 4.8 in all. The condition is asked before each step
        // and once more at the end, so success at the last step counts.
        for (var i = 0; i < 300 && !done(); i++)
            world.Run(0.016);
        return done();
    }
}
