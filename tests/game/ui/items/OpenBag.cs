using System.Numerics;
using Zelk.Engine;
using static Zelk.InventorySlot;

namespace Zelk.Tests;

/// <summary>A player in front of the open inventory, with short words for what lies where.</summary>
public sealed class OpenBag : IDisposable
{
    readonly StockWorld world = new();

    public OpenBag()
    {
        // A level, and not the main menu, which answers keys by itself.
        Game.World.mLevelName = "Stock";
        App.Current.RunFrames(2);
        // It would explain the screen first.
        Preferences.Set("Disable tutorial", 1);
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

    public CharacterComponent AddMate()
    {
        var mate = world.Enter("Man", "Stray", Player.Position + Vector3.UnitX * 2);
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        return mate;
    }

    public CharacterComponent AddStranger() => world.Enter("Man", "Stray", Player.Position + (Vector3.UnitX * 8));

    /// <summary>The cell with a thing of that name: in the backpack, or else wherever it is.</summary>
    public static InventorySlot Cell(string name) =>
        Bag.Backpack.GetSlotByName(name) ?? Bag.SceneObject.GetAllInChildren<InventorySlot>().First(x => x.Item?.Prototype!.Name == name);

    static string Describe(BackpackHUD grid) => string.Join(' ', grid.GetAllSlots().Select(x => Describe(x.Item)));

    public static string Describe(Item? item) => item is null ? "" : item.Count == 1 ? item.Prototype!.Name : $"{item.Prototype!.Name} {item.Count}";
}
