/*
 * Checks the lasting conditions of a character by giving a dose, load or perk, moving the world
 * clock and reading the condition's level and the stats it changes. Conditions are brought up to
 * date when time is scrolled, so Wait(0) serves to apply a change without letting time pass.
 * Hunger grows during long waits and lowers stats as well, which is why some tests reset it and
 * call UpdateModifiers before they compare. Dose makes the random roll of an addiction
 * predictable.
 */
using JSon;
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.WorldTime;

namespace Zelk.Tests;

/// <summary>Hunger, addictions, training, burdens and what comes over a character.</summary>
public sealed class HabitTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Character player;
    readonly CharacterProtoStats stats;

    public HabitTests()
    {
        player = world.Player.Character;
        stats = player.GetProtoStats()!;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Each_dose_makes_the_next_riskier()
    {
        // Fixes FirstAid at 60, that is 40 and the bonus of 20, before the first roll.
        stats.AddSkilBonus(Skill.FirstAid, 20);
        var drug = player.DrugAddiction!;
        Assert.Equal((60, 0), (player.Stats.FirstAid, drug.GetRiskCoeff(RiskAddiction.riskStep)));
        Dose(drug, 4);
        Assert.Equal((ConditionLevel.Normal, 1), (drug.Level, drug.GetRiskCoeff(RiskAddiction.riskStep)));
        Wait(1);
        Dose(drug, 6);
        Assert.Equal(ConditionLevel.Normal, drug.Level);
        // The rolls rise from 4 through 6 and 9 to 12, and it is the highest that hooks, although
        // low rolls are the dangerous ones. That can only come from a risk that has grown with the
        // doses.
        Dose(drug, 9);
        Assert.Equal(ConditionLevel.Normal, drug.Level);
        Dose(drug, 12);
        Assert.Equal(ConditionLevel.Warning, drug.Level);
    }

    [Theory]
    [InlineData(5, ConditionLevel.Warning, 0, ConditionLevel.Warning)]
    [InlineData(20, ConditionLevel.Critical, -1, ConditionLevel.Normal)]
    [InlineData(37, ConditionLevel.Normal, 0, ConditionLevel.Normal)]
    public void A_cure_helps_only_who_craves(int hours, ConditionLevel level, int strength, ConditionLevel cured)
    {
        stats.AddSkilBonus(Skill.FirstAid, -80);
        var drug = player.DrugAddiction!;
        Dose(drug, 0);
        Wait(hours);
        // Up to 37 hours have passed, enough for hunger to cost Strength too. Without the reset
        // the comparison would mix both causes.
        player.HungerAddiction!.Reset();
        player.UpdateModifiers();
        Assert.Equal((level, 5 + strength), (drug.Level, player.Stats.Strength));
        // The cure works at the Critical level of hour 20 but changes nothing at the Warning of
        // hour 5. By hour 37 the craving has gone by itself.
        drug.Anti();
        Assert.Equal(cured, drug.Level);
    }

    [Fact]
    public void The_morning_after_can_begin_at_once()
    {
        var alcohol = player.AlcoholAddiction!;
        alcohol.SetHangover();
        player.UpdateModifiers();
        Assert.Equal((4, 4), (player.Stats.Agility, player.Stats.Charisma));
        // One hour on it still lasts; after 13 hours in all it is over.
        Wait(1);
        Assert.Equal(ConditionLevel.Critical, alcohol.Level);
        Wait(12);
        Assert.Equal(ConditionLevel.Normal, alcohol.Level);
        alcohol.SetHangover();
        stats.PerksObservable.Add(Perk.SP_NoAlcoAddiction);
        // No time passes here, so it is the new perk that ends the second hangover.
        Wait(0);
        Assert.Equal(ConditionLevel.Normal, alcohol.Level);
    }

    [Fact]
    public void Hunger_grows_by_the_hour_and_hurts_every_third()
    {
        var hunger = player.HungerAddiction!;
        hunger.Value = 1300;
        Wait(1);
        Wait(1);
        // Two hours at 100 each lead from 1300 to 1500, and becoming Critical does no damage yet.
        Assert.Equal((1500, ConditionLevel.Critical, 0), (hunger.Value, hunger.Level, player.ReceivedDamage.Value));
        Assert.Equal((4, 4, 0), (player.Stats.Strength, player.Stats.Endurance, player.Stats.HealingRate));
        // Four and a half hours hold one full span of three, so one point of damage and not two.
        Wait(4.5);
        Assert.Equal(1, player.ReceivedDamage.Value);
        // Leaves a single hit point. The next wait is longer than three hours, so damage falls due
        // again, but hunger must not kill.
        player.ReceivedDamage.Set(player.Stats.HitPoints - 1);
        Wait(4);
        Assert.Equal(1, player.HP);
        hunger.Bulk(400);
        Assert.Equal(ConditionLevel.Normal, hunger.Level);
        stats.PerksObservable.Add(Perk.Glutton);
        Wait(1);
        Assert.Equal(1300, hunger.Value);
    }

    [Fact]
    public void Training_is_lost_day_by_day()
    {
        player.Rolling!.Bulk(45);
        Wait(24);
        player.HungerAddiction!.Reset();
        player.UpdateModifiers();
        // One point is lost per day. 44 still gives a point of Strength, while the 39 reached
        // after five more days is back to Normal.
        Assert.Equal((44, 6), (player.Rolling.Value, player.Stats.Strength));
        Wait(24 * 5);
        Assert.Equal((39, ConditionLevel.Normal), (player.Rolling.Value, player.Rolling.Level));
    }

    [Fact]
    public void A_vision_lasts_an_hour()
    {
        player.Hallucinating!.Bulk();
        Wait(1);
        Assert.Equal((ConditionLevel.Warning, 6), (player.Hallucinating.Level, player.Stats.Agility));
        // The end is inclusive: after exactly one hour the vision holds, and one millisecond later
        // it is gone.
        Game.World.worldTime.ScrollTime(1);
        Assert.Equal((ConditionLevel.Normal, 5), (player.Hallucinating.Level, player.Stats.Agility));
    }

    [Theory]
    [InlineData(48, ConditionLevel.Normal, 7)]
    [InlineData(49, ConditionLevel.Warning, 6)]
    [InlineData(58, ConditionLevel.Critical, 5)]
    public void Who_carries_too_much_is_slow(int kilos, ConditionLevel level, int points)
    {
        // A brick weighs 1000, one kilo, so the number of bricks equals the kilos. The rows sit on
        // the edges: 48 is still free, 49 costs one action point and 58 costs two.
        world.Proto("Item", "Brick", "ItemProto", "\"weight\": 1000");
        player.Inventory.Add(world.Make<Item>("Item", "Brick", kilos), false);
        Wait(0);
        Assert.Equal((level, points), (player.WeightPenalty!.Level, player.Stats.ActionPoints));
    }

    [Fact]
    public void A_lone_wolf_dislikes_company_and_a_leader_needs_it()
    {
        stats.PerksObservable.UnionWith([Perk.LoneWolf, Perk.Leader]);
        Wait(0);
        Assert.Equal((7, 35), (player.Stats.Perception, player.Stats.Speech));
        var mate = TestWorld.Character("Mate").Character;
        mate.creatureProto = new CreatureProto();
        mate.Caps.Set(Character.CharacterCaps.TeamMate);
        world.Test.App.RunFrames(2);
        // Company turns the numbers round: Perception falls from 7 to 2 while Speech rises from 35
        // to 42. The mate's own Agility is raised as well.
        Assert.Equal((2, 42, 4, 6), (player.Stats.Perception, player.Stats.Speech, player.Stats.Agility, mate.Stats.Agility));
    }

    [Fact]
    public void Mastery_is_rewarded_once()
    {
        Game.World.mLevelName = "Stock";
        stats.AddSkilBonus(Skill.Unarmed, 150);
        Wait(0);
        Assert.Equal((true, "notification.you.perk"), (stats.PerksObservable.Contains(Perk.CloseCombat), Game.World.HUD.Log.Lines[^1]));
        // The skill stays high while the perk is taken away, so a second award would show up here.
        stats.PerksObservable.Clear();
        Wait(0);
        Assert.Empty(stats.PerksObservable);
    }

    [Fact]
    public void Conditions_survive_a_record()
    {
        // This roll is not seeded; whether it hooks does not matter, since the two records are
        // compared with each other.
        player.DrugAddiction!.Bulk(player);
        player.AlcoholAddiction!.SetHangover();
        player.HungerAddiction!.Value = 700;
        player.Rolling!.Bulk(12);
        player.ZooMan!.Bulk();
        player.Hallucinating!.Bulk();
        Wait(0.5);
        var text = Record(player);
        var read = new Character();
        // The conditions write into one shared object, so their keys must differ, and each picks
        // its own out of the full text.
        foreach (var condition in read.Conditions)
            condition.Deserialize(JParser.Parse(text)!);
        Assert.Equal(text, Record(read));
        // Equal texts would also result if a value were missing from both, so the timer is looked
        // for by name.
        Assert.Contains("\"alcoTimer\"", text);

        static string Record(Character character)
        {
            var node = new JObject();
            foreach (var condition in character.Conditions)
                condition.Serialize(node);
            return node.ToString();
        }
    }

    /// <summary>Takes a dose while the dice show the number.</summary>
    void Dose(RiskAddiction addiction, int dice)
    {
        // Tries seeds until one gives the wanted number as its first draw. Testing a seed uses up
        // that draw, so it is set again before Bulk. The number must lie within the range, or the
        // search finds nothing to stop at, and Bulk must roll with its first draw.
        for (var seed = 0; ; seed++)
        {
            Engine.Rand.Seed(seed);
            if (Engine.Rand.Range(0, 100) != dice)
                continue;
            Engine.Rand.Seed(seed);
            addiction.Bulk(player);
            return;
        }
    }

    /// <summary>
    /// Fractions of an hour are allowed; what is left below a millisecond is cut off.
    /// </summary>
    static void Wait(double hours) => Game.World.worldTime.ScrollTime((long)(hours * HourInMs));
}
