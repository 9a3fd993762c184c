/*
 * Drives effects through a small test world: a test writes an EffectProto as JSON, loads it
 * through ResourceManager, begins it on a character, then moves the world clock by hand and looks
 * at stats, damage and the effect list. xUnit builds a new instance, and so a new world, for each
 * test and each InlineData row, so nothing carries over between them. Proto is the usual way in,
 * though a few tests write and load the asset themselves. A positive Health amount lowers
 * ReceivedDamage and a negative one raises it.
 */
using JSon;
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.WorldTime;

namespace Zelk.Tests;

public sealed class EffectTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Character player;

    public EffectTests() => player = world.Player.Character;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Things_happen_in_their_time_and_once()
    {
        // The first Luck modifier covers hours 0 to 2, the second hours 1 to 4; one heal acts at
        // once, the other at hour 6. The duration is the latest of these ends, so it is 6 hours
        // although the modifiers are over at 4.
        var meal = Proto("Meal", """
            "modifiers": [{ "type": "Luck", "value": 2, "duration": 2, "durationMode": "Hour" }, { "type": "Luck", "value": 1, "delay": 1, "delayMode": "Hour", "duration": 3, "durationMode": "Hour" }],
            "applyers": [{ "type": "Health", "value": [4] }, { "type": "Health", "value": [5], "delay": 6, "delayMode": "Hour" }]
            """);
        Assert.Equal(6 * HourInMs, meal.Duration);
        player.ReceivedDamage.Set(20);
        world.Player.BeginEffect(meal, null);
        var states = new List<string>();
        // The handlers are attached after BeginEffect has activated the effect, which is why no
        // "on" is expected below.
        player.Effects[0].OnActivate += () => states.Add("on");
        player.Effects[0].OnDeactivate += () => states.Add("off");
        // Tuple members are evaluated from left to right, so the damage is read before the clock
        // is touched: 20 - 4 = 16 is the work of BeginEffect itself.
        Assert.Equal((16, 7), (player.ReceivedDamage.Value, After(0)));
        // The waits add up. At 1.5 hours both modifiers hold (5 + 2 + 1 = 8), at exactly 2 the
        // first has ended (6), at exactly 4 the second has too (5).
        Assert.Equal((8, 6, 5), (After(1.5), After(0.5), After(2)));
        Assert.Equal(("off", 16), (Assert.Single(states), player.ReceivedDamage.Value));
        // This reaches hour 7, past the second heal at hour 6: 16 - 5 = 11, and the spent effect
        // leaves the list.
        After(3);
        Assert.Equal((11, 0), (player.ReceivedDamage.Value, player.Effects.Count));

        int After(double hours)
        {
            Game.World.worldTime.ScrollTime((long)(hours * HourInMs));
            return player.Stats.Luck;
        }
    }

    [Fact]
    public void An_entry_that_was_left_empty_is_passed_over()
    {
        // The null stands first, so the modifier behind it counts towards duration and Luck only
        // if the loop over the entries goes on after the gap.
        world.Test.Write("Entities/Effect/Snack.asset", """
            { "type": "EffectProto", "modifiers": [null, { "type": "Luck", "value": 2, "duration": 2, "durationMode": "Hour" }] }
            """);
        var snack = ResourceManager.Load<EffectProto>("Entities/Effect/Snack", ResourceManager.EXT_ASSET)!;
        world.Player.BeginEffect(snack, null);
        Game.World.worldTime.ScrollTime(HourInMs);
        Assert.Equal((2 * HourInMs, 7), (snack.Duration, player.Stats.Luck));
    }

    [Fact]
    public void Poison_leaves_the_dead_in_peace()
    {
        var poison = Proto("Poison", """
            "applyers": [{ "type": "Health", "value": [-3], "delay": 1 }]
            """);
        var victim = TestWorld.Character("Victim");
        victim.BeginEffect(poison, null);
        // Death comes after the effect has begun, so the dose is still pending. It must neither
        // act nor stay in the list once the clock moves.
        victim.Character.InDead = true;
        victim.GameUpdate(0);
        Game.World.worldTime.ScrollTime(MinuteInMs);
        victim.GameUpdate(0);
        Assert.Equal((0, 0), (victim.Character.ReceivedDamage.Value, victim.Character.Effects.Count));
    }

    /// <summary>
    /// BySkill runs from the first value to the second as skill goes from 0 to 100, and is held at
    /// both ends: 60 gives 10 + 40 * 60 / 100 = 34, 150 gives 50 and -5 gives 10. RandomMinMax can
    /// return both of its bounds.
    /// </summary>
    [Theory]
    [InlineData("Number", "[20]", 60, 20, 20)]
    [InlineData("BySkill", "[10, 50]", 60, 34, 34)]
    [InlineData("BySkill", "[10, 50]", 150, 50, 50)]
    [InlineData("BySkill", "[10, 50]", -5, 10, 10)]
    [InlineData("RandomMinMax", "[5, 5]", 0, 5, 5)]
    [InlineData("RandomMinMax", "[5, 7]", 0, 5, 7)]
    [InlineData("ChooseOne", "[3, 9]", 0, 3, 9)]
    public void Amounts_are_drawn_as_the_prototype_says(string kind, string values, int skill, int least, int most)
    {
        var proto = Proto("Draw" + kind, $$"""
            "applyers": [{ "type": "Health", "valueType": "{{kind}}", "value": {{values}} }]
            """);
        // Sixty draws make it all but certain that both extremes turn up: missing one of the three
        // values in 5 to 7 has a chance of (2/3)^60. A new Effect per draw keeps the draws apart.
        var drawn = Enumerable.Range(0, 60).Select(_ => new Effect(proto).GetApplyerValue(world.Player, proto.Applyers[0], skill)).ToHashSet();
        Assert.Equal((least, most), (drawn.Min(), drawn.Max()));
    }

    /// <summary>
    /// Health needs one amount for Number and two for BySkill, while AntiDrug does without. The
    /// check reads the list of problems after loading, not the loaded prototype.
    /// </summary>
    [Theory]
    [InlineData("Health", "Number", "[]", false)]
    [InlineData("Health", "BySkill", "[5]", false)]
    [InlineData("Health", "BySkill", "[5, 9]", true)]
    [InlineData("AntiDrug", "Number", "[]", true)]
    public void An_effect_without_its_amounts_is_reported(string type, string kind, string values, bool well)
    {
        world.Test.Write("Entities/Effect/Odd.asset", $$"""
            { "type": "EffectProto", "applyers": [{ "type": "{{type}}", "valueType": "{{kind}}", "value": {{values}} }] }
            """);
        ResourceManager.Load<EffectProto>("Entities/Effect/Odd", ResourceManager.EXT_ASSET);
        Assert.Equal(well, world.Test.Problems.Count == 0);
    }

    [Fact]
    public void Two_of_a_kind_run_at_once_and_some_are_counted()
    {
        var ciggy = Proto("Ciggy", "\"modifiers\": [{ \"type\": \"Luck\", \"value\": 1, \"duration\": 9 }]");
        for (var i = 0; i < 3; i++)
        {
            Game.World.worldTime.ScrollTime(1000);
            world.Player.BeginEffect(ciggy, null);
        }
        // ProcessTime is the moment an effect began. The starts lie one second apart and just the
        // last two are left, so the third has pushed out the oldest, while the counter still holds
        // 3.
        Assert.Equal([Game.World.worldTime.Time - 1000, Game.World.worldTime.Time], player.Effects.Select(x => x.ProcessTime));
        Assert.Equal(3, player.results.GetData(CharacterResults.Data.Ciggy));
    }

    [Theory]
    [InlineData("ForMale", false)]
    [InlineData("ForFemale", true)]
    [InlineData("Unisex", true)]
    public void Some_effects_are_for_one_sex(string restriction, bool begins)
    {
        player.creatureProto = new CreatureProto { genderType = CreatureProto.GenderType.Female };
        var proto = Proto("For" + restriction, $$"""
            "genderRestriction": "{{restriction}}", "addiction": "Drug", "applyers": [{ "type": "Toxic", "value": [30] }]
            """);
        world.Player.BeginEffect(proto, null);
        // A refused effect must leave no trace, neither in the list nor as toxin nor as a raised
        // risk of addiction, so the three answers have to agree.
        Assert.Equal((begins, begins, begins), (player.Effects.Count == 1, player.Toxic!.Value == 30, player.DrugAddiction!.GetRiskCoeff(1) > 0));
    }

    /// <summary>
    /// The fitting perk adds a fifth: a Meal of 10 heals 12, and -300 Hunger takes 360 from 500 and
    /// leaves 140. With the other perk the plain 300 is taken.
    /// </summary>
    [Theory]
    [InlineData("Meal", 10, Perk.SP_DOG_Meal, -12, 500)]
    [InlineData("Hunger", -300, Perk.SP_Hunger, 0, 140)]
    [InlineData("Hunger", -300, Perk.SP_DOG_Meal, 0, 200)]
    [InlineData("Health", -4, Perk.None, 4, 500)]
    public void Food_does_more_for_who_knows_to_eat(string type, int amount, Perk perk, int damage, int hunger)
    {
        player.GetProtoStats()!.PerksObservable.Add(perk);
        player.ReceivedDamage.Set(15);
        player.HungerAddiction!.Value = 500;
        world.Player.BeginEffect(Proto("Food", $$"""
            "applyers": [{ "type": "{{type}}", "value": [{{amount}}] }]
            """), null);
        Assert.Equal((15 + damage, hunger), (player.ReceivedDamage.Value, player.HungerAddiction.Value));
    }

    [Fact]
    public void A_saved_effect_goes_on_and_a_lost_one_is_left_out()
    {
        world.Player.BeginEffect(Proto("Tonic", """
            "modifiers": [{ "type": "Luck", "value": 2, "duration": 2, "durationMode": "Hour" }], "applyers": [{ "type": "Health", "value": [4] }]
            """), null);
        var node = new JObject();
        player.Serialize(node);
        var text = node.ToString();
        var read = TestWorld.Character("Read");
        read.SetEntity(new Character());
        // Puts an effect with an unknown prototype ahead of the saved one, to show that reading
        // goes on after it. This relies on the exact spacing of the written JSON; if that changes,
        // nothing is replaced and the check for the error fails.
        read.Character.Deserialize(JParser.Parse(text.Replace("\"effects\":[ ", "\"effects\":[ {\"proto\":\"Lost\"}, "))!);
        Assert.Single(world.Test.Errors, x => x.Contains("Entities/Effect/Lost"));
        Assert.Single(read.Character.Effects);
        read.Character.ReceivedDamage.Set(9);
        var started = 0;
        read.Character.Effects[0].OnActivate += () => started++;
        world.Test.App.RunFrames(2);
        // The instant heal was spent before saving, so the damage stays at 9, but the modifier
        // still runs and has to be activated once for the new character.
        Assert.Equal((9, 1), (read.Character.ReceivedDamage.Value, started));
    }

    [Fact]
    public void An_effect_that_ends_all_effects_is_the_last_to_act()
    {
        world.Test.Write("Entities/Effect/Sting.asset", """{ "type": "EffectProto", "applyers": [{ "type": "Health", "value": [-1], "delay": 1 }] }""");
        var sting = ResourceManager.Load<EffectProto>("Entities/Effect/Sting", ResourceManager.EXT_ASSET);
        var player = world.Player.Character;
        player.GetProtoStats()!.GetBaseObservable(Stat.Level).Set(9);
        world.Player.BeginEffect(sting, null);
        world.Player.BeginEffect(sting, null);
        // Clears the list from inside the damage notification, while the effects are being worked
        // through. Both stings are due in the same scroll, and the second must not act after the
        // clearing: 1 damage, not 2.
        using var subscription = player.ReceivedDamage.Subscribe(_ => player.ClearAnyEffects());
        world.Game.worldTime.ScrollTime(WorldTime.HourInMs);
        Assert.Equal((1, 0), (player.ReceivedDamage.Value, player.Effects.Count));
    }

    [Fact]
    public void Amnesia_gives_all_points_back()
    {
        var stats = player.GetProtoStats()!;
        stats.SpecLevelObservable.Set(3);
        stats.AddSkilBonus(Skill.Science, 7);
        stats.PerksObservable.UnionWith([Perk.Goon, Perk.SP_HP, Perk.SP_DOG_Bulletproof, Perk.Hero]);
        world.Player.BeginEffect(Proto("Forget", "\"applyers\": [{ \"type\": \"Amnesia\", \"value\": [0] }]"), null);
        // The 7 skill points are the Science bonus coming back. The 28 stat points are returned
        // although the test raised no primary stat.
        Assert.Equal((28, 7, 3, 1), (stats.FreeStatPointsObservable.Value, stats.FreeSkillPointsObservable.Value, stats.FreeSpecPointsObservable.Value, stats.SpecLevelObservable.Value));
        // Amnesia takes away the perks with the SP_ prefix and leaves the others.
        Assert.Equal([Perk.Goon, Perk.Hero], stats.PerksObservable.Order());
    }

    /// <summary>
    /// The fields are spliced in after a comma, so they must be at least one JSON member, without
    /// outer braces.
    /// </summary>
    EffectProto Proto(string name, string fields)
    {
        world.Test.Write($"Entities/Effect/{name}.asset", $$"""{ "type": "EffectProto", {{fields}} }""");
        var proto = ResourceManager.Load<EffectProto>("Entities/Effect/" + name, ResourceManager.EXT_ASSET);
        // Looks at the whole list of the world, so a problem from an earlier step fails here too.
        Assert.Empty(world.Test.Problems);
        return proto!;
    }
}
