/*
 * Checks the points a character is built from and what is derived from them: statistics, perk
 * bookings, saved records and copies of prototypes. Most cases change a fresh CharacterProtoStats
 * and read the outcome through its observables, with Value for a whole statistic and Booked for
 * the part that perks add. The worked numbers rest on the starting state, in which each primary
 * value is 5 and the level is 0.
 */
using JSon;
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class BaseStatsTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterProtoStats stats = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Everything_follows_from_the_points()
    {
        (Stat Stat, int Value)[] expected =
        [
            (Stat.SmallGuns, 30), (Stat.BigGuns, 15), (Stat.AutomaticFirearms, 15), (Stat.Unarmed, 60), (Stat.MeleeWeapons, 45), (Stat.Throwing, 20),
            (Stat.FirstAid, 40), (Stat.Crafting, 25), (Stat.Sneak, 30), (Stat.Lockpick, 25), (Stat.Steal, 30), (Stat.Alertness, 25), (Stat.Science, 35),
            (Stat.Speech, 35), (Stat.Barter, 30), (Stat.Gambling, 10), (Stat.Outdoorsman, 20), (Stat.ActionPoints, 7), (Stat.ArmorClass, 5),
            (Stat.CarryWeight, 48000), (Stat.CriticalChance, 6), (Stat.HealingRate, 25), (Stat.HitPoints, 28), (Stat.MeleeDamage, 1),
            (Stat.ToxicResistance, 20), (Stat.RadiationResistance, 15), (Stat.Sequence, 10), (Stat.SkillRate, 15), (Stat.Level, 0),
        ];
        foreach (var (stat, value) in expected)
            Assert.Equal((stat, value), (stat, Value(stat)));
    }

    /// <summary>
    /// Each row changes one point from the starting state. A level adds 3 hit points to the 28, and
    /// a point of strength adds 8000 to the carry weight of 48000. Action points fit 5 plus half
    /// the agility, rounded down even below zero: -1 gives 4, where C# integer division would give
    /// 5. Some followers stay put, as Unarmed keeps its 60 at agility 6.
    /// </summary>
    [Theory]
    [InlineData(Stat.Level, 1, Stat.HitPoints, 31)]
    [InlineData(Stat.Level, 2, Stat.HitPoints, 34)]
    [InlineData(Stat.Agility, 1, Stat.ActionPoints, 5)]
    [InlineData(Stat.Agility, -1, Stat.ActionPoints, 4)]
    [InlineData(Stat.Agility, 6, Stat.Unarmed, 60)]
    [InlineData(Stat.Endurance, 40, Stat.ToxicResistance, 100)]
    [InlineData(Stat.Endurance, 40, Stat.RadiationResistance, 85)]
    [InlineData(Stat.Endurance, 0, Stat.HealingRate, 1)]
    [InlineData(Stat.Strength, 3, Stat.MeleeDamage, 1)]
    [InlineData(Stat.Strength, 6, Stat.CarryWeight, 56000)]
    public void A_changed_point_changes_what_follows_from_it(Stat point, int value, Stat follower, int expected)
    {
        stats.GetBaseObservable(point).Set(value);
        Assert.Equal(expected, Value(follower));
    }

    [Fact]
    public void Only_changes_are_told()
    {
        var told = new List<int>();
        // Subscribing does not replay the current value, so told stays empty until something
        // changes.
        stats.GetValueObservable(Stat.Lockpick).Subscribe(told.Add);
        // Neither a bonus of 0 nor one for another skill may reach the subscriber; the 4 that
        // follows takes Lockpick from 25 to 29.
        stats.AddSkilBonus(Skill.Lockpick, 0);
        stats.AddSkilBonus(Skill.Steal, 5);
        Assert.Empty(told);
        stats.AddSkilBonus(Skill.Lockpick, 4);
        Assert.Equal([29], told);
    }

    [Fact]
    public void A_perk_books_its_changes_once_and_takes_them_back()
    {
        stats.PerksObservable.Add(Perk.Goon);
        // Perks form a set, so the second Goon must not book its changes again. The sums are those
        // of one Goon and one Vovan.
        stats.PerksObservable.Add(Perk.Goon);
        stats.PerksObservable.Add(Perk.Vovan);
        Assert.Equal((2, 20000, -8, -1, -5, -5), Sums());
        stats.PerksObservable.Clear();
        Assert.Equal(default, Sums());

        (int, int, int, int, int, int) Sums() =>
            (Booked(ModifyType.Strength), Booked(ModifyType.CarryWeight), Booked(ModifyType.ArmorClass), Booked(ModifyType.Intelligence),
                Booked(ModifyType.RadiationResistance), Booked(ModifyType.ToxicResistance));
    }

    [Fact]
    public void A_share_is_given_back_as_it_was_booked()
    {
        stats.PerksObservable.Add(Perk.SP_CarryWeight);
        stats.PerksObservable.Add(Perk.SP_DOG_Rest);
        // The carry weight perk books a fifth of the base value: 48000 / 5 = 9600.
        Assert.Equal((9600, 12), (Booked(ModifyType.CarryWeight), Booked(ModifyType.HealingRate)));
        // Raises the base after the booking. At strength 9 the carry weight is 80000 and a fifth
        // of it 16000; taking that back instead of the booked 9600 would leave -6400.
        stats.SetPrimaryValue(Primary.Strength, 9);
        stats.SetPrimaryValue(Primary.Endurance, 9);
        stats.PerksObservable.Clear();
        Assert.Equal((0, 0), (Booked(ModifyType.CarryWeight), Booked(ModifyType.HealingRate)));
    }

    [Fact]
    public void A_screen_can_ask_which_perk_changes_what()
    {
        stats.PerksObservable.UnionWith([Perk.Pathfinder, Perk.SP_Sequence, Perk.Diplomat]);
        // The answer runs from the greatest change to the least, whatever the order in which the
        // perks were added.
        Assert.Equal([(Perk.SP_Sequence, 20), (Perk.Diplomat, -3), (Perk.Pathfinder, -7)], stats.GetPerksModification(ModifyType.Sequence).Select(x => (x.Key, x.Value)));
        Assert.Empty(stats.GetPerksModification(ModifyType.Gambling));
    }

    [Fact]
    public void A_record_keeps_points_and_perks()
    {
        stats.GetBaseObservable(Stat.Level).Set(4);
        stats.ExperiencePointsObservable.Set(3200);
        stats.SetPrimaryValue(Primary.Luck, 8);
        stats.SetSkillBonus(Skill.Science, 12);
        stats.FreeSpecPointsObservable.Set(2);
        // The first letter of the last word in the tattoo perk's name is a Cyrillic one. The enum
        // member and the saved text must keep the same letter, or the perk is not found again.
        stats.PerksObservable.UnionWith([Perk.SP_Tattoo_KingOfСhukhans, Perk.SP_MasterPisol]);
        var text = Record(stats).ToString();
        // Numbers are written as quoted strings, and the order of the keys is part of what is
        // checked.
        Assert.StartsWith("""{"level":"4", "xp":"3200", "strength":"5", "perception":"5", "endurance":"5", "charisma":"5", "intelligence":"5", "agility":"5", "luck":"8", "skills":{"SmallGuns":"0",""", text);
        Assert.EndsWith("""}, "perks":[ "SP_Tattoo_KingOfСhukhans", "SP_MasterPisol" ], "freeSkillPoints":"0", "freeStatPoints":"0", "freeSpecPoints":"2", "specLevel":"1"}""", text);
        // The record is read into fresh statistics and written again, so anything lost on the way
        // shows as a difference in text.
        var read = new CharacterProtoStats();
        read.Deserialize(JParser.Parse(text));
        Assert.Equal(text, Record(read).ToString());
    }

    [Fact]
    public void Old_and_damaged_records_load()
    {
        world.Game._071_FIX_freeSkillPonts = 4;
        stats.SetSkillBonus(Skill.Steal, 9);
        stats.PerksObservable.Add(Perk.Goon);
        // An unreadable or missing number becomes 0. Without a skills section the bonuses stay, so
        // Steal keeps its 9, but the missing perks take Goon's bookings away.
        stats.Deserialize(JParser.Parse("""{"level":"x","luck":"3"}"""));
        Assert.Equal((0, 0, 3, 9, 0), (Value(Stat.Level), Value(Stat.Strength), Value(Stat.Luck), stats.GetSkillBonus(Skill.Steal), Booked(ModifyType.Strength)));
        // A record without free skill points takes them from the game's stored value, which is set
        // to 0 in the process. It can therefore serve one record only, and the next one gets 0.
        Assert.Equal((4, 0, 0), (stats.FreeSkillPointsObservable.Value, world.Game._071_FIX_freeSkillPonts, stats.SpecLevelObservable.Value));
        stats.Deserialize(JParser.Parse("""{"skills":{"BigGuns":"7"},"perks":["Nobody","Goon","Goon"]}"""));
        // With a skills section present, what it leaves out is reset, as Steal shows;
        // AutomaticFirearms, however, takes over the 7 of BigGuns.
        Assert.Equal((0, 7, 0), (stats.FreeSkillPointsObservable.Value, stats.GetSkillBonus(Skill.AutomaticFirearms), stats.GetSkillBonus(Skill.Steal)));
        // An unknown perk name is skipped and a repeated one counts once.
        Assert.Equal([Perk.Goon], stats.PerksObservable);
        // A missing record changes nothing, unlike an empty section.
        stats.Deserialize(null);
        Assert.Equal([Perk.Goon], stats.PerksObservable);
    }

    [Fact]
    public void A_copied_prototype_starts_with_what_its_source_became()
    {
        world.Test.Write("Entities/Character/Ann.asset", """
            {
              "type": "CharacterProto",
              "stats": {
                "strength": 7, "level": 2, "perks": ["SP_CarryWeight"], "skillsBonus": { "science": 5 },
                "modifiers": [{ "type": "HitPoints", "value": 3 }, { "type": "HitPoints", "value": 4 }, { "type": "Luck", "value": 0 }]
              }
            }
            """);
        var ann = world.Test.App.Assets.Load<CharacterProto>("Entities/Character/Ann")!;
        Assert.Empty(world.Test.Problems);
        // Own modifiers of one type add up: 3 + 4 = 7 hit points. Perception is not in the asset
        // and comes as 8.
        Assert.Equal((8, 2, 5, 7), (ann.Stats.GetPrimaryValue(Primary.Perception), ann.Stats.GetBaseObservable(Stat.Level).Value, ann.Stats.GetSkillBonus(Skill.Science), Own(ann, ModifyType.HitPoints)));
        // Strength 7 gives a carry weight of 64000, of which the perk books a fifth.
        Assert.Equal(12800, ann.Stats.GetPerkModificationObservable(ModifyType.CarryWeight).Value);
        ann.Stats.SetPrimaryValue(Primary.Charisma, 2);
        ann.Stats.PerksObservable.Add(Perk.Goon);
        var copy = (CharacterProto)ann.Copy();
        // Changed after the copy was made, to show that the copy does not share its points with
        // the source.
        ann.Stats.SetPrimaryValue(Primary.Charisma, 9);
        // The copy has the later perk as well: 12800 + 20000 = 32800.
        Assert.Equal((2, 7, 2, 32800), (copy.Stats.GetPrimaryValue(Primary.Charisma), Own(copy, ModifyType.HitPoints), copy.Stats.PerksObservable.Count, copy.Stats.GetPerkModificationObservable(ModifyType.CarryWeight).Value));
        // The two hit point entries are merged into one, and the luck entry of 0 is not kept.
        Assert.Single(copy.Stats._modifiers);

        static int Own(CharacterProto proto, ModifyType type) => proto.Stats.GetModificationObservable(type).Value;
    }

    int Value(Stat stat) => stats.GetValueObservable(stat).Value;

    /// <summary>
    /// Only what perks have booked, not the modifiers a prototype brings itself.
    /// </summary>
    int Booked(ModifyType type) => stats.GetPerkModificationObservable(type).Value;

    static JObject Record(CharacterProtoStats stats)
    {
        var node = new JObject();
        stats.Serialize(node);
        return node;
    }
}
