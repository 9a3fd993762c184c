/*
 * Builds a running game around a level of 128 by 128 cells and fills it in a fixed, repeatable
 * way. The constructor does it all: it loads the Game template, makes the ground and the player,
 * and adds the rest after two frames, so that Game is ready for use when it returns. Places are
 * plain numbers that At turns into positions, and things are dealt out from one list by index. The
 * App belongs to this object and ends with Dispose.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>A level with more in it than any of the game's own: 60 people, 300 chests full of things, 1,500 things on the ground.</summary>
public sealed class BigLevel : IDisposable
{
    const int Side = 128;

    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public BigLevel()
    {
        Localization.Setup("en", true);
        Game = ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<Game>()!;
        TestWorld.Level(Side, walkable: true);
        Person("Player", "Woman", """, "caps":"Player", "fraction":"player" """, 0);
        app.RunFrames(2);
        Game.mLevelName = "Big";
        // Place instantiates the template of each thing, so those without one have to be left out.
        var things = ResourceManager.LoadAll<ItemProto>("Entities/", ResourceManager.EXT_ASSET).Where(x => x.Name != "Fallback" && x.Template != null).ToArray();
        var chest = ResourceManager.Load<ChestProto>("Entities/Chest/Chest", ResourceManager.EXT_ASSET)!;
        // The player has place 0, so the others begin at 1. Person i gets the 12 things from index
        // i on, which gives neighbours different loads.
        for (var i = 0; i < 60; i++)
            Fill(Person("Settler" + i, "Man", """, "fraction":"wardens" """, i + 1).Character.Inventory, things, i, 12);
        for (var i = 0; i < 300; i++)
            Fill(((Chest)Place(chest, i).Entity!).Inventory, things, i, 8);
        // Chests and loose things both count their places from 0, so the first 300 things lie
        // where the chests stand.
        for (var i = 0; i < 1500; i++)
            Place(things[i % things.Length], i);
        app.RunFrames(2);
    }

    public Game Game { get; }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The text in more is put into the JSON as it is, right after the last field, and has to begin
    /// with a comma. The factor 7 spreads people out: the last one, 60, stands at place 420.
    /// </summary>
    static CharacterComponent Person(string name, string body, string more, int place)
    {
        var person = new SceneObject(name) { Position = At(place * 7) }.Add<CharacterComponent>();
        person.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"Settler"{{more}}}""");
        return person;
    }

    static EntityComponent Place(EntityProto proto, int place)
    {
        var made = proto.Template!.Instantiate(At(place), Quaternion.Identity);
        made.Name = proto.Name + " " + place;
        var component = made.Get<EntityComponent>()!;
        component.SetEntity(proto.CreateEntity()!);
        return component;
    }

    /// <summary>
    /// The index wraps around, so the list may be shorter than count. It must not be empty, as the
    /// remainder by zero would throw.
    /// </summary>
    static void Fill(Inventory inventory, ItemProto[] things, int from, int count)
    {
        for (var i = 0; i < count; i++)
            inventory.Add((Item)things[(from + i) % things.Length].CreateEntity()!, false);
    }

    /// <summary>
    /// Rows hold 126 places, two fewer than Side. Place 0 is (1, 0, 1), 125 is (251, 0, 1), and 126
    /// begins the next row at (1, 0, 3).
    /// </summary>
    static Vector3 At(int place) => new((place % (Side - 2) * 2) + 1, 0, (place / (Side - 2) * 2) + 1);
}
