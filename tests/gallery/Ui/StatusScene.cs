/*
 * Two gallery scenes that share one set-up: a player with a Geiger counter beside a radiation
 * zone, late in the afternoon. Build makes the world, the camera, the zone and the player in that
 * order, then starts the virtual Begin, which gives each scene its own condition. Check lets 90
 * frames pass before it reads the HUD.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The play screen of somebody who is not well: conditions, the Geiger counter in a hot place, the clock.</summary>
public class StatusScene : GalleryScene
{
    static readonly Vector3 Middle = new(21, 0, 21);

    protected CharacterComponent player = null!;

    public override void Build()
    {
        Surroundings.Current.SetHour(16.8f);
        Cast.OpenWorld(20);
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(17, WorldTime.TimeMode.Hour));
        App.Current.Assets.Load<Template>("Camera")!.Instantiate(Middle, Quaternion.Identity);
        // The centre is about 3.6 from the player (3 across, 2 along), well inside the radius of
        // 8.
        var zone = new SceneObject("Leak") { Position = Middle + new Vector3(3, 0, 2) };
        var reach = zone.Add<SphereCollider>();
        (reach.Radius, reach.IsTrigger) = (8, true);
        zone.Add<RadiationZone>()._valuePerSec = 60;
        player = Cast.Enter("Woman", "Player", Middle, 150, "HuntingRifle");
        player.Character.MainItem[1] = (Item)App.Current.Assets.Load<ItemProto>("Entities/Item/Geiger")!.CreateEntity()!;
        player.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        Assert.Equal(["Poisoned", "Irradiated", "Drunk"], Lines());
        Assert.True(App.Current.Scene.Find("Geiger")!.Active);
        // The player still stands in the zone, so Check looks again after just two frames, before
        // much radiation can gather.
        player.Character.Radiation!.Value = 0;
        App.Current.RunFrames(2);
        Assert.Equal(["Poisoned", "Drunk"], Lines());
        player.Character.MainItem[1] = null;
        App.Current.RunFrames(2);
        Assert.Null(App.Current.Scene.Find("Geiger"));
    }

    /// <summary>
    /// Rows that are switched off are left out, and the rest keep the order of the children, which
    /// Check compares too.
    /// </summary>
    static IEnumerable<string> Lines() =>
        App.Current.Scene.FindFirst<StatusHUD>()!.SceneObject.Children.Where(x => x.Active).Select(x => x.GetInChildren<Label>()!.Text);

    protected virtual IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        player.Character.Radiation!.Value = 600;
        player.Character.Toxic!.Value = 700;
        player.BeginEffect(App.Current.Assets.Load<EffectProto>("Entities/Effect/moonshine")!, null);
    }
}

/// <summary>On the road: the dials of the car take the Geiger counter's place.</summary>
public sealed class DrivingScene : StatusScene
{
    public override void Check()
    {
        App.Current.RunFrames(90);
        Assert.Equal((true, false), (App.Current.Scene.Find("Vehicle") != null, App.Current.Scene.Find("Geiger") != null));
        var dials = App.Current.Scene.Find("Vehicle")!;
        // The last digit of the distance is shown as a tenth: 1234 becomes 0123.4.
        Assert.Equal("0123.4", dials.Find("Dials/Speed/Distance")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Replaces the base routine entirely, while Build still hands over the Geiger counter. Its
    /// absence in Check is therefore due to the car.
    /// </summary>
    protected override IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        player.Character.Toxic!.Value = 300;
        Game.World.Vehicle = new Game.VehicleData { drive = true, fuel = 9, distance = 1234 };
        Game.World.cameraControl!.WorldViewMode = true;
    }
}
