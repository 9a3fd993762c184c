/*
 * Tests the two conditions that build up by dose, radiation and toxins: limits, timers, damage,
 * saving and the zones that give them. Tests set or apply a dose, then either call Process or
 * scroll the world's time so that timers fall due. Saved reads the timers out of the serialized
 * form, where -1 stands for none.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;
using static Zelk.WorldTime;

namespace Zelk.Tests;

public sealed class DoseTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Character player;
    readonly Radiation radiation;
    readonly Toxic toxic;

    public DoseTests()
    {
        player = world.Player.Character;
        (radiation, toxic) = (player.Radiation!, player.Toxic!);
        player.GetProtoStats()!.GetBaseObservable(CharacterStats.Stat.Level).Set(30);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The ceiling limits what a source may add: 350 + 80 stops at 400. A dose already above it,
    /// 500, is not pulled down, and 1490 + 80 stops at 1500 however high the ceiling is.
    /// </summary>
    [Theory]
    [InlineData(350, 80, 400, 400)]
    [InlineData(500, 80, 400, 500)]
    [InlineData(1490, 80, 9999, 1500)]
    public void A_source_has_a_ceiling(float dose, float added, float ceiling, float expected)
    {
        radiation.Value = dose;
        radiation.Apply(added, ceiling);
        Assert.Equal(expected, radiation.Value);
    }

    /// <summary>
    /// Up to and including 150 no timer starts, which the -1 stands for. Above that, the higher the
    /// dose, the shorter the wait: 24 hours at 151, 12 at 700, 3 at 1440 and 20 minutes at 1460.
    /// </summary>
    [Theory]
    [InlineData(150, -1, ConditionLevel.Warning)]
    [InlineData(151, 24 * 60, ConditionLevel.Warning)]
    [InlineData(700, 12 * 60, ConditionLevel.Warning)]
    [InlineData(1440, 3 * 60, ConditionLevel.Critical)]
    [InlineData(1460, 20, ConditionLevel.Critical)]
    public void The_first_dose_starts_a_timer(float dose, int minutes, ConditionLevel level)
    {
        radiation.Apply(dose, 1500);
        Assert.Equal((minutes > 0, minutes > 0, level), (radiation.Active, radiation.Got, radiation.Level));
        Assert.Equal(minutes < 0 ? -1 : Game.World.worldTime.Time + (minutes * MinuteInMs), Saved("radiationTimer"));
    }

    [Fact]
    public void A_higher_dose_only_brings_the_next_attack_nearer()
    {
        radiation.Apply(300, 1500);
        var first = Saved("radiationTimer");
        Game.World.worldTime.ScrollTime(4 * HourInMs);
        // 300 + 100 = 400 leaves the timer alone. Another 300 makes 700, whose 12 hours are
        // counted from now, not from the first dose.
        radiation.Apply(100, 1500);
        Assert.Equal(first, Saved("radiationTimer"));
        radiation.Apply(300, 1500);
        Assert.Equal(Game.World.worldTime.Time + (12 * HourInMs), Saved("radiationTimer"));
    }

    [Theory]
    [InlineData(120, 0, 0, "")]
    [InlineData(200, -1, 0, "condition.radiation_msg2")]
    [InlineData(550, -2, 5, "condition.radiation_msg4")]
    [InlineData(800, -4, 15, "condition.radiation_msg5")]
    [InlineData(1200, -4, 20, "condition.radiation_msg6")]
    public void Sickness_weakens_and_outlives_a_save(float dose, int strength, int damage, string message)
    {
        radiation.Value = dose;
        radiation.Process(player);
        // Strength is read after UpdateModifiers, once the sickness that Process has set is
        // counted in; 5 is the value without it.
        player.UpdateModifiers();
        Assert.Equal((5 + strength, damage, message), (player.Stats.Strength, player.ReceivedDamage.Value, Game.World.HUD.Log.Lines.LastOrDefault() ?? ""));
        var node = new JObject();
        radiation.Serialize(node);
        var read = new Radiation();
        // Goes through text and a new object, so both dose and state must really be in the saved
        // data.
        read.Deserialize(JParser.Parse(node.ToString())!);
        Assert.Equal((dose, radiation.radState), (read.Value, read.radState));
    }

    [Fact]
    public void Radiation_takes_no_more_than_there_is()
    {
        // Leaves 10 hit points, fewer than the 15 that a dose of 800 takes. HP must end at 0, not
        // at -5, and the second Process must not log anything again.
        player.ReceivedDamage.Set(player.Stats.HitPoints - 10);
        radiation.Value = 800;
        radiation.Process(player);
        radiation.Process(player);
        Assert.Equal(["notification.battle.damage_radiation", "condition.radiation_msg5"], Game.World.HUD.Log.Lines);
        Assert.Equal(0, player.HP);
    }

    [Fact]
    public void Toxins_are_worked_off_by_the_hour()
    {
        toxic.Apply(250, 1000);
        var damage = new List<int>();
        for (var hour = 0; hour < 4; hour++)
        {
            Game.World.worldTime.ScrollTime(HourInMs);
            damage.Add(player.ReceivedDamage.Value);
        }
        // These are running totals: the first hour does 15 damage, the second 9, and then nothing
        // more as the toxins are used up.
        Assert.Equal([15, 24, 24, 24], damage);
        Assert.Equal((0, false), (toxic.Value, toxic.Active));
    }

    [Fact]
    public void At_the_top_every_dose_hurries_the_next_damage_but_none_does_not()
    {
        toxic.Apply(2000, 1000);
        var due = Saved("toxicTimer");
        toxic.Apply(5, 1000);
        toxic.Apply(0, 1000);
        // One difference covers both calls: the dose of 5 brings the timer a minute nearer, the
        // dose of 0 does not move it.
        Assert.Equal(MinuteInMs, due - Saved("toxicTimer"));
    }

    /// <summary>
    /// Team mates lose both doses within the two days, others keep them, and neither takes damage.
    /// </summary>
    [Theory]
    [InlineData(Character.CharacterCaps.TeamMate, 0)]
    [InlineData(Character.CharacterCaps.None, 600)]
    public void Only_the_player_suffers(Character.CharacterCaps caps, float left)
    {
        var other = TestWorld.Character("Other");
        other.Character.Caps.Set(caps);
        world.Test.App.RunFrames(1);
        other.Character.Toxic!.Apply(600, 1000);
        other.Character.Radiation!.Apply(600, 1500);
        Game.World.worldTime.ScrollTime(2 * DayInMs);
        Assert.Equal((left, left, 0), (other.Character.Toxic.Value, other.Character.Radiation.Value, other.Character.ReceivedDamage.Value));
    }

    /// <summary>
    /// In a sphere the dose depends on the distance from the middle: 200 at 5 and 50 at 20, each
    /// 1000 divided by the distance, while 0 gives no dose at all. A box gives its plain 100 per
    /// second.
    /// </summary>
    [Theory]
    [InlineData("RadiationZone", "SphereCollider", "\"radius\": 50", 5, 200)]
    [InlineData("RadiationZone", "SphereCollider", "\"radius\": 50", 20, 50)]
    [InlineData("RadiationZone", "SphereCollider", "\"radius\": 50", 0, 0)]
    [InlineData("RadiationZone", "BoxCollider", "\"size\": [50, 50, 50]", 5, 100)]
    [InlineData("ToxicZone", "BoxCollider", "\"size\": [50, 50, 50]", 5, 100)]
    public void Whoever_stands_in_a_zone_takes_its_dose(string zone, string collider, string shape, float distance, float dose)
    {
        world.Player.SceneObject.Add<CapsuleCollider>();
        world.Player.SceneObject.Add<Body>().Kinematic = true;
        world.Player.Position = new Vector3(distance, 0, 0);
        var made = world.Test.Template($$"""{ "{{zone}}": { "valuePerSec": 100, "threshold": 900 }, "{{collider}}": { {{shape}}, "isTrigger": true } }""").Instantiate();
        Assert.Empty(world.Test.Problems);
        world.Test.App.RunFrames(5);
        Assert.True(made.Get<Zone>()!.IsInsideZone(world.Player));
        // Battle is on and both doses are cleared before the frames run, so the sum checked below
        // comes from the 1000 ms scrolled by hand.
        Game.World.battle.InBattle = true;
        (toxic.Value, radiation.Value) = (0, 0);
        world.Test.App.RunFrames(5);
        Game.World.worldTime.ScrollTime(1000);
        var resistance = zone == "ToxicZone" ? player.Stats.ToxicResistance : player.Stats.RadiationResistance;
        // Resistance counts in percent. Adding both values works for either zone, because the
        // other one stays at 0.
        Assert.Equal(dose * (100 - resistance) / 100, toxic.Value + radiation.Value, 0.01f);
        world.Player.Position = new Vector3(500, 0, 0);
        world.Test.App.RunFrames(5);
        Assert.False(made.Get<Zone>()!.IsInsideZone(world.Player));
    }

    /// <summary>
    /// Writes both conditions into one node, so either timer can be asked for by its key.
    /// </summary>
    long Saved(string key)
    {
        var node = new JObject();
        radiation.Serialize(node);
        toxic.Serialize(node);
        return node[key].AsGameTime;
    }
}
