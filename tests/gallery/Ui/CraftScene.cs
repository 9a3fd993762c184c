/*
 * Opens the inventory at its craft tab and works it with the mouse, once by a known recipe and
 * once without one. Build only starts the Open routine, which needs running frames to stock the
 * player, teach her the recipes and show the bag. Check therefore runs 90 frames before it touches
 * anything, and plays each click or drag to its end before it reads what came of it.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The page on which things are made, by somebody who knows a few recipes and has more than enough lying about.</summary>
public sealed class CraftScene() : CampView(17, interfaceToo: true)
{
    static readonly string[] Carried =
    [
        "Item/Tape 5", "Item/Gears 9", "Consumable/Beetroot 4", "Consumable/Mushroom 6", "Consumable/Water 3", "Consumable/Moonshine 2", "Consumable/Tin 3", "Uniform/Scarf",
        "Item/Matches 2", "Item/Wrench", "Ammo/Ammo_9mm 24", "Consumable/Bandage 2", "Item/Cell 1", "Item/Rope",
    ];

    static readonly string[] Known = ["Bandage", "Firebomb", "PipeBomb", "Lockpicks", "Moonshine", "Torch", "ThrowingKnife"];

    static InventoryHUD Bag => Game.World.HUD.Inventory;

    public override void Build()
    {
        base.Build();
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        Bag.CraftLogic.GetCraftItemBtn(0).Activate();
        App.Current.RunFrames(70);
        Click(Recipe("Bandage"));
        Click(Button("Make"));
        Assert.Equal("Bandage 3", Describe(Bag.CraftItem.Cell!.Item));
        Page.Play().Drag(Page.Middle(Bag.CraftItem.SceneObject), Page.Middle(Bag.Backpack.SceneObject)).Wait(2).Run();
        // The drag alone does not settle a stack, so Done() finishes the move before the count is
        // read: 3 just made and 2 carried give 5.
        Game.World.HUD.moveItem.Done();
        Assert.Equal("Bandage 5", Describe(Bag.Backpack.GetSlotByName("Bandage")!.Item));
        // Nobody has taught her this.
        Bag.CraftLogic.GetCraftItemBtn(0).Get<Toggle>()!.IsOn = true;
        Page.Play().Drag(Page.Middle(Bag.Backpack.GetSlotByName("Rope")!.SceneObject), Page.Middle(Bag.Ingredient2.SceneObject)).Wait(2).Run();
        Assert.Equal("Rope", Describe(Bag.Ingredient2.Cell!.Item));
        Click(Button("Make"));
        Click(Button("Gear"));
        // Make without a known recipe must not use up the rope, and going over to Gear must bring
        // it back from the ingredient cell to the backpack.
        Assert.Equal((false, "Rope"), (Bag.IsCraftMode, Describe(Bag.Backpack.GetSlotByName("Rope")!.Item)));
    }

    /// <summary>
    /// Proto can be null on a button, so it is tested before its name is read.
    /// </summary>
    static SceneObject Recipe(string name) => Bag.CraftLogic.GetCraftItemButtons.Find(x => x.Proto != null && x.Proto.Name == name)!.SceneObject;

    static SceneObject Button(string name) => Bag.SceneObject.GetAllInChildren<Selectable>().First(x => x.Name == name).SceneObject;

    static void Click(SceneObject control) => Page.Play().Click(Page.Middle(control)).Wait(70).Run();

    /// <summary>
    /// A count of 1 is left out: three bandages give "Bandage 3", one rope gives "Rope", an empty
    /// cell gives "".
    /// </summary>
    static string Describe(Item? item) => item is null ? "" : item.Count == 1 ? item.Prototype!.Name : $"{item.Prototype!.Name} {item.Count}";

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var thing in Carried)
            Game.World.PlayerCharacter!.Character.Inventory.Add(BagScene.Make(thing), false);
        foreach (var recipe in Known)
            Game.World.AddRecipe(App.Current.Assets.Load<CraftProto>("Entities/Craft/" + recipe)!, false);
        Game.World.HUD.ShowInventory();
        // The bag gets a frame after it is shown before its tab is switched, and the tab another
        // before a recipe button is pressed.
        yield return Wait.NextFrame;
        Bag.CraftTab.IsOn = true;
        yield return Wait.NextFrame;
        Bag.CraftLogic.GetCraftItemBtn(3).Activate();
    }
}
