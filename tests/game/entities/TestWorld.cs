/*
 * Builds a running game for tests on top of a TestApp: the constructor writes prototypes and an
 * animation, starts Game, adds a player and runs one frame. A test then writes its own prototypes
 * with Proto and turns them into items with Make, which loads by the same folder and name. The
 * static helpers build a level, a character or a ring entry in whatever application and world are
 * current, so one must be running first.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>A running world with a player, and prototypes of a test's own.</summary>
public sealed class TestWorld : IDisposable
{
    public TestWorld()
    {
        Test = new TestApp();
        Application.Language = "en";
        Localization.Setup("none", true);
        // The empty fields argument leaves each of these with only its type and the localization
        // key "fallback".
        foreach (var (folder, type) in new[]
        {
            ("Item", "ItemProto"), ("Weapon", "WeaponProto"), ("Ammo", "AmmoProto"), ("Consumable", "ConsumableProto"), ("Memo", "MemoProto"),
            ("Uniform", "UniformProto"), ("Explosive", "ExplosiveProto"), ("Chest", "ChestProto"), ("Door", "DoorProto"), ("Creature", "CreatureProto"),
        })
            Proto(folder, "Fallback", type, "");
        // Character loads this controller by path without its extension, so it has to be written
        // before the player is made.
        Test.Write("Animations/Standing.controller", """{ "layers": [{ "states": [{ "name": "Idle", "tag": "Idle" }] }] }""");
        Game = new SceneObject("Game").Add<Game>();
        Player = Character("Player");
        Player.Character.Caps.Set(Zelk.Character.CharacterCaps.Player);
        Test.App.RunFrames(1);
    }

    public TestApp Test { get; }

    public Game Game { get; }

    public CharacterComponent Player { get; }

    public void Dispose() => Test.Dispose();

    /// <summary>
    /// The fields are raw JSON members without outer braces or a leading comma; the comma is added
    /// only when there are some, so an empty string still gives a valid object.
    /// </summary>
    public void Proto(string folder, string name, string type, string fields) =>
        Test.Write($"Entities/{folder}/{name}.asset", $$"""{ "type": "{{type}}", "localization": "{{name.ToLowerInvariant()}}" {{(fields.Length > 0 ? "," + fields : "")}} }""");

    public T Make<T>(string folder, string name, int count = 1) where T : Item
    {
        // Proto must have written the asset before; the cast below throws if its prototype creates
        // another kind of entity than T.
        var proto = ResourceManager.Load<ItemProto>($"Entities/{folder}/{name}", ResourceManager.EXT_ASSET);
        var item = (T)proto!.CreateEntity()!;
        item.Count = count;
        return item;
    }

    /// <summary>A square level, whose cells can all be walked or none of them.</summary>
    public static Pathfinder Level(int side, bool walkable)
    {
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (side, side);
        // Width and height are set before the map is created from them. With walkable false the
        // loop is skipped, and the cells stay as CreateMap left them.
        grid.CreateMap(true);
        if (walkable)
            foreach (var cell in grid.Map)
                cell.walkable = true;
        return grid;
    }

    /// <summary>Somebody who stands and walks without a model.</summary>
    public static CharacterComponent Character(string name)
    {
        var component = new SceneObject(name).Add<CharacterComponent>();
        component.SceneObject.Add<CharacterSkeleton>();
        component.SceneObject.Add<Animator>().Controller = App.Current.Assets.Load<AnimationController>("Animations/Standing");
        // The prototype is made in memory, so no Creature asset is needed for the name.
        component.SetEntity(new Character { CharProto = new CharacterProto { Name = name } });
        return component;
    }

    /// <summary>An unseen entry for the ring of actions. Add all before the ring is first asked for anything.</summary>
    public static void RingEntry(ContextMenuHUD.MenuType type, Vector2 direction)
    {
        var entry = new SceneObject(type.ToString(), Zelk.Game.World.HUD.ContextMenu.SceneObject);
        entry.Add<RectNode>().AnchoredPosition = direction * 80;
        entry.Add<UMenuBtnHUD>().menuType = type;
    }
}
