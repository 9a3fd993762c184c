/*
 * Checks what a hit does to the victim and what it brings the attacker: wounds, stun, a lost
 * weapon, blindness, experience, counted kills, and the cell that is given up at death. The
 * constructor writes a small creature and a weapon as assets, loads the creature into the victim
 * and runs one frame before any test acts. Most tests then strike through Hit, which calls Damage
 * with the player as attacker, and read the victim, the grid or the player's results.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Tests;

public sealed class HitTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent victim;

    public HitTests()
    {
        // The assets must be written before the victim is made and its prototype loaded below.
        world.Proto("Creature", "Rat", "CreatureProto", "\"statisticsID\": \"rat\"");
        world.Proto("Weapon", "Club", "WeaponProto", "");
        world.Test.Write("Entities/Weapon/Club.template", """{ "name": "Club", "ItemComponent": {} }""");
        victim = TestWorld.Character("Rat");
        victim.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Rat", ResourceManager.EXT_ASSET);
        // What the victim is worth when it is killed.
        victim.Character.GetProtoStats()!.ExperiencePointsObservable.Set(56);
        world.Test.App.RunFrames(1);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_hit_may_stun_disarm_and_blind()
    {
        victim.Character.MainItem[0] = world.Make<Weapon>("Weapon", "Club");
        victim.Character.AP = 5;
        Hit(6, stun: 2, drop: 100, blind: 100);
        // A stun of 2 is stored as 3, and the 5 action points are lost with it.
        Assert.Equal((6, 3, 0, null), (victim.Character.ReceivedDamage.Value, victim.Character.StunLeft, victim.Character.AP, victim.Character.MainItem[0]));
        // BlindLeft holds the moment in world time when the blindness ends, not how long it lasts.
        Assert.Equal(Game.World.worldTime.Time + WorldTime.DayInMs, victim.Character.BlindLeft.Value);
        // The club has left the hand but not the world: it is now an item there.
        Assert.Single(Game.World.Entities.GetEntities<ItemComponent>());
        var results = world.Player.Character.results;
        // The results read here are the attacker's, so the player's DamageTaken counts what was
        // dealt to the victim.
        Assert.Equal((6, 6, 0), (results.GetData(CharacterResults.Data.DamageTaken), results.GetData(CharacterResults.Data.DamageMax), results.GetData(CharacterResults.Data.Crits)));
    }

    [Fact]
    public void The_party_earns_its_share_of_a_kill()
    {
        var killed = new List<CharacterComponent>();
        Game.World.gameEvents.onCharacterKillEvent += (dead, _) => killed.Add(dead);
        Hit(14);
        // Damage without an attacker, so that not all of the harm is the player's doing.
        victim.Damage(20, default, null, Aim.Torso, false, false, 0, false, 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
        victim.Dead(world.Player, CharacterComponent.regularKillMode);
        // The player gets 28, half of the victim's 56, after dealing 14 of the 34 points of
        // damage.
        Assert.Equal((true, 28), (victim.IsDead, world.Player.Character.GetProtoStats()!.ExperiencePointsObservable.Value));
        // The kill is told once, although two blows and a call of Dead came before.
        Assert.Equal([victim], killed);
    }

    [Fact]
    public void Kills_are_counted_by_kind()
    {
        Hit(99);
        // The key is the statisticsID "rat" and not the name of the prototype, "Rat".
        Assert.Equal(1, world.Player.Character.results.Kills["rat"]);
    }

    [Fact]
    public void Whoever_stands_in_a_cell_holds_it_until_death()
    {
        var grid = TestWorld.Level(8, walkable: false);
        Stand(victim, 5, 0, 5);
        Assert.Equal(victim.GetPathId(), grid.FindNodeByCell(2, 2)!.busyId);
        // Put upon somebody, one gets no cell, and the other loses its own.
        Stand(world.Player, 5.5f, 0, 5.5f);
        Assert.Equal(0, grid.FindNodeByCell(2, 2)!.busyId);
        Stand(victim, 9, 0, 5);
        Assert.Equal((0, victim.GetPathId()), (grid.FindNodeByCell(2, 2)!.busyId, grid.FindNodeByCell(4, 2)!.busyId));
        Hit(99);
        // Death has to free the cell, or the grid would go on treating it as taken.
        Assert.Equal(0, grid.FindNodeByCell(4, 2)!.busyId);
    }

    [Theory]
    [InlineData(CharacterComponent.regularKillMode, false, 1)]
    [InlineData(CharacterComponent.KillMode.SetAsDead, true, 0)]
    public void Scripts_may_let_somebody_die_quietly(CharacterComponent.KillMode mode, bool special, int told)
    {
        var heard = 0;
        Game.World.gameEvents.onCharacterKillEvent += (_, _) => heard++;
        var lines = Game.World.HUD.Log.Lines.Count;
        victim.Dead(null, mode);
        // The second call must change nothing: a quiet death isn't announced afterwards, and an
        // ordinary one isn't announced twice.
        victim.Dead(null, CharacterComponent.regularKillMode);
        Assert.Equal((true, special, told, told), (victim.Character.InDead, victim.Character.SecialDeadMode, heard, Game.World.HUD.Log.Lines.Count - lines));
    }

    [Fact]
    public void A_pumpkin_over_the_head_takes_one_blow()
    {
        world.Proto("Uniform", "Pumpkin", "UniformProto", "\"uniformType\": \"Cap\", \"perks\": \"PumpkinHead\"");
        var masked = TestWorld.Character("Masked");
        // The pumpkin sits on the head, so this bare character needs a head bone.
        masked.SceneObject.GetOrAdd<CharacterSkeleton>().HeadLink = new SceneObject("Head", masked.SceneObject);
        masked.Character.Cap = world.Make<Uniform>("Uniform", "Pumpkin");
        world.Test.App.RunFrames(1);
        HitHead();
        // The first blow costs the pumpkin and does no harm; the second, equally strong, does its
        // full 7.
        Assert.Equal((0, null), (masked.Character.ReceivedDamage.Value, masked.Character.Cap));
        HitHead();
        Assert.Equal(7, masked.Character.ReceivedDamage.Value);

        void HitHead() => masked.Damage(7, default, world.Player, Aim.Head, false, false, 0, false, 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
    }

    /// <summary>
    /// Cell makes the character take its place in the grid, so it has to come after the new
    /// position is set.
    /// </summary>
    static void Stand(CharacterComponent who, float x, float y, float z)
    {
        who.Position = new Vector3(x, y, z);
        who.Cell();
    }

    /// <summary>
    /// The arguments left at zero keep a plain hit free of stun, disarming and blindness.
    /// </summary>
    void Hit(int damage, int stun = 0, int drop = 0, int blind = 0) =>
        victim.Damage(damage, default, world.Player, Aim.Torso, false, false, 0, false, stun, WeaponProto.DamageTypeParam.Normal, false, 0, drop, blind);
}
