/*
 * Keeps the player's single vehicle in _vehicle and answers where it stands and how much fuel it
 * has; with none, those answers are false. VehicleMoved burns fuel by distance and hands over to
 * OnFuelFinished when the tank runs dry. VehicleEject swaps the parked object in the scene for a
 * new one, which Park names and scales.
 */
using System.Numerics;

namespace Zelk;

/// <summary>What the player drives.</summary>
public sealed partial class Game
{
    const string VehicleObject = "PlayerVehicle";
    const float SizeOnWorldMap = 0.25f;

    /// <summary>From 0 to 1, on the map of the world.</summary>
    [field: NonSerialized]
    public float VehicleCurrentSpeed { get; set; }

    /// <summary>The player sits at the wheel.</summary>
    public bool IsDriveVehicle => _vehicle is { drive: true };

    /// <summary>It stands in this level.</summary>
    public bool VehicleOnLocation => _vehicle is { } vehicle && vehicle.location == mLevelName;

    public bool VehicleHasFuel => _vehicle is { fuel: > 0 };

    public void AddVehicle(string proto) => _vehicle = new VehicleData { proto = proto, location = mLevelName ?? "" };

    public bool VehicleFuelFitInside(int fuel) => _vehicle is { } vehicle && vehicle.fuel + fuel <= vehicle.maxFuel;

    /// <summary>
    /// The sum is held between 0 and maxFuel, so what does not fit is lost; ask
    /// VehicleFuelFitInside first to avoid that.
    /// </summary>
    public void VehicleAddFuel(float value)
    {
        if (_vehicle is { } vehicle)
            vehicle.fuel = Math.Clamp(vehicle.fuel + value, 0, vehicle.maxFuel);
    }

    public void VehicleMoved(float distance)
    {
        // An empty tank ends it here, so neither distance nor the message of OnFuelFinished
        // repeats on later moves.
        if (_vehicle is not { fuel: > 0 } vehicle)
            return;
        vehicle.distance += distance;
        // With 5 fuel and a consumption of 0.5, a distance of 12 gives -1, which is set to 0
        // below.
        vehicle.fuel -= vehicle.fuelConsumption * distance;
        if (vehicle.fuel > 0)
            return;
        vehicle.fuel = 0;
        OnFuelFinished();
    }

    public void OnFuelFinished()
    {
        Player?.Stop(true);
        Msg(true, "vehicle.fuel_empty");
        gameEvents.OnVehicleFuelFinished();
    }

    /// <summary>Parks it here, wherever it stood before.</summary>
    public void VehicleEject(Vector3 position, Quaternion rotation)
    {
        if (_vehicle is not { } vehicle)
            return;
        // Runs before the new object takes the same name. Each one found must be gone at once, or
        // Find would return it again and the loop would not end.
        while (App.Current.Scene.Find(VehicleObject) is var old && old != null && old.Get<PathBlocker>() != null && old.Get<InteractiveComponent>() != null)
            old.DestroyNow();
        var template = ResourceManager.Load<Template>("Entities/Interactive/" + vehicle.proto, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            Zelk.Engine.Log.Error($"There is no vehicle '{vehicle.proto}'.");
        else
            Park(template.Instantiate(position, rotation));
        (vehicle.location, vehicle.drive) = (mLevelName ?? "", false);
    }

    void Park(SceneObject vehicle)
    {
        vehicle.Name = VehicleObject;
        vehicle.LocalScale = new Vector3(IsOnWorldMap ? SizeOnWorldMap : 1);
        if (vehicle.Get<PathBlocker>() is var blocker && blocker != null)
            blocker.Lock();
    }
}
