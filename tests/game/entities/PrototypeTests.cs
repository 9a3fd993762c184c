/*
 * Checks that prototypes are read correctly from their files, copied without ties to the source,
 * and reported when their content is wrong. Each test writes a small prototype, loads it through
 * ResourceManager, which is when the content check runs, and then looks at the values or at the
 * list of problems. The last test covers what happens when a prototype has no template of its own.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

public sealed class PrototypeTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_person_read_from_a_file_can_be_copied_and_changed()
    {
        world.Proto("Character", "Warden", "CharacterProto", """
            "dialog": "Entities/Dialog/Warden", "acceptingRestriction": ["NoDrug", "NoCiggy"],
            "stats": { "level": 3, "strength": 8, "perks": ["ChildProdigy"], "skillsBonus": { "smallGuns": 12 } }
            """);
        // Loading keeps one shared prototype, so a game that wants to change a person has to work
        // on a copy, as the test does below.
        var proto = ResourceManager.Load<CharacterProto>("Entities/Character/Warden", ResourceManager.EXT_ASSET)!;
        Assert.Empty(world.Test.Problems);
        Assert.Equal((8, 3, 12), Read(proto));
        Assert.True(proto.HasAcceptingRestriction(CharacterProto.AcceptingRestrictionMask.NoCiggy));
        Assert.Equal((2250, 4500), (proto.GetExperienceOffset(), proto.GetNextLevelExp()));
        // The copy has its own stats and perks. Were they shared, lowering strength to 2 or
        // clearing the perks would also change the source, which is read again to prove it does
        // not.
        var copy = (CharacterProto)proto.Copy();
        copy.Stats.SetPrimaryValue(Primary.Strength, 2);
        copy.Stats.PerksObservable.Clear();
        Assert.Equal((8, 3, 12), Read(proto));
        Assert.Equal((2, 3, 12), Read(copy));
        // Without ChildProdigy the next level takes 3000 experience points. The source still has
        // the perk and needs half as much again, 4500.
        Assert.Equal(("Warden", "Entities/Dialog/Warden", 3000), (copy.Name, copy.Dialog.path, copy.GetNextLevelExp()));

        static (int, int, int) Read(CharacterProto proto) =>
            (proto.Stats.GetPrimaryValue(Primary.Strength), proto.Stats.GetBaseObservable(Stat.Level).Value, proto.Stats.GetSkillBonus(Skill.SmallGuns));
    }

    [Fact]
    public void The_content_check_sees_paths_that_lead_nowhere()
    {
        // Must be on before the load, because links are followed while the file is read.
        world.Test.App.Assets.ChecksLinks = true;
        // The ammo path exists and collectable is switched off, so the icon is the one thing left
        // to complain about.
        world.Proto("Weapon", "Revolver", "WeaponProto", "\"ammo\": \"Entities/Ammo/Fallback\", \"collectable\": false, \"icon\": \"UI/Nowhere\"");
        ResourceManager.Load<WeaponProto>("Entities/Weapon/Revolver", ResourceManager.EXT_ASSET);
        Assert.Equal("icon", Assert.Single(world.Test.Problems).Field);
    }

    /// <summary>
    /// Each row is wrong in one way and must give exactly one problem that names the culprit. The
    /// Luck row uses the unknown stat in both a modifier and a rule and still counts as one. None
    /// of the rows turns on the link check.
    /// </summary>
    [Theory]
    [InlineData("Weapon", "WeaponProto", "\"ammo\": \"Entities/Ammo/Fallback\"", "collectable")]
    [InlineData("Weapon", "WeaponProto", "\"single\": { \"ap\": 1 }", "Single")]
    [InlineData("Uniform", "UniformProto", "", "collectable")]
    [InlineData("Uniform", "UniformProto", "\"collectable\": false, \"modifiers\": [{ \"type\": \"Luck\" }], \"rules\": [{ \"modifierType\": \"Luck\", \"value\": 5 }]", "Luck")]
    [InlineData("Creature", "CreatureProto", "", "statisticsID")]
    [InlineData("Door", "DoorProto", "\"hitPoints\": 5, \"removeOnDestroy\": false", "door")]
    public void The_content_check_sees_what_would_go_wrong_in_play(string folder, string type, string fields, string named)
    {
        world.Proto(folder, "Odd", type, fields);
        ResourceManager.Load<EntityProto>($"Entities/{folder}/Odd", ResourceManager.EXT_ASSET);
        Assert.Contains(named, Assert.Single(world.Test.Problems).Message);
    }

    [Fact]
    public void A_missing_template_shows_the_fallback_with_an_entity_for_each_copy()
    {
        world.Test.Write("Entities/Creature/Fallback.template", """{ "name": "Fallback", "CharacterComponent": {} }""");
        world.Proto("Creature", "Wolf", "CreatureProto", "\"genderType\": \"Female\", \"abilities\": \"DragonSkin\"");
        var wolf = ResourceManager.Load<CreatureProto>("Entities/Creature/Wolf", ResourceManager.EXT_ASSET)!;
        var template = wolf.Template!;
        // Each copy gets its own character, so what happens to one wolf does not touch the other,
        // while both read from the same prototype.
        var (one, two) = (template.Instantiate().Get<CharacterComponent>()!, template.Instantiate().Get<CharacterComponent>()!);
        Assert.NotSame(one.Character, two.Character);
        Assert.Same(wolf, two.Character.creatureProto);
        Assert.Equal("_fm", two.GetGenderPostID());
        // A prototype that was never loaded from a file gets no fallback and has no template.
        Assert.Null(new CharacterProto().Template);
    }
}
