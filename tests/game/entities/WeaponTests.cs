/*
 * Checks hit chances, action costs and muzzle flashes of weapons against a real world and player.
 * Make writes a weapon prototype for the wanted type, perk and mode and loads an item from it; the
 * SetFinal overloads bring the shooter's numbers to exact values. World, shooter and stats are
 * shared by the helpers, and perks added to the stats stay for the rest of a test, so the order of
 * steps within a test matters.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

public sealed class WeaponTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Character shooter;
    readonly CharacterProtoStats stats;

    public WeaponTests()
    {
        // Each weapon that Make writes names this ammo by path, so it has to exist before the
        // first one is loaded.
        world.Proto("Ammo", "Ammo_9mm", "AmmoProto", "");
        shooter = world.Player.Character;
        stats = shooter.GetProtoStats()!;
        // Light is part of the chance to hit, so every test starts from a sunlit day.
        Game.World.Weather.SunEnabled(true);
        Game.World.Weather.UpdateDay(true);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The rows are best read against the first, 86. Night takes 3 away (83), which NightVision
    /// makes up (86) and Scope more than makes up (89). A distance of 40 lies beyond the range of
    /// 20 written by Make and gives 0. Aimed gives 102, so the result is not capped at 100.
    /// </summary>
    [Theory]
    [InlineData("Pistol", "", true, 4, ShotMode.Single, 60, 6, 86)]
    [InlineData("Pistol", "", false, 4, ShotMode.Single, 60, 6, 83)]
    [InlineData("Pistol", "Scope", false, 4, ShotMode.Single, 60, 6, 89)]
    [InlineData("Pistol", "NightVision", false, 4, ShotMode.Single, 60, 6, 86)]
    [InlineData("Pistol", "LongWeapon", true, 1, ShotMode.Single, 60, 6, 72)]
    [InlineData("Pistol", "", true, 40, ShotMode.Single, 60, 6, 0)]
    [InlineData("Rifle", "", true, 4, ShotMode.Single, 60, 6, 90)]
    [InlineData("AssaultRifle", "", true, 4, ShotMode.Burst, 60, 6, 69)]
    [InlineData("Pistol", "", true, 4, ShotMode.Aimed, 60, 6, 102)]
    public void The_chance_to_shoot_depends_on_weapon_distance_and_light(string type, string perk, bool day, int distance, ShotMode mode, int skill, int perception, int chance)
    {
        var weapon = Make(type, perk, "Shot");
        Game.World.Weather.UpdateDay(day);
        // Perception comes before the skills: a skill is reached by a bonus worked out from its
        // present value, which a later change of a primary could move.
        SetFinal(Primary.Perception, perception);
        SetFinal(Skill.SmallGuns, skill);
        SetFinal(Skill.BigGuns, skill);
        SetFinal(Skill.AutomaticFirearms, skill);
        Assert.Equal(chance, weapon.GetChance(shooter, mode, distance, 0));
        // The last argument is taken off the chance point for point: 86 becomes 71. The row at
        // distance 40 is left out, as it expects 0 already.
        if (distance < 10)
            Assert.Equal(chance - 15, weapon.GetChance(shooter, mode, distance, 15));
    }

    [Fact]
    public void A_pathfinder_takes_time_to_aim()
    {
        var weapon = Make("Pistol", "", "Shot");
        // Taking the difference of the two modes cancels what they share, so no skill or light
        // needs setting here. The perk then adds 20 to the aimed shot alone: 16 becomes 36.
        Assert.Equal(16, Gain());
        stats.PerksObservable.Add(Perk.Pathfinder);
        Assert.Equal(36, Gain());

        int Gain() => weapon.GetChance(shooter, ShotMode.Aimed, 4, 0) - weapon.GetChance(shooter, ShotMode.Single, 4, 0);
    }

    [Fact]
    public void A_swing_asks_for_skill_and_strength()
    {
        // The requirement takes the place of the default last member in Make's JSON.
        var weapon = Make("MeleeWeapon", "", "Swing", "\"requirements\": [{ \"type\": \"Strength\", \"value\": 8 }]");
        SetFinal(Primary.Agility, 6);
        SetFinal(Primary.Strength, 8);
        SetFinal(Skill.MeleeWeapons, 50);
        Assert.Equal(52, weapon.GetChance(shooter, ShotMode.Single, 1, 0));
        // Strength 5 is 3 short of the required 8, and each missing point costs 14: 52 - 42 = 10.
        SetFinal(Primary.Strength, 5);
        // Set once more because the change of strength may have moved the skill; the bonus is
        // worked out anew, so that only the unmet requirement lowers the chance.
        SetFinal(Skill.MeleeWeapons, 50);
        Assert.Equal(52 - (3 * 14), weapon.GetChance(shooter, ShotMode.Single, 1, 0));
        // With this perk the missing strength no longer counts, and the full 52 returns.
        stats.PerksObservable.Add(Perk.SP_NoST);
        Assert.Equal(52, weapon.GetChance(shooter, ShotMode.Single, 1, 0));
    }

    [Fact]
    public void What_a_use_costs_depends_on_what_was_learned()
    {
        // Each triple holds the mode, the pistol's cost and the rifle's cost. The 4 and 3 come
        // from the "single" and "reload" members in Make; the cost of a jam is not in the JSON.
        var (pistol, rifle) = (Make("Pistol", "", "Shot").Prototype!, Make("Rifle", "", "Shot").Prototype!);
        (ShotMode, int, int)[] plain = [(ShotMode.Single, 4, 4), (ShotMode.Reload, 3, 3), (ShotMode.Jam, 2, 2)];
        Check(plain);
        // Perks pile up from here on. This one lowers only the pistol's reload, from 3 to 2, and
        // the next only the pistol's single shot, from 4 to 3.
        stats.PerksObservable.Add(Perk.SP_Reload);
        Check((ShotMode.Reload, 2, 3), (ShotMode.Jam, 2, 2));
        stats.PerksObservable.Add(Perk.SP_FastPistol);
        Check((ShotMode.Single, 3, 4), (ShotMode.Reload, 2, 3));
        // This brings the rifle down to 3 and 2, but the pistol's already lowered costs stay at 3
        // and 2: the reductions do not add up. A jam falls to 1 for both.
        stats.PerksObservable.Add(Perk.SP_DOG_FastAttack);
        Check((ShotMode.Single, 3, 3), (ShotMode.Reload, 2, 2), (ShotMode.Jam, 1, 1));
        Assert.Equal((0, 1), (pistol.GetCritChance(), pistol.GetStunChance()));

        // The mode stands on both sides of the comparison only so that a failure shows which one
        // was wrong.
        void Check(params (ShotMode Mode, int Pistol, int Rifle)[] costs)
        {
            foreach (var (mode, ofPistol, ofRifle) in costs)
                Assert.Equal((mode, ofPistol, ofRifle), (mode, pistol.GetAPCost(shooter, mode), rifle.GetAPCost(shooter, mode)));
        }
    }

    [Fact]
    public void Barrels_flash_in_turn_as_the_model_moves()
    {
        world.Test.Write("Flash.template", """{ "name": "Flash" }""");
        world.Test.Write("Fire.clip", """
            { "moves": { "Left": { "position": [ { "time": 0, "value": [-1, 0, 0] }, { "time": 1, "value": [-1, 0, 0] } ] } },
              "events": [ { "time": 0.1, "call": "MultiShot" }, { "time": 0.2, "call": "MultiShot" }, { "time": 0.3, "call": "MultiShot" } ] }
            """);
        // The slots are named by child, with "#", and stand at x = -1 and x = 1, so the x of a
        // flash tells which barrel fired.
        world.Test.Write("Gun.template", """
            { "name": "Gun", "MultiWeaponLink": { "flash": "Flash", "flashSlot": ["#Left", "#Right"] }, "ClipPlayer": { "clips": { "Fire": "Fire" }, "playOnStart": "Fire" },
              "children": [ { "name": "Left", "position": [-1, 0, 0] }, { "name": "Right", "position": [1, 0, 0] } ] }
            """);
        ResourceManager.Load<Template>("Gun", ResourceManager.EXT_TEMPLATE)!.Instantiate(world.Player.SceneObject);
        // Enough frames for all three events of the clip, the last at 0.3, to be called.
        world.Test.App.RunFrames(60);
        // Three shots over two slots go left, right and left again. The flashes are looked for
        // among the roots of the scene, not under the gun.
        Assert.Equal([-1f, 1, -1], world.Test.App.Scene.Roots.Where(x => x.Name == "Flash").Select(x => x.Position.X));
    }

    /// <summary>
    /// The asset is named type plus perk, such as "PistolScope". The text in more follows a comma
    /// in the JSON, which is why its default is a whole member and not an empty string.
    /// </summary>
    Weapon Make(string type, string perk, string mode, string more = "\"stack\": false")
    {
        var name = type + perk;
        world.Proto("Weapon", name, "WeaponProto", $$"""
            "weaponType": "{{type}}", "perks": "{{(perk.Length == 0 ? "None" : perk)}}", "ammo": "Entities/Ammo/Ammo_9mm", "ammoCapacity": 6,
            "single": { "AP": 4, "range": 20, "modeType": "{{mode}}" }, "aimed": { "AP": 5, "range": 20 }, "burst": { "AP": 6, "range": 20 }, "reload": { "AP": 3 }, {{more}}
            """);
        return world.Make<Weapon>("Weapon", name);
    }

    void SetFinal(Primary primary, int value) => stats.SetPrimaryValue(primary, value);

    /// <summary>Skills grow from the primaries; the bonus makes up the rest.</summary>
    void SetFinal(Skill skill, int value) => stats.AddSkilBonus(skill, value - shooter.Stats.GetSkill(skill));
}
