/*
 * Checks chests, doors and other breakable things: how they take damage, how locks give way to
 * blows, keys and codes, and what doors do to the path grid. The constructor writes the shared
 * prototypes and records each lock event in order, so tests can compare the whole list. Show
 * builds a component from a saved record, while tests that need a doorway or an Openable
 * instantiate a template. Opening goes through Use and then DoAction, and a coded door also waits
 * for the pin menu to be finished.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class LockerTests : IDisposable
{
    readonly TestWorld world = new();
    readonly List<GameEvents.LockInteractEventType> locks = [];

    public LockerTests()
    {
        world.Proto("Item", "Key", "ItemProto", "");
        world.Proto("Chest", "Locker", "ChestProto", "\"hitPoints\": 20, \"damageTreshold\": 3, \"lockerKey\": \"Entities/Item/Key\"");
        world.Proto("Door", "Gate", "DoorProto", "\"hitPoints\": 20");
        Game.World.gameEvents.onLockInteractEvent += (_, kind) => locks.Add(kind);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Blows_crack_a_lock_and_then_break_the_chest_once()
    {
        var broken = 0;
        Game.World.gameEvents.onDestroyDestructible += _ => broken++;
        var component = Show<ChestComponent>("""{"class":"Chest","proto":"Locker","lockLevel":"10"}""");
        var chest = component.chest!;
        // The threshold of 3 is taken off each blow, so a blow of 3 does nothing and one of 12
        // leaves 9.
        component.ApplyDamage(3);
        Assert.Equal(0, chest.damage);
        component.ApplyDamage(12);
        Assert.Equal((9, 10), (chest.damage, chest.lockLevel));
        // Adds 5 - 3 = 2 and brings the damage to 11, past the lock level of 10. The lock cracks,
        // its level drops to 0, and the chest itself holds until its 20 hit points are used up.
        component.ApplyDamage(5);
        Assert.Equal((11, 0), (chest.damage, chest.lockLevel));
        Assert.Equal([GameEvents.LockInteractEventType.LockCrack], locks);
        component.ApplyDamage(30);
        // The first of these blows adds 27 and breaks the chest at 38. The second must add nothing
        // and raise no second event, although the component is still there until the frames below
        // have run.
        component.ApplyDamage(30);
        Assert.Equal((38, 1, false), (chest.damage, broken, component == null));
        world.Test.App.RunFrames(20);
        Assert.True(component == null);
    }

    [Fact]
    public void What_is_broken_breaks_no_more()
    {
        var broken = 0;
        Game.World.gameEvents.onDestroyDestructible += _ => broken++;
        // With removeOnDestroy off the broken barrel stays in the scene, so it has to refuse
        // further damage and can no longer be targeted.
        world.Proto("Interactive", "Barrel", "InteractiveProto", "\"hitPoints\": 5, \"removeOnDestroy\": false");
        var barrel = Show<InteractiveComponent>("""{"class":"Interactive","proto":"Barrel"}""");
        barrel.ApplyDamage(9);
        barrel.ApplyDamage(9);
        Assert.Equal((1, 9, false), (broken, barrel.interactive!.damage, barrel.CanTargetable()));
    }

    [Fact]
    public void A_chest_opens_with_its_key_and_refuses_without()
    {
        // The key lies inside the locked chest, where it must not help. Only the one in the
        // opener's hand does.
        var component = Show<ChestComponent>("""{"class":"Chest","proto":"Locker","lockLevel":"10","inventory":[{"class":"Item","proto":"Key","count":"4"}]}""");
        var opener = world.Player.Character;
        opener.AP = 10;
        component.Use(world.Player);
        world.Player.DoAction();
        // The refused try costs 2 points. The second try, with the key, leaves the points at 8.
        Assert.Equal((8, false, 10), (opener.AP, component.chest!.touched, component.chest.lockLevel));
        opener.MainItem[0] = world.Make<Item>("Item", "Key");
        component.Use(world.Player);
        world.Player.DoAction();
        Assert.Equal((8, true, 0), (opener.AP, component.chest.touched, component.chest.lockLevel));
        Assert.Equal([GameEvents.LockInteractEventType.LockOpen], locks);
    }

    [Fact]
    public void A_door_shuts_its_doorway_but_not_on_somebody()
    {
        var grid = TestWorld.Level(4, walkable: false);
        world.Test.Write("Doors/Gate.template", """
            {
              "name": "Gate", "Openable": {}, "ClipPlayer": {}, "PathPoints": { "points": ["#Way"] },
              "DoorComponent": { "mEntityData": "{\"class\":\"Door\",\"proto\":\"Gate\",\"open\":\"true\"}" },
              "children": [ { "name": "Way", "position": [3, 0, 3] } ]
            }
            """);
        var door = world.Test.App.Assets.Load<Template>("Doors/Gate")!.Instantiate().Get<DoorComponent>()!;
        var way = grid.FindNode(new Vector3(3, 0, 3))!;
        // The door puts its doorway into the grid while frames run, so one has to pass before the
        // node is read.
        world.Test.App.RunFrames(1);
        Assert.Equal((true, false), (door.IsOpen, way.lockable));
        // Any id but 0 marks the node as taken. While somebody stands there the door refuses to
        // close and stays open.
        way.busyId = 7;
        door.OpenOrClose();
        Assert.True(door.IsOpen);
        way.busyId = 0;
        // The doorway point is (3, 0, 3), but a position a little way off counts as the same
        // place.
        Assert.True(door.HasLockPoint(new Vector3(2.5f, 0, 3.9f)));
    }

    /// <summary>
    /// The right code, one with a wrong last digit, and -1, which here means that the player
    /// cancels.
    /// </summary>
    [Theory]
    [InlineData(1234, true, 3)]
    [InlineData(1230, false, 0)]
    [InlineData(-1, false, 0)]
    public void A_code_opens_what_it_belongs_to(int entered, bool opens, int experience)
    {
        world.Test.Write("Doors/Gate.template", """{ "name": "Gate", "position": [3, 0, 3], "Openable": {}, "DoorComponent": { "mEntityData": "{\"class\":\"Door\",\"proto\":\"Gate\",\"lockLevel\":\"10\",\"pin\":\"1234\"}" } }""");
        var door = world.Test.App.Assets.Load<Template>("Doors/Gate")!.Instantiate().Get<DoorComponent>()!;
        var opener = world.Player.Character;
        opener.AP = 10;
        Use(door);
        // The points are spent when the menu opens, so a wrong code or a cancel does not give them
        // back.
        Assert.Equal((8, true), (opener.AP, Game.World.HUD.pinMenu.IsShown));
        if (entered < 0)
            Game.World.HUD.pinMenu.Cancel();
        else
        {
            // Each wheel goes by ten times the value of its place, so 10000 turns the thousands.
            // For 1234 that is one step up, then two, then three.
            foreach (var (wheel, turns) in new[] { (10000, entered / 1000), (1000, entered / 100 % 10), (100, entered / 10 % 10) })
                for (var i = 0; i < turns; i++)
                    Game.World.HUD.pinMenu.Up(wheel);
            // The last wheel is turned downwards to show that it wraps: six steps down from 0 pass
            // 9, 8, 7, 6 and 5 and stop at 4. A digit of 0 takes ten steps, a full turn.
            for (var i = 0; i < 10 - (entered % 10); i++)
                Game.World.HUD.pinMenu.Down(10);
            Game.World.HUD.pinMenu.Done();
        }
        Assert.Equal((opens, opens ? 0 : 10, 8, false), (door.IsOpen, door.door!.lockLevel, opener.AP, Game.World.HUD.pinMenu.IsShown));
        Assert.Equal(experience, opener.GetProtoStats()!.ExperiencePointsObservable.Value);
        Assert.Equal(opens ? [GameEvents.LockInteractEventType.LockOpen] : [], locks);
        if (!opens)
            return;
        // With the lock at 0 the door needs no code any more, and using it again simply shuts it.
        Use(door);
        Assert.Equal((false, GameEvents.LockInteractEventType.LockClose), (door.IsOpen, locks[^1]));
    }

    [Fact]
    public void A_code_can_be_typed()
    {
        var told = 0;
        Game.World.HUD.pinMenu.Show(x => told = x);
        var keys = App.Current.Get<InputSource>().Play();
        // Five digits go into a code of four. The oldest falls out, so 4107 followed by 9 becomes
        // 1079. Keypad keys count like those of the top row.
        foreach (var key in new[] { KeyCode.Digit4, KeyCode.Digit1, KeyCode.Keypad0, KeyCode.Digit7, KeyCode.Digit9 })
            keys.Tap(key);
        keys.Run();
        Game.World.HUD.pinMenu.Done();
        Assert.Equal(1079, told);
    }

    [Fact]
    public void A_chest_counts_its_money_once_and_shows_dreamers_nothing()
    {
        world.Proto("Item", "Coin", "ItemProto", "");
        // Coins count as money only because this is the world's money prototype, so it has to be
        // set before the chest is opened.
        Game.World.m_MoneyProto = ResourceManager.Load<ItemProto>("Entities/Item/Coin", ResourceManager.EXT_ASSET);
        var component = Show<ChestComponent>("""{"class":"Chest","proto":"Locker","inventory":[{"class":"Item","proto":"Coin","count":"7"}]}""");
        component.Position = new Vector3(3, 0, 3);
        var opener = world.Player.Character;
        opener.AP = 5;
        // While hallucinating, the player pays the 2 points but the chest stays untouched and its
        // money uncounted. After the reset it is opened twice, and the 7 coins are counted once.
        opener.Hallucinating!.Bulk();
        Use(component);
        Assert.Equal((3, false), (opener.AP, component.chest!.touched));
        opener.Hallucinating.Reset();
        Use(component);
        Use(component);
        Assert.Equal((3, true, 7), (opener.AP, component.chest.touched, opener.results.GetData(CharacterResults.Data.CollectMoney)));
    }

    [Fact]
    public void A_broken_door_leaves_its_doorway_free()
    {
        var grid = TestWorld.Level(4, walkable: false);
        world.Test.Write("Doors/Gate.template", """
            { "name": "Gate", "Openable": {}, "PathPoints": { "points": ["#Way"] }, "children": [ { "name": "Way", "position": [3, 0, 3] } ],
              "DoorComponent": { "mEntityData": "{\"class\":\"Door\",\"proto\":\"Gate\",\"lockLevel\":\"10\"}" } }
            """);
        var door = world.Test.App.Assets.Load<Template>("Doors/Gate")!.Instantiate().Get<DoorComponent>()!;
        world.Test.App.RunFrames(1);
        var way = grid.FindNode(new Vector3(3, 0, 3))!;
        Assert.True(way.lockable);
        // A single blow of 20 passes the lock level of 10 and also uses up the hit points. The
        // lock counts as cracked for the player, and the doorway is freed although the door never
        // opened.
        door.ApplyDamage(20);
        Assert.Equal((false, false), (way.lockable, door.IsOpen));
        Assert.Equal([GameEvents.LockInteractEventType.LockCrack], locks);
        Assert.Equal(1, world.Player.Character.results.GetData(CharacterResults.Data.Unlock));
    }

    [Fact]
    public void Records_keep_what_they_do_not_know()
    {
        var door = (Door)Entity.LoadFromString("""{"class":"Door","proto":"Gate","lockLevel":"5","lockType":"Electronic","pin":"1234","damage":"2","fraction":"wardens"}""", null)!;
        door.m_Open = true;
        // Reading a second record keeps the level, the code and the lock type, since the first two
        // are missing and Magic is not a known type. The open state is different: without its
        // field it falls back to closed.
        door.Deserialize(JNode.Parse("""{"lockType":"Magic"}""")!);
        Assert.Equal((5, Locker.LockType.Electronic, 1234, false), (door.lockLevel, door.lockType, door.pinCode, door.m_Open));
        Assert.Equal("""{"class":"Door", "proto":"Gate", "open":"false", "lockLevel":"5", "lockType":"Electronic", "pin":"1234", "damage":"2", "fraction":"wardens"}""", Entity.SaveToString(door));
    }

    /// <summary>
    /// Loads the record before returning, so a test can use the entity inside at once. The
    /// prototype it names must have been written by then.
    /// </summary>
    static T Show<T>(string record) where T : EntityComponent, new()
    {
        var component = new SceneObject(typeof(T).Name).Add<T>();
        component.LoadEntity(record);
        return component;
    }

    /// <summary>There is no level to walk in.</summary>
    void Use(LockerComponent locker)
    {
        // Standing at the locker itself, the player is close enough for DoAction to act at once.
        world.Player.Position = locker.Position;
        locker.Use(world.Player);
        world.Player.DoAction();
    }
}
