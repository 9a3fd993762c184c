/*
 * Checks the fuel dial, the clock, the radiation arrow and the list of conditions by setting the
 * world's state and reading the scene afterwards. A StockWorld is made for each test; the fuel
 * dial is instantiated on a canvas of its own, while the clock and the list are found in the
 * running scene. Needles are compared through Signed, because the engine gives angles from 0 to
 * 360.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>The dials of the play screen and the list of conditions.</summary>
public sealed class GaugeTests : IDisposable
{
    readonly StockWorld world = new();

    Character Me => world.Player.Character;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The lamp is looked at twice, half a second apart: at 2.2 it is lit both times, at 5.5 it has
    /// gone dark by the second look, at 11 it stays dark.
    /// </summary>
    [Theory]
    [InlineData(2.2f, true, true)]
    [InlineData(5.5f, true, false)]
    [InlineData(11, false, false)]
    public void A_lamp_warns_when_the_tank_runs_dry(float fuel, bool now, bool soon)
    {
        var gauge = Show("UI/Hud/Vehicle").Find("Dials/Fuel")!;
        Game.World.Vehicle = new Game.VehicleData { fuel = fuel };
        world.Run(0.1);
        Assert.Equal(now, gauge.Find("Lamp")!.Active);
        world.Run(0.5);
        Assert.Equal(soon, gauge.Find("Lamp")!.Active);
        // The needle sweeps from 120 degrees at empty to -120 at 55 units, so 11 units give 120 -
        // 48 = 72.
        Assert.Equal(120 - (240 * fuel / 55), Signed(gauge.Find("FuelNeedle")!), 0.1f);
    }

    [Fact]
    public void The_hour_hand_goes_in_whole_hours()
    {
        // At 15:45 the hour hand stands at three, -90 degrees, without the 22.5 that the minutes
        // would add. The minute hand is at -270, which Signed gives as 90.
        Game.World.worldTime.SetStartWorldTime((15 * WorldTime.HourInMs) + (45 * WorldTime.MinuteInMs));
        world.Run(0.1);
        var face = App.Current.Scene.Find("Clock")!.Find("Face")!;
        Assert.Equal((-90f, 90f), (MathF.Round(Signed(face.Find("Hour")!)), MathF.Round(Signed(face.Find("Minute")!))));
    }

    /// <summary>
    /// Both zones reach 10 and contain the player. In the first row the nearer one comes second, so
    /// the strength is the larger of 3 and 9; in the second row the nearest comes first and the
    /// later 9 is ignored. The distance comes back squared, 2 * 2 = 4.
    /// </summary>
    [Theory]
    [InlineData(6, 2, 3, 9)]
    [InlineData(2, 6, 3, 9)]
    public void The_nearest_zone_counts_and_the_strongest_seen_before_it(float first, float second, float firstPower, float secondPower)
    {
        foreach (var (distance, power) in new[] { (first, firstPower), (second, secondPower) })
        {
            var zone = new SceneObject("Leak") { Position = world.Player.Position + new Vector3(distance, 0, 0) };
            var reach = zone.Add<SphereCollider>();
            (reach.Radius, reach.IsTrigger) = (10, true);
            (zone.Add<RadiationZone>()._valuePerSec, zone.Get<RadiationZone>()!._threshold) = (power * 500, 3);
        }
        world.Run(0.2);
        var squared = RadArrowHUD.InRadius(world.Player, out var strength);
        Assert.Equal(4, squared, 0.1f);
        Assert.Equal(second < first ? MathF.Max(firstPower, secondPower) : firstPower, strength, 0.01f);
    }

    [Fact]
    public void A_change_for_the_worse_is_told_once_when_it_comes_but_not_to_newcomers()
    {
        var (status, comedown) = (App.Current.Scene.FindFirst<StatusHUD>()!, StockWorld.Load<EffectProto>("Entities/Effect/comedown"));
        Me.Effects.Clear();
        world.Player.BeginEffect(comedown, null);
        Game.World.worldTime.ScrollTime(3 * WorldTime.HourInMs);
        // Reset makes the list take the present conditions as already known, so the weakness that
        // set in during the three hours is not announced.
        status.Reset();
        status.Invalidate();
        Assert.Equal(0, Told("Weak"));
        world.Player.BeginEffect(comedown, null);
        status.Invalidate();
        Assert.Equal(0, Told("Weak"));
        // Two hours later the second dose turns bad. Two refreshes follow, because the message
        // must come once and not with every frame.
        Game.World.worldTime.ScrollTime(2 * WorldTime.HourInMs);
        status.Invalidate();
        status.Invalidate();
        Assert.Equal(1, Told("Weak"));
    }

    [Fact]
    public void A_frame_of_the_list_takes_no_memory()
    {
        var status = App.Current.Scene.FindFirst<StatusHUD>()!;
        Me.Radiation!.Value = 600;
        world.Player.BeginEffect(StockWorld.Load<EffectProto>("Entities/Effect/moonshine"), null);
        Assert.Equal(0, Garbage.Of(status.Invalidate));
        // The drink may have made an addict of her too.
        var shown = status.SceneObject.Children.Where(x => x.Active).Select(x => x.GetInChildren<Label>()!.Text).ToHashSet();
        Assert.Superset(new HashSet<string> { "Irradiated", "Drunk" }, shown);
    }

    /// <summary>
    /// Counts messages still in the scene, hidden ones included.
    /// </summary>
    static int Told(string text) => App.Current.Scene.FindAll<WhoopText>().Count(x => x.SceneObject.GetInChildren<Label>(inactiveToo: true)!.Text.Contains(text, StringComparison.Ordinal));

    static SceneObject Show(string template)
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var shown = StockWorld.Load<Template>(template).Instantiate(canvas);
        shown.SetActive(true);
        return shown;
    }

    /// <summary>
    /// An angle above 180 is turned into its negative twin, 270 into -90, while 180 itself stays.
    /// </summary>
    static float Signed(SceneObject needle) => needle.LocalEuler.Z is > 180 and var angle ? angle - 360 : needle.LocalEuler.Z;
}
