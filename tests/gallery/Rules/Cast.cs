using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Puts real characters of the game into a scene: with a world to live in, and what they hold.</summary>
static class Cast
{
    /// <summary>Ground of so many cells a side, all of it free to walk on.</summary>
    public static void OpenWorld(int side = 40)
    {
        Localization.Setup("en", true);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (side, side);
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
            cell.walkable = true;
    }

    /// <summary>Nobody here has anything against the player, until a scene wants it so.</summary>
    public static CharacterComponent Enter(string body, string who, Vector3 at, float yaw = 180, string weapon = "", bool shield = false, bool learns = false)
    {
        var made = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Rotations.Yaw(yaw)).Get<CharacterComponent>()!;
        var caps = who == "Player" ? "\"caps\":\"Player\",\"fraction\":\"player\"" : "\"fraction\":\"settlers\"";
        made.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{who}}",{{caps}}}""");
        if (weapon.Length > 0)
            made.Character.MainItem[0] = (Item)App.Current.Assets.Load<WeaponProto>("Entities/Weapon/" + weapon)!.CreateEntity()!;
        if (shield)
            made.Character.Rucksack = (Uniform)App.Current.Assets.Load<UniformProto>("Entities/Uniform/DoorShield")!.CreateEntity()!;
        if (who == "Player" && !learns)
            Game.World.TutorialController.Skip(made);
        return made;
    }

    /// <param name="kind">Folder and name: Item/Rope.</param>
    public static Item Make(string kind, int count = 1)
    {
        var made = (Item)App.Current.Assets.Load<ItemProto>("Entities/" + kind)!.CreateEntity()!;
        made.Count = count;
        return made;
    }
}
