using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>The player's vehicle; none until one is given.</summary>
    public VehicleData? Vehicle
    {
        get => PartyVehicle.Data;
        set => PartyVehicle.Data = value;
    }

    /// <summary>From 0 to 1, on the map of the world.</summary>
    public float VehicleCurrentSpeed
    {
        get => PartyVehicle.CurrentSpeed;
        set => PartyVehicle.CurrentSpeed = value;
    }

    /// <summary>The player sits at the wheel.</summary>
    public bool IsDriveVehicle => Vehicle is { drive: true };

    /// <summary>It stands in this level.</summary>
    public bool VehicleOnLocation => Vehicle is { } vehicle && vehicle.location == mLevelName;

    public bool VehicleHasFuel => Vehicle is { fuel: > 0 };

    internal PartyVehicle PartyVehicle { get; }

    public void AddVehicle(string proto) => PartyVehicle.Add(proto);

    public bool VehicleFuelFitInside(int fuel) => Vehicle is { } vehicle && vehicle.fuel + fuel <= vehicle.maxFuel;

    public void VehicleAddFuel(float value) => PartyVehicle.AddFuel(value);

    public void VehicleMoved(float distance) => PartyVehicle.Moved(distance);

    public void OnFuelFinished() => PartyVehicle.FuelFinished();

    /// <summary>Parks it here, wherever it stood before.</summary>
    public void VehicleEject(Vector3 position, Quaternion rotation) => PartyVehicle.Eject(position, rotation);
}
