/*
 * Checks what the player does on reaching a target: picking a lock, keeping up with somebody who
 * moves, and looting the dead. The constructor declares the prototypes, gives two characters the
 * same body and runs a frame before placing them, and the tests act from there. Stand puts a
 * character on a cell of the level, and the frames a test runs carry the walk on.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>What characters walk to first and do on arrival.</summary>
public sealed class ActionTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Pathfinder grid = TestWorld.Level(10, walkable: true);
    readonly CharacterComponent player;
    readonly CharacterComponent other;

    public ActionTests()
    {
        world.Proto("Chest", "Box", "ChestProto", "");
        world.Proto("Creature", "Body", "CreatureProto", "");
        player = world.Player;
        player.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Body", ResourceManager.EXT_ASSET);
        other = TestWorld.Character("Other");
        other.Character.creatureProto = player.Character.creatureProto;
        other.SceneObject.Add<CapsuleCollider>();
        world.Test.App.RunFrames(1);
        Stand(player, 1, 1);
        Stand(other, 7, 1);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Failing costs the same 2 action points as opening, 9 down to 7, and leaves the level as it
    /// was; a lock of level 0 costs nothing and tells nothing. The third and fourth rows differ
    /// only in science, 0 against 40, which decides for this electronic lock.
    /// </summary>
    [Theory]
    [InlineData(9, "Mechanical", 3, 0, "notification.locker.noskill", 9)]
    [InlineData(9, "Mechanical", 60, 0, "notification.locker.open", 0)]
    [InlineData(120, "Electronic", 100, 0, "notification.locker.noskill", 120)]
    [InlineData(120, "Electronic", 100, 40, "notification.locker.open", 0)]
    [InlineData(0, "Mechanical", 60, 0, "", 0)]
    public void A_lock_gives_way_to_skill(int level, string type, int picking, int science, string told, int left)
    {
        var stats = player.Character.GetProtoStats()!;
        stats.PerksObservable.Add(Perk.SP_Lockpick);
        // The bonus is the gap between the wanted and the present value, so the stat ends at
        // picking: from 20, a wanted 3 adds -17. The perk is added first, so whatever it changes
        // is already counted.
        stats.AddSkilBonus(Skill.Lockpick, picking - player.Character.Stats.Lockpick);
        stats.AddSkilBonus(Skill.Science, science - player.Character.Stats.Science);
        var box = new SceneObject("Box") { Position = player.Position + Vector3.UnitX }.Add<ChestComponent>();
        box.LoadEntity($$"""{"class":"Chest","proto":"Box","lockLevel":"{{level}}","lockType":"{{type}}"}""");
        player.Character.AP = 9;
        new CharacterComponent.LockpickAction(box).Do(player);
        Assert.Equal((told, left, level == 0 ? 9 : 7), (Game.World.HUD.Log.Lines.LastOrDefault() ?? "", box.chest!.lockLevel, player.Character.AP));
    }

    [Fact]
    public void Whoever_wants_to_talk_follows_who_walks_on()
    {
        player.Use(other);
        var first = player.Path[^1];
        world.Test.App.RunFrames(10);
        Stand(other, 7, 7);
        world.Test.App.RunFrames(2);
        Assert.NotEqual((first.x, first.y), (player.Path[^1].x, player.Path[^1].y));
        // The distance of at least 2 after the long wait shows that a stopped player does not walk
        // up to the other after all.
        player.StopAction();
        player.Stop(false);
        world.Test.App.RunFrames(120);
        Assert.InRange(player.GetTargetDistance(other.Position), 2u, 9u);
    }

    [Fact]
    public void What_nobody_takes_stays_on_the_dead()
    {
        world.Proto("Weapon", "Club", "WeaponProto", "\"collectable\": false");
        var second = TestWorld.Character("Second");
        second.Character.creatureProto = player.Character.creatureProto;
        world.Test.App.RunFrames(1);
        // This is the cell where the first body lies too, and things of the dead are pooled there.
        Stand(second, 7, 1);
        foreach (var body in new[] { other, second })
        {
            body.Character.MainItem[0] = world.Make<Weapon>("Weapon", "Club");
            body.Character.Inventory.Add(new Item(), false);
            body.Kill(CharacterComponent.KillMode.SetAsDead);
        }
        player.DoPocket(other, false);
        Assert.Equal((1, 1), (Count(other), Count(second)));
        // What the second one carried was laid together with the rest.
        Assert.Equal((2, 0), (other.Character.Inventory.Count, second.Character.Inventory.Count));

        static int Count(CharacterComponent body) => body.Character.MainItem.Count(x => x is not null);
    }

    void Stand(CharacterComponent who, int x, int y)
    {
        who.Position = grid.FindNodeByCell(x, y)!.GetPosition();
        // The result is not used; the call follows the new position so that the character is
        // placed by it and not by the old one.
        who.Cell();
    }
}
