/*
 * Lets a guard choose a weapon and armour from what it carries, and checks what it ends up with
 * and what stays in the inventory. The constructor declares items that differ in cost, damage,
 * ammunition and perks and raises the guard's skills alike, so the choice turns on the items. A
 * test fills the inventory, calls CheckBestWeapon or CheckBestUniform, and counts what is left to
 * see that the chosen item was moved and not copied.
 */
using Xunit;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>What people take into their hands and put on when nobody tells them.</summary>
public sealed class EquipmentTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent guard;

    public EquipmentTests()
    {
        const string Blow = "\"weaponType\": \"MeleeWeapon\", \"single\": { \"ap\": 3, \"range\": 2 }";
        const string Shot = "\"ammo\": \"Entities/Ammo/Slug\", \"ammoCapacity\": 4, \"single\": { \"ap\": 4, \"range\": 9, \"shots\": 1 }";
        world.Proto("Ammo", "Slug", "AmmoProto", "");
        world.Proto("Weapon", "Rifle", "WeaponProto", Shot + ", \"cost\": 100");
        // Dear but weak: the Axe costs 10 and does up to 40 damage, and it is preferred. The Pick
        // does the same 40 and costs 30, so between equals the cost decides.
        world.Proto("Weapon", "Sword", "WeaponProto", Blow + ", \"cost\": 5000, \"damageMax\": 4");
        world.Proto("Weapon", "Axe", "WeaponProto", Blow + ", \"cost\": 10, \"damageMax\": 40");
        world.Proto("Weapon", "Pick", "WeaponProto", Blow + ", \"cost\": 30, \"damageMax\": 40");
        world.Proto("Weapon", "Stone", "WeaponProto", "\"weaponType\": \"Throw\", \"single\": { \"ap\": 4, \"range\": 9, \"shots\": 1 }");
        world.Proto("Uniform", "Coat", "UniformProto", "\"cost\": 5");
        world.Proto("Uniform", "Plate", "UniformProto", "\"cost\": 50");
        world.Proto("Uniform", "Harness", "UniformProto", "\"cost\": 500, \"perks\": \"Pet\"");
        world.Proto("Creature", "Body", "CreatureProto", "");
        guard = TestWorld.Character("Guard");
        guard.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Body", ResourceManager.EXT_ASSET);
        var stats = guard.Character.GetProtoStats()!;
        foreach (var skill in new[] { Skill.MeleeWeapons, Skill.SmallGuns, Skill.Throwing })
            stats.AddSkilBonus(skill, 100);
        world.Test.App.RunFrames(2);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The Rifle comes first unless close combat is asked for or it is empty. Having no rounds does
    /// not rule out the Stone, which is thrown and names no ammunition.
    /// </summary>
    [Theory]
    [InlineData("Sword Rifle Axe", false, true, "Rifle")]
    [InlineData("Sword Rifle Axe", true, true, "Axe")]
    [InlineData("Sword Axe", false, true, "Axe")]
    [InlineData("Sword Rifle", false, false, "Sword")]
    [InlineData("Sword Stone", false, false, "Stone")]
    [InlineData("Axe Pick", false, true, "Pick")]
    [InlineData("", false, true, "")]
    public void The_best_weapon_depends_on_what_it_is_for(string carried, bool close, bool loaded, string best)
    {
        // Without this option an empty text would give one empty name instead of none.
        foreach (var name in carried.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var weapon = world.Make<Weapon>("Weapon", name);
            weapon.Ammo.Count = loaded ? weapon.Ammo.Count : 0;
            guard.Character.Inventory.Add(weapon, false);
        }
        if (close)
            guard.Character.AddKey("__AI_CLOSE_COMBAT");
        Assert.Equal(best.Length > 0, guard.CheckBestWeapon());
        var held = guard.Character.MainItem[0];
        Assert.Equal(best, held is null ? "" : held.Prototype!.Name);
        Assert.DoesNotContain(held, guard.Character.Inventory.GetItems());
        Assert.Equal(carried.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length - (held is null ? 0 : 1), guard.Character.Inventory.Count);
    }

    [Fact]
    public void People_put_on_the_dearest_that_fits_them()
    {
        guard.Character.Armor = world.Make<Uniform>("Uniform", "Coat");
        foreach (var name in new[] { "Plate", "Harness" })
            guard.Character.Inventory.Add(world.Make<Uniform>("Uniform", name, 2), false);
        // Of the five flags the first decides about Armor: with it false and the others true, the
        // Coat stays on.
        guard.CheckBestUniform(false, true, true, true, true);
        Assert.Equal("Coat", guard.Character.Armor.Prototype!.Name);
        guard.CheckBestUniform(true, false, false, false, false);
        Assert.Equal(("Plate", 1), (guard.Character.Armor.Prototype!.Name, guard.Character.Armor.Count));
        // One Plate is taken from the pile of two and the Coat goes into the inventory. Both
        // Harnesses stay there: they are the dearest, but their Pet perk rules them out for the
        // guard. The names are sorted because the order in the inventory does not matter here.
        Assert.Equal("Coat 1, Harness 2, Plate 1", string.Join(", ", guard.Character.Inventory.GetItems().Select(x => $"{x.Prototype!.Name} {x.Count}").Order()));
    }
}
