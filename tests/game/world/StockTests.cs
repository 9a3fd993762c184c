/*
 * Loops over the shipped assets and puts them through play: eating, lying in zones, saving and
 * loading, opening, dropping, exploding. The constructor builds the app on the real content,
 * instantiates the Game template, which the tests then reach through Game.World, and adds a player
 * by hand. Errors logged from then on gather in one list through Remember, and several tests end
 * by requiring that list to be empty. Loops that collect names or put them in the message tell
 * which asset failed.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>Plays with what the game ships.</summary>
public sealed class StockTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly List<string> errors = [];
    readonly CharacterComponent player;

    public StockTests()
    {
        // Log.Written is static, so Dispose has to unsubscribe; otherwise this instance would stay
        // referenced and go on collecting the errors of later tests. Field initialisers have run
        // by now, so what building the app logs is not recorded.
        Log.Written += Remember;
        Localization.Setup("en", true);
        Preferences.Set("Disable tutorial", 1);
        ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        // The player is a bare object with a character component and an entity read from JSON, not
        // a creature template. Tests that need animations or walking instantiate a creature of
        // their own.
        player = new SceneObject("Player").Add<CharacterComponent>();
        player.LoadEntity("""{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""");
        app.RunFrames(2);
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        app.Dispose();
    }

    [Fact]
    public void Everything_edible_can_be_survived_for_three_days()
    {
        var world = Game.World;
        // A fixed seed makes chance effects come out alike in each run.
        Rand.Seed(5);
        foreach (var proto in ResourceManager.LoadAll<ConsumableProto>("Entities/Consumable/", ResourceManager.EXT_ASSET))
        {
            if (proto.IsForEngines)
                continue;
            // Apply must report success for each consumable, except those meant for engines, which
            // are skipped above.
            Assert.True(((Consumable)proto.CreateEntity()!).Apply(player, null));
            // An hour passes after each thing, so effects overlap and the player keeps ageing
            // through the whole list.
            world.ScrollTime(WorldTime.HourInMs, false);
            app.RunFrames(1);
        }
        // 72 steps of one hour are the three days. They come on top of the hours spent eating, and
        // by their end no effect may be left.
        for (var hour = 0; hour < 72; hour++)
            world.ScrollTime(WorldTime.HourInMs, false);
        Assert.False(player.IsDead);
        Assert.Empty(player.Character.Effects);
        Assert.Empty(errors);
        // A text that is missing shows as its key.
        Assert.DoesNotContain(world.HUD.Log.Lines, x => x.StartsWith("notification.", StringComparison.Ordinal) || x.StartsWith("condition.", StringComparison.Ordinal));
    }

    [Fact]
    public void Places_notice_everybody_and_everything_that_lies_in_them()
    {
        // Far from the origin, so that what else stands in the scene does not touch the place.
        var place = new SceneObject("Place") { Position = new Vector3(500, 0, 500) };
        var volume = place.Add<BoxCollider>();
        (volume.Size, volume.IsTrigger) = (new Vector3(8), true);
        var zone = place.Add<GroundObjectsZone>();
        // Failures are collected rather than asserted one by one, so a single run lists all the
        // templates the zone missed.
        var unseen = new List<string>();
        foreach (var folder in new[] { "Creature", "Item", "Weapon", "Ammo", "Consumable", "Memo", "Uniform", "Explosive" })
            foreach (var template in ResourceManager.LoadAll<Template>($"Entities/{folder}/", ResourceManager.EXT_TEMPLATE))
            {
                var thing = template.Instantiate(place.Position, Quaternion.Identity);
                // The zone learns of a thing while frames run, so it cannot be asked right after
                // the instantiation.
                app.RunFrames(2);
                if (!zone.Objects.Contains(thing))
                    unseen.Add($"{folder}/{template.Name}");
                // Removed at once, so that the next template appears in an empty place.
                thing.DestroyNow();
            }
        Assert.Empty(unseen);
    }

    [Fact]
    public void Every_kind_of_record_comes_back_as_it_was()
    {
        var count = 0;
        foreach (var proto in ResourceManager.LoadAll<EntityProto>("Entities/", ResourceManager.EXT_ASSET))
        {
            // A prototype may make no entity; such a one is skipped and not counted.
            if (proto.CreateEntity() is not { } entity)
                continue;
            // Quotes, a line break and a backslash are characters that a text format has to
            // escape, so the note proves that they survive.
            entity.AddKeyValue("NOTE", "a \"b\"\n\\");
            // These checks do not exclude each other: an entity receives the values of each kind
            // it belongs to. Without them a record would hold mostly defaults, and a field lost in
            // loading could go unnoticed.
            if (entity is Item item)
                (item.Count, item.fraction) = (3, "wardens");
            if (entity is SkinItem worn)
                worn.skin = SkinItem.Skin.Skin_2;
            if (entity is Weapon weapon)
                (weapon.jam, weapon.shotMode) = (true, ShotMode.Burst);
            if (entity is Locker locker)
                (locker.lockLevel, locker.lockType, locker.pinCode, locker.damage) = (5, Locker.LockType.Electronic, 1234, 2);
            if (entity is Chest chest)
                chest.Inventory.Add(new Item { Prototype = Game.World.m_MoneyProto }, false);
            var record = Entity.SaveToString(entity);
            var read = Entity.LoadFromString(record, null);
            // Saving the loaded entity must give the same text as the first save, so a value that
            // loading drops or alters shows up as a difference.
            Assert.Equal((entity.GetType(), proto.Name, record), (read?.GetType(), read?.Prototype?.Name, Entity.SaveToString(read)));
            // A character is held only to the name of its prototype, compared above; the others
            // must share the very same prototype object.
            if (entity is not Character)
                Assert.Same(entity.Prototype, read!.Prototype);
            count++;
        }
        // Guards against a loop that passes because it found next to nothing to load.
        Assert.True(count > 50, $"only {count} kinds");
        Assert.Empty(errors);
    }

    [Fact]
    public void What_the_rules_play_is_there()
    {
        var (world, sounds) = (Game.World, Game.World.HUD.m_Sounds);
        Assert.True(world.m_MoneyProto != null && world.HUD.m_AudioSource != null && sounds.takeItem != null && sounds.m_Locked != null);
        var person = ResourceManager.Load<CreatureProto>("Entities/Creature/Woman", ResourceManager.EXT_ASSET)!.Template!.Instantiate();
        var animator = person.GetInChildren<Animator>()!;
        Assert.True(animator.HasState("Idle_Vomit"));
        // Empty triggers stand for no animation and are let through; any other must be a parameter
        // of the Woman's animator.
        string[] triggers = ["Use", "Pickup", .. ResourceManager.LoadAll<ConsumableProto>("Entities/Consumable/", ResourceManager.EXT_ASSET).Select(x => x.AnimationTrigger)];
        Assert.DoesNotContain(triggers, x => x.Length > 0 && !animator.HasParameter(x));
        foreach (var proto in ResourceManager.LoadAll<LockerProto>("Entities/", ResourceManager.EXT_ASSET))
        {
            var thing = proto.Template!.Instantiate();
            // The clip player may sit on a child, but the audio source and the place points below
            // are looked up on the root itself.
            Assert.True(thing.GetInChildren<ClipPlayer>().Exists(out var lid) && lid.Has("Open"), $"{proto.Name} does not open");
            Assert.True(thing.Get<AudioSource>() != null && thing.Get<PlacePoints>() != null, proto.Name);
        }
    }

    [Theory]
    [InlineData("Door", "SteelDoor")]
    [InlineData("Door", "PlankDoor")]
    [InlineData("Door", "Fallback")]
    [InlineData("Chest", "Crate")]
    [InlineData("Chest", "Locker")]
    [InlineData("Interactive", "Workbench")]
    public void Somebody_can_walk_up_to_a_thing_and_through_a_door(string kind, string name)
    {
        // Cells are two units wide and centred on odd coordinates: x 5 is column 2, z 11 is row 5
        // and z 1 is row 0.
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (6, 6);
        grid.CreateMap(true);
        // For a door, row 2 is a wall with one gap at column 2, so the doorway is the sole link
        // between the two halves of the grid. Other things stand on a fully walkable grid.
        foreach (var cell in grid.Map)
            cell.walkable = kind != "Door" || cell.y != 2 || cell.x == 2;
        var thing = ResourceManager.Load<EntityProto>($"Entities/{kind}/{name}", ResourceManager.EXT_ASSET)!;
        // z 6 is the border between rows 2 and 3, where a door hangs; other things stand at z 5,
        // the middle of row 2.
        var shown = thing.Template!.Instantiate(new Vector3(5, 0, kind == "Door" ? 6 : 5), Quaternion.Identity).Get<EntityComponent>()!;
        shown.SetEntity(thing.CreateEntity()!);
        var walker = ResourceManager.Load<CreatureProto>("Entities/Creature/Man", ResourceManager.EXT_ASSET)!.Template!.Instantiate().Get<CharacterComponent>()!;
        walker.LoadEntity("""{"class":"Character","proto":"Man","character":"Player"}""");
        walker.Position = new Vector3(5, 0, 11);
        app.RunFrames(2);
        // Once frames have run, the door must have marked the gap's cell as lockable.
        if (kind == "Door")
            Assert.True(grid.FindNodeByCell(2, 2)!.lockable);
        // The walker starts about six units away, so using the thing includes the walk to it.
        shown.Use(walker);
        app.RunFrames(400);
        var distance = Vector3.Distance(walker.Position, shown.Position);
        Assert.True(distance < 3.5f, $"{distance} m away");
        if (shown is ChestComponent { chest: { } chest })
            Assert.True(chest.touched && chest.open);
        // What follows concerns doors alone; for the rest, arriving close enough is the end of the
        // test.
        if (shown is not DoorComponent door)
            return;
        Assert.True(door.IsOpen);
        walker.MoveTo(new Vector3(5, 0, 1), 0, false);
        app.RunFrames(400);
        Assert.Equal((2, 0), (walker._cell.X, walker._cell.Y));
        // The door was last seen open, so this closes it. The walker must open it again on the way
        // from row 0 back to row 5, which is why it is open at the end.
        door.OpenOrClose();
        walker.MoveTo(new Vector3(5, 0, 11), 0, false);
        app.RunFrames(500);
        Assert.Equal((2, 5, true), (walker._cell.X, walker._cell.Y, door.IsOpen));
    }

    [Fact]
    public void Everything_can_be_laid_down_and_taken_again()
    {
        var inventory = player.Character.Inventory;
        player.Position = new Vector3(5, 0, 5);
        foreach (var proto in ResourceManager.LoadAll<ItemProto>("Entities/", ResourceManager.EXT_ASSET))
        {
            // Without a model there is nothing to lay on the ground.
            if (proto is WeaponProto { HasModel: false })
                continue;
            var item = (Item)proto.CreateEntity()!;
            inventory.Add(item, false);
            player.DropItem(item);
            Assert.True(inventory.IsEmpty && item.EntityComponent is ItemComponent, $"{proto.Name} cannot be laid down");
            item.EntityComponent!.Use(player);
            // No frame runs between Use and the check, so DoAction has to carry out the taking at
            // once.
            player.DoAction();
            // Compares by reference: the very item that was dropped must return, not an equal
            // copy.
            Assert.True(inventory.ContainsByRef(item), $"{proto.Name} cannot be taken");
            // The next round asserts an empty inventory after its drop, so this one must leave
            // none behind.
            inventory.Clear();
        }
        // Gives the components of taken items time to go before the world is asked for leftovers.
        app.RunFrames(20);
        Assert.Empty(Game.World.Entities.GetEntities<ItemComponent>());
        Assert.Empty(errors);
    }

    [Fact]
    public void Blasts_and_shots_leave_nothing_behind()
    {
        // Roots are counted before anything is dropped or fired, and the scene must come back to
        // this number.
        var before = app.Scene.Roots.Count();
        foreach (var proto in ResourceManager.LoadAll<ExplosiveProto>("Entities/Explosive/", ResourceManager.EXT_ASSET))
        {
            var bomb = (Explosive)proto.CreateEntity()!;
            player.Character.Inventory.Add(bomb, false);
            player.DropItem(bomb);
            // No frame runs inside the loops, so the bombs and shots all play out together in the
            // frames further down.
            bomb.SetTimer(0);
        }
        foreach (var proto in ResourceManager.LoadAll<WeaponProto>("Entities/Weapon/", ResourceManager.EXT_ASSET))
            if (proto.HasModel && proto.Template!.Instantiate() is var shown && shown.Get<WeaponLink>().Exists(out var link))
            {
                link.Shot();
                shown.Destroy();
            }
        app.RunFrames(10);
        // Proves that effects did appear. Without it, blasts that make nothing would pass the last
        // check too.
        Assert.True(app.Scene.Roots.Count() > before);
        app.RunFrames(60 * 12);
        Assert.Equal(before, app.Scene.Roots.Count());
        Assert.Empty(errors);
    }

    /// <summary>
    /// Taking is spread over the animation. At frame 25 the hand is still on its way and the
    /// inventory empty, at 50 the stone is inside while the animation goes on, and by 95 the picker
    /// is idle again.
    /// </summary>
    [Fact]
    public void A_thing_is_in_the_pocket_when_the_hand_has_reached_it()
    {
        var picker = ResourceManager.Load<CreatureProto>("Entities/Creature/Woman", ResourceManager.EXT_ASSET)!.Template!.Instantiate().Get<CharacterComponent>()!;
        picker.LoadEntity("""{"class":"Character","proto":"Woman","character":"Player"}""");
        picker.Position = new Vector3(8, 0, 8);
        var lying = new SceneObject("Stone") { Position = new Vector3(9, 0, 9) }.Add<ItemComponent>();
        lying.SetEntity(new Item());
        app.RunFrames(5);
        lying.Use(picker);
        app.RunFrames(25);
        Assert.Equal((true, false), (picker.Character.Inventory.IsEmpty, picker.InIdleState));
        app.RunFrames(25);
        Assert.Equal((1, false), (picker.Character.Inventory.Count, picker.InIdleState));
        app.RunFrames(45);
        Assert.True(picker.InIdleState);
        // Cut short by something else, it is done all the same.
        var done = false;
        picker.UseAnim(() => done = true, "Use");
        app.RunFrames(10);
        // Interrupts the animation after 10 frames. The callback must still run, or an action cut
        // short would be lost.
        picker.PlayAnim("Idle");
        app.RunFrames(200);
        Assert.Equal((true, true), (done, picker.InIdleState));
    }

    void Remember(LogEntry entry)
    {
        // Relies on the order of LogKind: Error and the kinds above it count, lesser entries do
        // not fail a test.
        if (entry.Kind >= LogKind.Error)
            errors.Add(entry.Message);
    }
}
