/*
 * Sets two grids side by side, each showing one inventory, and checks that dragging between them
 * neither loses nor doubles a thing. Open builds the window once the world is running and leaves a
 * drag half done for the picture, which Check has to let go of first. Inventories and grids do not
 * follow each other here: the drop handler made in Grid moves the item in both, and the two must
 * stay in step.
 */
using Xunit;
using Zelk.Engine;
using Zelk.UI.Utils;

namespace Zelk.Gallery;

/// <summary>A backpack and a chest. Drag things from one to the other; nothing gets lost, whatever comes between.</summary>
public sealed class ItemsScene : GalleryScene
{
    static readonly string[] Things =
    [
        "Item/Tokens 214", "Ammo/Ammo_9mm 24", "Weapon/Shotgun", "Explosive/Firebomb 3", "Weapon/Machete", "Consumable/Medkit", "Consumable/Bandage 5", "Consumable/Pills 8",
        "Consumable/Tin 4", "Consumable/Bread", "Consumable/Fish 2", "Consumable/Water 3", "Consumable/Mushroom 6", "Item/Lockpicks", "Item/Rope", "Item/Torch", "Item/Cell 2", "Item/Tape",
        "Item/Gears 11", "Item/Notebook", "Item/Shard", "Item/Wrench", "Consumable/Syringe 2", "Item/Matches 2", "Uniform/Helmet", "Uniform/Jacket", "Memo/Memo_Dam", "Weapon/Revolver",
        "Uniform/GasMask", "Item/Radio", "Item/Scanner", "Item/FishingRod",
    ];

    readonly Inventory pack = new(null);
    readonly Inventory chest = new(null);
    BackpackHUD left = null!;
    BackpackHUD right = null!;

    static PlayerHUD Hud => Game.World.HUD;

    public override void Build()
    {
        Cast.OpenWorld();
        Cast.Enter("Woman", "Player", new(7, 0, 9));
        foreach (var thing in Things)
            pack.Add(Make(thing), false);
        chest.Add(Make("Item/Geiger"), false);
        Game.World.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        // Open left the button pressed over a drag of the pills. It must be up before anything is
        // counted or dragged anew.
        Page.Play().Release(KeyCode.MouseLeft).Run();
        var all = Count();
        Drag(left.GetSlotByName("Shotgun")!, right);
        // The dropped thing becomes the last slot on the right, and its old slot on the left is
        // gone.
        Assert.Equal(("Shotgun", null), (right.GetAllSlots()[^1].Item!.Prototype!.Name, left.GetSlotByName("Shotgun")));

        // Beside everything.
        var rope = left.GetSlotByName("Rope")!;
        Page.Play().Drag(Page.Middle(rope.SceneObject), new(5, 5)).Run();
        // A drop outside both grids must leave the very same slot in place, not a new one with the
        // same thing.
        Assert.Same(rope, left.GetSlotByName("Rope"));

        // The canvas is switched off in the middle of a drag and stays off, so nothing that needs
        // the mouse on it can come after this.
        CutShort("Rope", () => Hud.m_Canvas.SceneObject.SetActive(false));
        Assert.Equal(all, Count());
    }

    void CutShort(string name, Action what)
    {
        var slot = left.GetSlotByName(name)!;
        Page.Play().MoveTo(Page.Middle(slot.SceneObject)).Press(KeyCode.MouseLeft).MoveTo(Page.Middle(right.SceneObject)).Run();
        // Makes sure a drag is really under way; otherwise the interruption would prove nothing.
        Assert.True(Hud.ItemDragging);
        what();
        App.Current.RunFrames(2);
        Page.Play().Release(KeyCode.MouseLeft).Run();
    }

    static Item Make(string thing)
    {
        // The number after the space is the count, and without one it is 1: "Item/Gears 11" loads
        // Entities/Item/Gears and makes 11.
        var parts = thing.Split(' ');
        var item = (Item)App.Current.Assets.Load<ItemProto>("Entities/" + parts[0])!.CreateEntity()!;
        item.Count = parts.Length > 1 ? int.Parse(parts[1]) : 1;
        return item;
    }

    static void Drag(InventorySlot from, BackpackHUD to) => Page.Play().Drag(Page.Middle(from.SceneObject), Page.Middle(to.SceneObject)).Run();

    /// <summary>
    /// Sums both sides, so a move between them changes nothing, while a lost thing lowers the total
    /// and a doubled one raises it.
    /// </summary>
    int Count() => pack.GetItems().Concat(chest.GetItems()).Sum(x => x.Count);

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.2f);
        Hud.GetCanvasesStackedSwitcher.Push(CanvasesSwitcher.CanvasKind.UI);
        var window = Page.Put("Items", Hud.m_Canvas.SceneObject, 100, 100, 1080, 500);
        window.Add<Frame>();
        left = Grid(window, 40, pack, chest);
        right = Grid(window, 560, chest, pack);
        // The drop handler compares locations when something is dropped, not when it is made, so
        // setting them after Grid is early enough. They must differ, or every drop would be
        // ignored.
        left.Location = InventorySlot.LocationType.Backpack;
        right.Location = InventorySlot.LocationType.BackpackSecond;
        left.Show(pack);
        right.Show(chest);
        yield return Wait.NextFrame;
        Page.Play().MoveTo(Page.Middle(left.GetSlotByName("Pills")!.SceneObject)).Press(KeyCode.MouseLeft).MoveTo(new(700, 400), 20).Wait(1000);
    }

    BackpackHUD Grid(SceneObject window, float x, Inventory own, Inventory other)
    {
        var grid = App.Current.Assets.Load<Template>("UI/Inventory/Grid")!.Instantiate(window).Get<BackpackHUD>()!;
        RectNode.Of(grid.SceneObject)!.Box = new(x, 60, 480, 380);
        grid.SceneObject.Add<InventoryDropZone>().OnDrop = slot =>
        {
            // A thing let go over its own grid stays as it is.
            if (slot.Location == grid.Location)
                return;
            other.Remove(slot.Item!);
            own.Add(slot.Item!, false);
            grid.AddSlot(slot.Item!);
            (grid == left ? right : left).RemoveSlot(slot);
        };
        return grid;
    }
}
