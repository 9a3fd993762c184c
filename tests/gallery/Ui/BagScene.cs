/*
 * Fills a character's bag and the places on the body, opens the bag in the HUD and moves things
 * about with the pointer. Open does the filling after half a second, so Check waits 90 frames
 * before it takes hold of anything. Things are made by Make from short texts, which other scenes
 * can use as well.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The bag of somebody who has come far, opened beside the fire. Everything in it can be worn, used and dropped.</summary>
public class BagScene() : CampView(17, interfaceToo: true)
{
    /// <summary>
    /// A path below Entities and, after a space, how many. Without a number it is one.
    /// </summary>
    static readonly string[] Carried =
    [
        "Item/Tokens 214", "Ammo/Ammo_9mm 24", "Weapon/Shotgun", "Explosive/Firebomb 3", "Weapon/Machete", "Consumable/Medkit", "Consumable/Bandage 5", "Consumable/Pills 8",
        "Consumable/Tin 4", "Consumable/Bread", "Consumable/Fish 2", "Consumable/Water 3", "Consumable/Mushroom 6", "Item/Lockpicks", "Item/Rope", "Item/Torch", "Item/Cell 2", "Item/Tape",
        "Item/Gears 11", "Item/Notebook", "Item/Shard", "Item/Wrench", "Consumable/Syringe 2", "Item/Matches 2", "Uniform/Scarf", "Memo/Memo_Dam",
    ];

    static PlayerHUD Hud => Game.World.HUD;

    static CharacterComponent Player => Game.World.PlayerCharacter!;

    public override void Build()
    {
        base.Build();
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        var (me, bag) = (Player.Character, Hud.Inventory);
        // Counted before the drags, as moving things must neither lose nor double any.
        var pieces = Count(me);
        Drag(bag.ArmorItem, bag.Backpack);
        Drag(bag.MainItem, bag.Backpack);
        Assert.Equal((null, null), (me.Armor, me.MainItem[0]));
        // Carried holds no jacket: this is the one just taken off, so the drags above have to come
        // first.
        Drag(bag.Backpack.GetSlotByName("Jacket")!, bag.ArmorItem);
        Drag(bag.Backpack.GetSlotByName("Shotgun")!, bag.MainItem);
        Assert.Equal(("Jacket", "Shotgun"), (me.Armor!.Prototype!.Name, me.MainItem[0]!.Prototype!.Name));
        Assert.Equal(pieces, Count(me));
        Page.Play().Tap(KeyCode.I).Run();
        App.Current.RunFrames(3);
        Assert.Equal((false, false, false), (bag.IsShown, Hud.HasModal, Hud.IsBlurEnabled));
    }

    /// <summary>
    /// Empty places come as null and count nothing.
    /// </summary>
    static int Count(Character who) => who.Inventory.GetItems().Concat(who.UpdateItems()).Sum(x => x?.Count ?? 0);

    static void Drag(Component from, Component to) => Page.Play().Drag(Page.Middle(from.SceneObject), Page.Middle(to.SceneObject)).Wait(2).Run();

    /// <summary>
    /// Can be overridden to fill or open the bag differently; Check depends on what is put in here.
    /// </summary>
    protected virtual IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.5f);
        var me = Player.Character;
        foreach (var thing in Carried)
            me.Inventory.Add(Make(thing), false);
        (me.MainItem[0], me.MainItem[1]) = (Make("Weapon/Revolver"), Make("Item/Geiger"));
        (me.Cap, me.Armor, me.Mask, me.Rucksack) = ((Uniform)Make("Uniform/Helmet"), (Uniform)Make("Uniform/Jacket"), (Uniform)Make("Uniform/GasMask"), (Uniform)Make("Uniform/Rucksack"));
        foreach (var thing in new[] { "Weapon/HuntingRifle", "Consumable/Jerrycan", "Item/Radio" })
            Player.DropItem(Make(thing));
        yield return Wait.Seconds(0.2f);
        Hud.ShowInventory();
    }

    internal static Item Make(string thing)
    {
        // "Item/Tokens 214" gives the path Entities/Item/Tokens and a count of 214.
        var parts = thing.Split(' ');
        var item = (Item)App.Current.Assets.Load<ItemProto>("Entities/" + parts[0])!.CreateEntity()!;
        item.Count = parts.Length > 1 ? int.Parse(parts[1]) : 1;
        return item;
    }
}
