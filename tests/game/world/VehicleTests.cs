/*
 * Checks the player's vehicle: fuel and distance, how it stands in a level, and how it drives on
 * the world map. The constructor writes a small Van template, which AddVehicle later finds by its
 * name, lays an 8 by 8 walkable grid and names the level. The vehicle's state is kept in
 * World.Vehicle, and tests change it there or through the Vehicle methods of the Game.
 */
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
        // There is no vehicle yet, so these 5 units must not count; the distance at the end is 10.
        World.VehicleMoved(5);
        World.AddVehicle("Van");
        Assert.Equal((false, true, false), (World.VehicleHasFuel, World.VehicleOnLocation, World.IsDriveVehicle));
        World.VehicleAddFuel(50);
        // With 50 in the tank 5 more fit and 6 do not, so the check compares the sum with the
        // tank's limit.
        Assert.Equal((true, false), (World.VehicleFuelFitInside(5), World.VehicleFuelFitInside(6)));
        // Leaves about 0.1. The first move of 10 uses that up and still counts, while the second
        // adds no distance and raises no second event.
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
        // World position (5, 5) lies in cell (2, 2), since cells are two units wide.
        Assert.False(Pathfinder.Instance!.FindNodeByCell(2, 2)!.walkable);
        World.mLevelName = World.GetWorldMapName;
        // Ejecting again, now on the world map, must leave a single PlayerVehicle, shown there at
        // a quarter of its size.
        World.VehicleEject(new Vector3(11, 0, 11), Quaternion.Identity);
        var van = Assert.Single(App.Current.Scene.Roots, x => x.Name == "PlayerVehicle");
        Assert.Equal((0.25f, false, World.GetWorldMapName), (van.LocalScale.X, World.IsDriveVehicle, World.Vehicle.location));
    }

    /// <summary>Ahead it drives right off, and beside it turns. What lies behind is reached by backing up first.</summary>
    [Theory]
    [InlineData(3, 7, false)]
    [InlineData(7, 3, false)]
    [InlineData(3, 0, true)]
    public void On_the_map_it_follows_curves(int x, int y, bool backsUp)
    {
        World.AddVehicle("Van");
        (World.Vehicle!.drive, World.Vehicle.fuel) = (true, 20);
        World.cameraControl = new SceneObject("Camera").Add<CameraControl>();
        World.cameraControl.WorldViewMode = true;
        // Turns a cell into its centre: (3, 7) becomes (7, 15). The driver starts at (7, 7), cell
        // (3, 3), so the rows lie ahead, beside and behind.
        var (driver, goal) = (world.Player, new Vector3((x * 2) + 1, 0, (y * 2) + 1));
        driver.Position = new Vector3(7, 0, 7);
        driver.Cell();
        driver.MoveTo(goal, 0, true);
        var (fastest, backwards, before) = (0f, false, driver.Position);
        // The limit of 600 frames ends the loop for a driver that is stuck, and the check of
        // HasPath then fails.
        for (var i = 0; i < 600 && driver.HasPath; i++)
        {
            world.Test.App.RunFrames(1);
            fastest = Math.Max(fastest, World.VehicleCurrentSpeed);
            // A step against the facing direction has a negative dot product; the small margin
            // ignores rounding.
            backwards |= Vector3.Dot(driver.Position - before, driver.SceneObject.Forward) < -0.01f;
            before = driver.Position;
            // It never drives sideways.
            Assert.Equal(0, Rotations.Angle(driver.DestinationOrientation, driver.SceneObject.Rotation), 0.1f);
        }
        Assert.Equal((false, backsUp), (driver.HasPath, backwards));
        Assert.Equal(0, Vector3.Distance(goal, driver.Position), 0.2f);
        // Starting from 20, the trip must burn something, but no more than 1.
        Assert.InRange(World.Vehicle.fuel, 19, 19.99f);
        Assert.True(fastest > 0.1f);
    }
}
