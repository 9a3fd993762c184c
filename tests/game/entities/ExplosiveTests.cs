/*
 * Plays out timed explosives in a running world and checks who gets hurt and what becomes of the
 * mine. The constructor writes a Mine prototype and template and lays out a small unwalkable
 * level, and each test then puts mines in a pocket, a hand, a chest or on the ground, arms them
 * with SetTimer and steps frames until the fuse ends. Other tests skip the fuse and call
 * Game.World.ExplosionDamage on a grid node. The world and the grid are reached through statics,
 * Game.World and Pathfinder.Instance, so a TestWorld must exist before either is touched, and
 * Dispose closes it after each test.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

public sealed class ExplosiveTests : IDisposable
{
    readonly TestWorld world = new();

    public ExplosiveTests()
    {
        // Equal lower and upper damage leave nothing to chance, so tests can demand exact totals,
        // such as 5 times 4 for a carrier.
        world.Proto("Explosive", "Mine", "ExplosiveProto", "\"damageMin\": 5, \"damageMax\": 5, \"damageRadius\": 2");
        world.Test.Write("Entities/Explosive/Mine.template", """{ "name": "Mine", "ExplosiveComponent": {}, "ExplosiveLink": {} }""");
        TestWorld.Level(8, walkable: false);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_fuse_burns_in_any_pocket_and_only_the_last_one_counts()
    {
        var victim = TestWorld.Character("Victim");
        victim.Position = new Vector3(5, 0, 5);
        victim.Cell();
        // The victim is set down by hand and has not walked here, so the test itself enters its
        // path id on the node.
        Pathfinder.Instance!.FindNode(victim.Position)!.busyId = victim.GetPathId();
        var mine = world.Make<Explosive>("Explosive", "Mine");
        victim.Character.Inventory.Add(mine, false);
        // A negative time leaves the mine unarmed.
        mine.SetTimer(-1);
        Assert.False(mine.IsArmed);
        mine.SetTimer(1);
        // The later call replaces the earlier one. At 60 frames a second, 120 frames are 2
        // seconds: a 1 second fuse would be over, but the mine is still armed and has hurt nobody.
        // The next 90 frames bring the total to 3.5 seconds, past the 3 second fuse.
        mine.SetTimer(3);
        world.Test.App.RunFrames(120);
        Assert.True(mine.IsArmed);
        Assert.Equal(0, victim.Character.ReceivedDamage.Value);
        world.Test.App.RunFrames(90);
        Assert.Equal((false, true), (mine.IsArmed, victim.Character.Inventory.IsEmpty));
        // The carrier takes the blast four times.
        Assert.Equal(20, victim.Character.ReceivedDamage.Value);
        Assert.Empty(Game.World.Entities.GetEntities<ExplosiveComponent>());
    }

    [Fact]
    public void A_blast_in_the_hand_leaves_the_hand_empty()
    {
        var holder = TestWorld.Character("Holder");
        // Both hands hold a mine of the same kind, which shows that the blast clears just the slot
        // of the mine that went off and not its twin.
        var (mine, other) = (world.Make<Explosive>("Explosive", "Mine"), world.Make<Explosive>("Explosive", "Mine"));
        (holder.Character.MainItem[0], holder.Character.MainItem[1], mine.EntityComponent) = (other, mine, holder);
        mine.SetTimer(0);
        world.Test.App.RunFrames(6);
        Assert.Equal([other, null], holder.Character.MainItem);
    }

    [Fact]
    public void A_fuse_in_the_hand_burns_on_after_a_load()
    {
        var holder = TestWorld.Character("Holder");
        var mine = world.Make<Explosive>("Explosive", "Mine");
        holder.Character.MainItem[1] = mine;
        mine.SetTimer(1);
        // Saving and loading gives the holder a new Character with a new mine in it. The local
        // variable still points at the old one, so the checks below read the mine from the hand
        // slot again.
        holder.SetEntity(Entity.Load(Entity.Save(holder.Character), null)!);
        Assert.True(((Explosive)holder.Character.MainItem[1]!).IsArmed);
        world.Test.App.RunFrames(90);
        Assert.Null(holder.Character.MainItem[1]);
    }

    [Fact]
    public void A_blast_in_a_chest_empties_it_and_shakes_the_camera()
    {
        var camera = new SceneObject("Camera").Add<CameraControl>();
        camera.cinematicMode = true;
        var chest = new SceneObject("Chest") { Position = new Vector3(3, 0, 3) }.Add<ChestComponent>();
        chest.SetEntity(new Chest());
        var mine = world.Make<Explosive>("Explosive", "Mine");
        chest.chest!.Inventory.Add(mine, false);
        mine.SetTimer(0);
        world.Test.App.RunFrames(6);
        Assert.Equal((true, false, true), (chest.chest.Inventory.IsEmpty, mine.IsArmed, camera.HasShake));
        // The shake moves the camera off height 0 within six frames. After 70 more it has to be
        // back, and rounding to five places forgives what floating point leaves over.
        Assert.NotEqual(0, camera.SceneObject.Position.Y);
        world.Test.App.RunFrames(70);
        Assert.Equal((false, 0f), (camera.HasShake, MathF.Round(camera.SceneObject.Position.Y, 5)));
    }

    /// <summary>
    /// The disc reaches one cell less than the radius: radius 1 hits the centre cell alone, radius
    /// 3 hits the 13 cells within distance 2, and radius 5 the 49 within distance 4. SP_Dynamit
    /// adds one cell and 3 damage, so radius 3 grows to the 29 cells within distance 3, but it does
    /// so for Explosion and not for Fire.
    /// </summary>
    [Theory]
    [InlineData(1, 1, WeaponProto.DamageTypeParam.Explosion, Perk.None, 1, 10)]
    [InlineData(3, 1, WeaponProto.DamageTypeParam.Explosion, Perk.None, 13, 10)]
    [InlineData(5, 4, WeaponProto.DamageTypeParam.Fire, Perk.SP_Dynamit, 49, 10)]
    [InlineData(3, 4, WeaponProto.DamageTypeParam.Explosion, Perk.SP_Dynamit, 29, 13)]
    public void A_blast_reaches_a_disc_of_cells(int radius, int carried, WeaponProto.DamageTypeParam type, Perk perk, int cells, int damage)
    {
        var grid = Pathfinder.Instance!;
        (grid.Width, grid.Height) = (16, 16);
        // The size has to be set before the map is built from it. With 16 by 16 cells, a disc of
        // reach 4 round (8, 8) spans 4 to 12 and is not cut off by an edge.
        grid.CreateMap(true);
        var crowd = new List<CharacterComponent>();
        foreach (var cell in grid.Map)
        {
            var guest = TestWorld.Character("Guest");
            guest.Position = cell.GetPosition();
            guest.Cell();
            crowd.Add(guest);
        }
        var attacker = TestWorld.Character("Attacker");
        attacker.Character.GetProtoStats()!.PerksObservable.Add(perk);
        Assert.True(Game.World.ExplosionDamage(grid.FindNodeByCell(8, 8), attacker, radius, 10, 10, carried == 1, 0, type));
        // Sorted upwards, so the last entry is the heaviest hit. That is the one compared below,
        // because a carried blast counts four times for somebody at its centre.
        var hurt = crowd.Where(x => x.Character.ReceivedDamage.Value > 0).Select(x => x.Character.ReceivedDamage.Value).Order().ToList();
        Assert.Equal((cells, carried == 1 ? damage * 4 : damage), (hurt.Count, hurt[^1]));
        Assert.False(Game.World.ExplosionDamage(null, attacker, radius, 10, 10, false, 0, type));
        // The lowest possible radius must also return false; taking one from it would wrap round
        // to a huge positive number.
        Assert.False(Game.World.ExplosionDamage(grid.FindNodeByCell(8, 8), attacker, int.MinValue, 10, 10, false, 0, type));
    }

    /// <summary>
    /// 900 damage kills and 1 does not. A death leaves no battle behind, whether or not one was
    /// running before, while a survivor starts one with the player who caused the blast.
    /// </summary>
    [Theory]
    [InlineData(true, 900, false)]
    [InlineData(false, 900, false)]
    [InlineData(false, 1, true)]
    public void A_blast_begins_no_battle_with_the_dead(bool fights, int damage, bool begins)
    {
        var (battle, victim) = (Game.World.battle, TestWorld.Character("Victim"));
        victim.Position = new Vector3(5, 0, 5);
        victim.Cell();
        if (fights)
        {
            battle.ToBattle(world.Player, false);
            battle.ToBattle(victim, false);
        }
        Game.World.ExplosionDamage(Pathfinder.Instance!.FindNode(victim.Position), world.Player, 1, damage, damage, false, 0, WeaponProto.DamageTypeParam.Explosion);
        Assert.Equal((damage > 1, begins), (victim.IsDead, battle.InBattle));
    }

    [Fact]
    public void Nobody_fights_over_a_blast_at_their_own_feet()
    {
        world.Player.Cell();
        // The player is both attacker and target here. The damage still lands, once and not four
        // times, since the blast is not marked as carried.
        Assert.True(Game.World.ExplosionDamage(Pathfinder.Instance!.FindNode(world.Player.Position), world.Player, 1, 1, 1, false, 0, WeaponProto.DamageTypeParam.Explosion));
        Assert.Equal((1, false), (world.Player.Character.ReceivedDamage.Value, Game.World.battle.InBattle));
    }

    [Fact]
    public void Whoever_carries_a_burning_fuse_drops_it_before_a_trade()
    {
        var trader = TestWorld.Character("Trader");
        trader.Position = new Vector3(5, 0, 5);
        var (armed, unarmed) = (world.Make<Explosive>("Explosive", "Mine"), world.Make<Explosive>("Explosive", "Mine"));
        trader.Character.Inventory.Add(unarmed, false);
        // Sixty seconds cannot run out during the test, so the mine can only leave the inventory
        // through the check below. It is armed before it is added, which keeps it from merging
        // with the unarmed one.
        armed.SetTimer(60);
        trader.Character.Inventory.Add(armed, false);
        // The first letter of this method's name is a Cyrillic one, so a call typed with a Latin C
        // does not compile.
        trader.Character.Inventory.СheckForSuspiciousItems();
        Assert.Equal([unarmed], trader.Character.Inventory.GetItems());
        var lying = Assert.Single(Game.World.Entities.GetEntities<ExplosiveComponent>());
        // The very same mine lies where its carrier stands, raised by 0.2.
        Assert.Equal((armed, new Vector3(5, 0.2f, 5)), (lying.Entity, lying.Position));
    }

    [Fact]
    public void A_record_without_a_timer_goes_off_after_loading()
    {
        var lying = new SceneObject("Mine").Add<ExplosiveComponent>();
        // A missing timer is not the same as a timer of -1. Without the field the mine goes off
        // within a few frames, whereas an unarmed mine writes -1, as the last check shows, and so
        // stays quiet after a load.
        lying.LoadEntity("""{"class":"Explosive","proto":"Mine"}""");
        world.Test.App.RunFrames(10);
        // The variable itself is never cleared. The engine's own equality counts a destroyed
        // component as null, which is why this is not Assert.Null.
        Assert.True(lying == null);
        Assert.Equal("""{"class":"Explosive", "count":"1", "proto":"Mine", "timer":"-1"}""", Entity.SaveToString(world.Make<Explosive>("Explosive", "Mine")));
    }
}
