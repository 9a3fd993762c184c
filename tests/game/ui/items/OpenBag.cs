using Zelk.Engine;
using static Zelk.InventorySlot;

namespace Zelk.Tests;

/// <summary>A player in front of the open inventory, with short words for what lies where.</summary>
public sealed class OpenBag : IDisposable
{
    readonly StockWorld world = new();

    public OpenBag()
    {
        App.Current.RunFrames(2);
        if (Bag.Backpack == null)
            Assemble();
        Bag.Show(Player);
        App.Current.RunFrames(2);
    }

    public static InventoryHUD Bag => Game.World.HUD.Inventory;

    public CharacterComponent Player => world.Player;

    public Inventory Pack => Player.Character.Inventory;

    public string Packed => Describe(Bag.Backpack);

    public string OnGround => Describe(Bag.Ground);

    public string InHand => Describe(Bag.MainItem.Cell!.Item);

    /// <summary>All that there is, wherever it is now.</summary>
    public string Everything
    {
        get
        {
            var character = Player.Character;
            var lying = Game.World.Entities.GetEntities<ItemComponent>().Select(x => x.item);
            var all = Pack.GetItems().Concat(Bag.Ground.GetAllSlots().Select(x => x.Item)).Concat(character.UpdateItems()).Concat(lying).OfType<Item>().Distinct();
            return string.Join(' ', all.GroupBy(x => x.Prototype!.Name).OrderBy(x => x.Key, StringComparer.Ordinal).Select(x => $"{x.Key} {x.Sum(y => y.Count)}"));
        }
    }

    public void Dispose() => world.Dispose();

    /// <summary>"Ammo/Ammo_9mm 24 Item/Rope": kinds, with a number where there are several pieces.</summary>
    public static List<Item> Make(string things)
    {
        var made = new List<Item>();
        foreach (var word in things.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (int.TryParse(word, out var count))
                made[^1].Count = count;
            else
                made.Add((Item)StockWorld.Load<ItemProto>("Entities/" + word).CreateEntity()!);
        }
        return made;
    }

    public void Fill(string pack, string ground = "", string hand = "")
    {
        foreach (var item in Make(pack))
            Bag.DropItemToBackpack(item);
        foreach (var item in Make(ground))
            Bag.DropItemToGround(item);
        if (hand.Length > 0)
            Bag.MainItem.Cell!.Setup(Make(hand)[0], LocationType.MainItem);
        Bag.ApplySlots();
    }

    /// <summary>The first cell with a thing of that name.</summary>
    public static InventorySlot Cell(string name) =>
        Game.World.HUD.SceneObject.GetAllInChildren<InventorySlot>().First(x => x.Item?.Prototype!.Name == name);

    static void Assemble()
    {
        Game.World.HUD.GetCanvasesStackedSwitcher.Push(UI.Utils.CanvasesSwitcher.CanvasKind.UI);
        Bag.SceneObject.SetParent(Game.World.HUD.m_Canvas.SceneObject);
        Bag.SceneObject.GetOrAdd<RectNode>().At = Anchor.Fill;
        Bag.Backpack = Grid(0, LocationType.Backpack);
        Bag.Ground = Grid(500, LocationType.BackpackSecond);
        Bag.BackpackZone = Bag.Backpack.SceneObject.Add<InventoryDropZone>();
        Bag.GroundZone = Bag.Ground.SceneObject.Add<InventoryDropZone>();
        Bag.MainItem = Cell(0, LocationType.MainItem);
        Bag.SecondItem = Cell(1, LocationType.SecondItem);
        Bag.RucksackItem = Cell(2, LocationType.RucksackItem);
        Bag.CapItem = Cell(3, LocationType.CapItem);
        Bag.ArmorItem = Cell(4, LocationType.ArmorItem);
        Bag.MaskItem = Cell(5, LocationType.MaskItem);
        Bag.MainItem.OnDrop = Bag.OnDropMainItem;
        Bag.BackpackZone.OnDrop = Bag.OnDropBackpack;
        Bag.GroundZone.OnDrop = Bag.OnDropGround;

        static BackpackHUD Grid(float x, LocationType location)
        {
            var grid = StockWorld.Load<Template>("UI/Inventory/Grid").Instantiate(Bag.SceneObject).Get<BackpackHUD>()!;
            RectNode.Of(grid.SceneObject)!.Box = new(x, 0, 480, 380);
            grid.Location = location;
            return grid;
        }

        static InventoryDropZone Cell(int place, LocationType location)
        {
            var cell = StockWorld.Load<Template>("UI/Inventory/Slot").Instantiate(Bag.SceneObject);
            RectNode.Of(cell)!.Box = new(place * 80, 500, 72, 72);
            cell.Get<InventorySlot>()!.Setup(null, location);
            return cell.Add<InventoryDropZone>();
        }
    }

    static string Describe(BackpackHUD grid) => string.Join(' ', grid.GetAllSlots().Select(x => Describe(x.Item)));

    public static string Describe(Item? item) => item is null ? "" : item.Count == 1 ? item.Prototype!.Name : $"{item.Prototype!.Name} {item.Count}";
}
