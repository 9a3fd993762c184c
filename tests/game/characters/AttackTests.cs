/*
 * Plays single attacks through a Duel and checks damage, ammunition, jams and who else gets hurt.
 * A test arms the attacker and dresses the victim with pieces of JSON, picks a shot mode, and
 * strikes; Strike gives back the damage done to the target. Blow and Burst write the weapon part
 * of that JSON. In these tests the attacker stands at cell (5, 5) and the victim at (5, 10), so
 * others are placed on that line. Modifiers such as huge skills or armour classes take chance out
 * of the result.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Tests;

public sealed class AttackTests : IDisposable
{
    const string Lucky = """{ "type": "Luck", "value": 20 }""";
    /// <summary>
    /// Pushes the critical chance so low that no blow is critical.
    /// </summary>
    const string Plain = """{ "type": "CriticalChance", "value": -1000 }""";

    readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    /// <summary>The threshold goes off first; missiles meet a quarter more resistance, and armour that is ignored counts a fifth.</summary>
    [Theory]
    [InlineData("MeleeWeapon", "None", 20, 0, 0, 20)]
    [InlineData("MeleeWeapon", "None", 20, 5, 40, 9)]
    [InlineData("Pistol", "None", 20, 0, 0, 15)]
    [InlineData("Pistol", "None", 20, 5, 40, 5)]
    [InlineData("Pistol", "None", 20, 50, 0, 0)]
    [InlineData("Pistol", "None", 20, 50, 200, 0)]
    [InlineData("MeleeWeapon", "Crit100", 20, 0, 0, 60)]
    public void Damage_depends_on_armour(string type, string perk, int power, int threshold, int resistance, int damage)
    {
        // Body and head get the same figures, so the part that is hit makes no difference.
        duel.Wear(duel.Victim, $$"""
            { "type": "HitPoints", "value": 100000 }, { "type": "DamageThreshold", "value": {{threshold}} }, { "type": "DamageThresholdHead", "value": {{threshold}} },
            { "type": "DamageResistance", "value": {{resistance}} }, { "type": "DamageResistanceHead", "value": {{resistance}} }
            """);
        // With 20 power, threshold 5 and resistance 40, a blow does (20 - 5) × 0.6 = 9. A pistol
        // adds 25 points of resistance: 15 × 0.35 = 5.25, which counts as 5. The worst critical
        // triples 20 to 60, so for that case the highest of 30 strikes is compared.
        duel.Arm($"{Blow(type, power)}, \"perksEx\": \"{perk}\"", perk == "None" ? $"{Lucky}, {Plain}" : Lucky);
        duel.Attacker.Character.shotMode = ShotMode.Aimed;
        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        // Not every critical is of the worst kind.
        Assert.Equal(damage, perk == "None" ? duel.StrikeOften() : Enumerable.Range(0, 30).Max(x => duel.Strike()));
    }

    [Fact]
    public void A_cartridge_of_five_pellets_hits_five_times()
    {
        var weapon = duel.Arm("""
            "weaponType": "Rifle", "ammo": "Entities/Ammo/Shell", "ammoCapacity": 3, "damageMin": 4, "damageMax": 4,
            "single": { "AP": 3, "range": 12, "shots": 2 }
            """, $"{Lucky}, {Plain}, {{ \"type\": \"BigGuns\", \"value\": 500 }}");
        // One cartridge is loaded although the mode allows two shots, so one goes off: five
        // pellets of 4 make 20.
        Assert.Equal(20, duel.StrikeOften(weapon, cartridges: 1));
        Assert.Equal((0, 1), (weapon.Ammo.Count, duel.Attacker._animShotMask));
        Assert.True(duel.Attacker._lastAttackResult.hit);
        // One cartridge was used for each of the repeated strikes, and the target is let go
        // afterwards.
        Assert.Equal((null, Duel.Often), (duel.Attacker.mTarget, duel.Attacker.Character.results.GetData(CharacterResults.Data.AmmoCount)));
    }

    [Fact]
    public void A_rusty_weapon_jams_between_shots()
    {
        var jams = new List<int>();
        for (var seed = 0; seed < 60; seed++)
        {
            // A fixed seed per round makes the same jams come up on every run.
            Rand.Seed(seed);
            var weapon = duel.Arm(Burst(8, "RustWeapon"));
            duel.Attacker.Character.shotMode = ShotMode.Burst;
            duel.Strike();
            var shots = System.Numerics.BitOperations.PopCount((uint)duel.Attacker._animShotMask);
            // Each shot sets its own bit from the lowest up, without gaps: three shots give binary
            // 111, which is 7.
            Assert.Equal((1 << shots) - 1, duel.Attacker._animShotMask);
            // The cartridge that jams is used up as well: two shots and a jam leave 8 - 3 = 5, a
            // full burst leaves 8 - 5 = 3. Without a jam the second half compares Jam with itself,
            // so the mode is checked for jammed weapons alone.
            Assert.Equal((8 - Math.Min(shots + 1, 5), ShotMode.Jam), (weapon.Ammo.Count, weapon.jam ? weapon.shotMode : ShotMode.Jam));
            if (weapon.jam)
                jams.Add(shots);
        }
        Assert.InRange(jams.Count, 25, 55);
        // A jam can come before the first bullet as well as in the middle of a burst.
        Assert.Contains(0, jams);
        Assert.Contains(3, jams);
    }

    [Fact]
    public void What_empties_its_magazine_at_once_fires_on_after_a_jam()
    {
        for (var i = 0; i < 20; i++)
        {
            // The magazine holds exactly one burst, which is the condition for firing on.
            var weapon = duel.Arm(Burst(5, "RustWeapon"), $"{Lucky}, {Plain}, {{ \"type\": \"AutomaticFirearms\", \"value\": 900 }}");
            duel.Attacker.Character.shotMode = ShotMode.Burst;
            // Five bullets of 4 make the least, 20.
            Assert.InRange(duel.Strike(), 20, 60);
            // 31 is binary 11111: all five shots went off.
            Assert.Equal((0, 31), (weapon.Ammo.Count, duel.Attacker._animShotMask));
            // Empty, it has to be loaded, which clears it.
            Assert.Equal((false, ShotMode.Reload), (weapon.jam, weapon.shotMode));
        }
    }

    [Theory]
    [InlineData(0, false, 20)]
    [InlineData(0, true, 8)]
    [InlineData(90, true, 14)]
    [InlineData(180, true, 20)]
    public void A_shield_helps_against_what_comes_from_the_front(float turn, bool shield, int damage)
    {
        duel.Arm(Blow("MeleeWeapon", 20), $"{Plain}, {{ \"type\": \"Luck\", \"value\": -4 }}");
        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        if (shield)
            duel.Wear(duel.Victim, """{ "type": "HitPoints", "value": 100000 }, { "type": "DamageThresholdShield", "value": 12 }""", "\"perks\": \"Shield\", \"armorDurability\": 500");
        duel.Victim.Character.UpdateModifiers();
        // The victim faces the attacker at first, so the turn decides which side is hit. From the
        // front the shield takes its full 12 (20 - 12 = 8), from the side half of it (20 - 6 =
        // 14), from behind nothing.
        duel.Victim.SceneObject.Rotation *= Rotations.Yaw(turn);
        Assert.Equal(damage, duel.StrikeOften());
    }

    [Fact]
    public void Wooden_guns_only_say_bang()
    {
        var weapon = duel.Arm(Burst(5, "WoodWeapon"), Lucky);
        // The trigger still costs one round, 5 - 1 = 4, but nothing is hit.
        Assert.Equal((0, 4, false), (duel.Strike(), weapon.Ammo.Count, duel.Attacker._lastAttackResult.hit));
    }

    [Fact]
    public void What_is_thrown_lies_at_its_target()
    {
        // A thrown knife becomes an object in the world, which needs a template with an
        // ItemComponent.
        duel.World.Test.Write("Entities/Weapon/Knife.template", """{ "name": "Knife", "ItemComponent": {} }""");
        duel.World.Proto("Weapon", "Knife", "WeaponProto", $"\"weaponType\": \"Throw\", \"stack\": true, \"damageMin\": 8, \"damageMax\": 8, \"modifiers\": [{Lucky}, {Plain}], \"single\": {{ \"AP\": 3, \"range\": 12, \"shots\": 1, \"modeType\": \"Throw\" }}");
        var knives = duel.World.Make<Weapon>("Weapon", "Knife", 2);
        duel.Attacker.Character.MainItem[0] = knives;
        // The knives are put into the hand directly and not through Arm, so their modifiers have
        // to be worked in here.
        duel.Attacker.Character.UpdateModifiers();
        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        // More where it is a critical hit.
        Assert.True(duel.Strike() >= 6);
        Assert.Equal(1, knives.Count);
        Assert.True(duel.Strike() >= 6);
        // The second throw uses up the stack, and the hand must then be empty rather than hold a
        // stack of none.
        Assert.Null(duel.Attacker.Character.MainItem[0]);
        var lying = Game.World.Entities.GetEntities<ItemComponent>().ToList();
        // Both knives lie in the victim's cell as items of their own.
        Assert.Equal([(5, 10), (5, 10)], lying.Select(x => Pathfinder.GetCell(x.Position)));
    }

    [Fact]
    public void Once_the_target_is_dead_the_rest_goes_to_another_enemy()
    {
        // Two cells past the victim, in the same line of fire.
        var behind = duel.Enter("Behind", 5, 12);
        Game.World.relationship.Set("player", "strays", 0);
        // Takes away any extra hit points, so that bullets of 500 kill early in the burst and some
        // are left over.
        duel.Wear(duel.Victim, "");
        duel.Arm(Burst(5, "None", 500), $"{Lucky}, {Plain}, {{ \"type\": \"AutomaticFirearms\", \"value\": 900 }}");
        duel.Attacker.Character.shotMode = ShotMode.Burst;
        duel.Strike();
        Assert.True(duel.Victim.IsDead);
        Assert.True(behind.IsDead);
    }

    /// <summary>Otherwise its people would be at war with the player, wherever they are.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_kills_a_companion_by_accident_makes_no_enemies_of_its_people(bool blast)
    {
        // Stands between the two, in the way of the bullets.
        var mate = duel.Enter("Mate", 5, 8);
        mate.Character.fraction = "guests";
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // Any hit is enough to kill.
        mate.Character.HP = 1;
        // The armour class keeps the bullets off the victim, so they can go astray into the
        // companion.
        duel.Wear(duel.Victim, """{ "type": "HitPoints", "value": 100000 }, { "type": "ArmorClass", "value": 900 }""");
        duel.Arm(Burst(5, "None", 500), $"{Lucky}, {Plain}, {{ \"type\": \"AutomaticFirearms\", \"value\": 900 }}");
        duel.Attacker.Character.shotMode = ShotMode.Burst;
        // The blast is centred on the companion and names the attacker as its cause, so the blame
        // is the same as for a bullet.
        if (blast)
            Game.World.ExplosionDamage(Pathfinder.Instance!.FindNode(mate.Position), duel.Attacker, 1, 50, 50, false, 0, WeaponProto.DamageTypeParam.Explosion);
        else
            duel.Strike();
        Assert.True(mate.IsDead);
        Assert.True(Game.World.relationship.Get("player", "guests") > 0);
    }

    /// <summary>Certain hits land at the target, hopeless throws at one's own feet.</summary>
    [Theory]
    [InlineData(900, 10)]
    [InlineData(-900, 5)]
    public void A_bad_throw_bursts_too_near(int skill, int y)
    {
        // With a radius of 1 and five cells between the two, a burst can hurt one of them but not
        // both. The row given with each case tells where it goes off: 10 is the victim's, 5 the
        // thrower's.
        var grenade = duel.Arm("""
            "weaponType": "Throw", "stack": true, "damageType": "Explosion", "damageMin": 9, "damageMax": 9, "damageRadius": 1,
            "single": { "AP": 3, "range": 12, "shots": 1, "modeType": "Throw" }
            """, $$"""{ "type": "Throwing", "value": {{skill}} }""");
        grenade.Count = 2;
        duel.Learn(duel.Attacker, Perk.SP_Throw);
        // Damage taken so far is subtracted later, so that just this throw counts.
        var hurt = new[] { duel.Victim, duel.Attacker }.Select(x => x.Character.ReceivedDamage.Value).ToArray();
        duel.Strike();
        Assert.Equal((1, null), (grenade.Count, duel.Attacker.mTarget));
        Assert.Equal(y == 10 ? (9, 0) : (0, 9), (duel.Victim.Character.ReceivedDamage.Value - hurt[0], duel.Attacker.Character.ReceivedDamage.Value - hurt[1]));
    }

    [Fact]
    public void Whoever_the_player_hits_by_accident_becomes_an_enemy()
    {
        var bystander = duel.Enter("Bystander", 5, 12);
        bystander.Character.fraction = "settlers";
        Game.World.relationship.Set("player", "settlers", 80);
        // The bystander has to survive the hit to become an enemy.
        duel.Wear(bystander, """{ "type": "HitPoints", "value": 100000 }""");
        var weapon = duel.Arm(Burst(5, "None"), $"{Lucky}, {{ \"type\": \"AutomaticFirearms\", \"value\": 900 }}");
        // Keeps the victim unhurt, so whatever does damage has hit the bystander.
        duel.Wear(duel.Victim, """{ "type": "ArmorClass", "value": 9000 }""");
        // Some bullets go astray altogether.
        for (var i = 0; i < Duel.Often && !bystander.IsEnemy(duel.Attacker); i++)
        {
            (weapon.Ammo.Count, duel.Attacker.Character.shotMode) = (5, ShotMode.Burst);
            // The result speaks of the victim, so it stays 0 even in the round that hits the
            // bystander and ends the loop.
            Assert.Equal(0, duel.Strike());
        }
        // One accident takes the relationship from 80 down to 0 or less.
        Assert.InRange(bystander.Character.GetRelationshipToPlayer, -200, 0);
        Assert.True(bystander.IsEnemy(duel.Attacker));
    }

    [Fact]
    public void Staged_shots_at_a_corpse_kill_nobody_twice()
    {
        duel.Wear(duel.Victim, "");
        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        duel.Arm(Burst(5, "None", 500), Lucky);
        duel.Attacker.Character.shotMode = ShotMode.Burst;
        duel.Strike();
        // The burst goes on after the deadly bullet, yet the kill is entered once.
        Assert.Equal((true, 1), (duel.Victim.IsDead, duel.Attacker.Character.results.Kills["man"]));
    }

    [Fact]
    public void Things_can_be_shot_to_pieces()
    {
        // Two hits are needed: 8 leaves the post standing, and a second 8 passes 12.
        duel.World.Proto("Interactive", "Post", "InteractiveProto", "\"hitPoints\": 12");
        var post = new Interactive { Prototype = ResourceManager.Load<InteractiveProto>("Entities/Interactive/Post", ResourceManager.EXT_ASSET) };
        var standing = new SceneObject("Post") { Position = duel.Victim.Position + new System.Numerics.Vector3(4, 0, 0) }.Add<InteractiveComponent>();
        standing.SetEntity(post);
        duel.Arm(Blow("Pistol", 8), $"{Lucky}, {{ \"type\": \"SmallGuns\", \"value\": 900 }}");
        duel.Strike(standing);
        Assert.Equal((8, true), (post.damage, duel.Attacker._lastAttackResult.hit));
        duel.Strike(standing);
        // Accepts 12 as well as 16, so the test does not settle whether damage stops at the hit
        // points.
        Assert.Equal(12, Math.Min(post.damage, 12));
    }

    [Fact]
    public void Whoever_falls_before_the_shot_never_fires_it()
    {
        duel.Arm(Blow("Pistol", 8), Lucky);
        // Naming a target prepares the attack; the call without arguments further down is the one
        // that would fire. The attacker dies between the two.
        duel.Attacker.Attack(duel.Victim, Aim.Torso);
        duel.Attacker.Dead(null, CharacterComponent.regularKillMode);
        duel.World.Test.App.RunFrames(3);
        duel.Attacker.Attack();
        // Death has cleared the target, so the late shot finds nothing to hit.
        Assert.Equal((false, 0), (duel.Attacker.HasAttackTarget, duel.Victim.Character.ReceivedDamage.Value));
    }

    /// <summary>
    /// Gives fields without outer braces, for Arm to put into a weapon. Single and aimed are alike,
    /// and least and most damage are equal, so neither the mode nor the dice change the power.
    /// </summary>
    static string Blow(string type, int power) => $$"""
        "weaponType": "{{type}}", "damageMin": {{power}}, "damageMax": {{power}}, "single": { "AP": 3, "range": 12, "shots": 1, "modeType": "Stab" },
        "aimed": { "AP": 3, "range": 12, "shots": 1, "modeType": "Stab" }
        """;

    /// <summary>
    /// A burst is always five shots, so the capacity decides the case: 5 empties the magazine at
    /// once, 8 leaves three.
    /// </summary>
    static string Burst(int capacity, string perk, int damage = 4) => $$"""
        "weaponType": "AssaultRifle", "ammo": "Entities/Ammo/Round", "ammoCapacity": {{capacity}}, "perks": "{{perk}}", "damageMin": {{damage}}, "damageMax": {{damage}},
        "single": { "AP": 3, "range": 12, "shots": 1 }, "burst": { "AP": 3, "range": 12, "shots": 5 }
        """;
}
