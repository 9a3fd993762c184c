using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class VehicleTests : IDisposable
{
    readonly TestWorld world = new();

    public VehicleTests()
    {
        world.Test.Write("Entities/Interactive/Van.template", """{ "name": "Van", "BoxCollider": { "size": [3, 2, 3] }, "PathBlocker": {}, "InteractiveComponent": {} }""");
        TestWorld.Level(8, walkable: true);
        world.Game.mLevelName = "Yard";
    }

    Game World => world.Game;

    public void Dispose() => world.Dispose();

    [Fact]
    public void It_drives_until_the_tank_is_dry()
    {
        var dry = 0;
        World.gameEvents.onVehicleFuelFinished += () => dry++;
        World.VehicleMoved(5);
        World.AddVehicle("Van");
        Assert.Equal((false, true, false), (World.VehicleHasFuel, World.VehicleOnLocation, World.IsDriveVehicle));
        World.VehicleAddFuel(50);
        Assert.Equal((true, false), (World.VehicleFuelFitInside(5), World.VehicleFuelFitInside(6)));
        World.VehicleAddFuel(-49.9f);
        World.VehicleMoved(10);
        World.VehicleMoved(10);
        Assert.Equal((10f, 0f, 1), (World.Vehicle!.distance, World.Vehicle.fuel, dry));
    }

    [Fact]
    public void There_is_one_and_it_bars_the_way_where_it_stands()
    {
        World.AddVehicle("Van");
        World.Vehicle!.drive = true;
        World.VehicleEject(new Vector3(5, 0, 5), Quaternion.Identity);
        Assert.False(Pathfinder.Instance!.FindNodeByCell(2, 2)!.walkable);
        World.mLevelName = World.GetWorldMapName;
        World.VehicleEject(new Vector3(11, 0, 11), Quaternion.Identity);
        var van = Assert.Single(App.Current.Scene.Roots, x => x.Name == "PlayerVehicle");
        Assert.Equal((0.25f, false, World.GetWorldMapName), (van.LocalScale.X, World.IsDriveVehicle, World.Vehicle.location));
    }
}
