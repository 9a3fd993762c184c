using System.Numerics;

namespace Zelk;

/// <summary>What the player drives.</summary>
sealed class PartyVehicle(Game game)
{
    const string VehicleObject = "PlayerVehicle";
    const float SizeOnWorldMap = 0.25f;

    /// <summary>None until one is given.</summary>
    public Game.VehicleData? Data { get; set; }

    /// <summary>From 0 to 1, on the map of the world.</summary>
    public float CurrentSpeed { get; set; }

    public void Add(string proto) => Data = new Game.VehicleData { proto = proto, location = game.LevelName ?? "" };

    public void AddFuel(float value)
    {
        if (Data is { } vehicle)
            vehicle.fuel = Math.Clamp(vehicle.fuel + value, 0, vehicle.maxFuel);
    }

    public void Moved(float distance)
    {
        if (Data is not { fuel: > 0 } vehicle)
            return;
        vehicle.distance += distance;
        vehicle.fuel -= vehicle.fuelConsumption * distance;
        if (vehicle.fuel > 0)
            return;
        vehicle.fuel = 0;
        FuelFinished();
    }

    public void FuelFinished()
    {
        game.Player?.Stop(true);
        game.Msg(true, "vehicle.fuel_empty");
        game.gameEvents.OnVehicleFuelFinished();
    }

    public void Eject(Vector3 position, Quaternion rotation)
    {
        if (Data is not { } vehicle)
            return;
        RemoveParked();
        var template = ResourceManager.Load<Template>("Entities/Interactive/" + vehicle.proto, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            Log.Error($"There is no vehicle '{vehicle.proto}'.");
        else
            Park(template.Instantiate(position, rotation));
        (vehicle.location, vehicle.drive, vehicle.isPlaceTold) = (game.LevelName ?? "", false, false);
    }

    /// <summary>Whoever drives to a place and leaves it by another way finds no car on the map, and is told once where it stands.</summary>
    public void TellPlace()
    {
        if (Data is not { drive: false, isPlaceTold: false, location.Length: > 0 } vehicle || vehicle.location == game.LevelName)
            return;
        vehicle.isPlaceTold = true;
        game.Msg(true, "vehicle.elsewhere", Localization.Localize("location." + vehicle.location.ToLowerInvariant()));
    }

    /// <summary>A level is stored with the vehicle that stood in it, also when the party took it along.</summary>
    public void RemoveIfElsewhere()
    {
        if (Data is { } vehicle && (vehicle.drive || vehicle.location != game.LevelName))
            RemoveParked();
    }

    static void RemoveParked()
    {
        while (GameUtils.FindInLevel(VehicleObject).Exists(out var old) && old.Get<PathBlocker>() != null && old.Get<InteractiveComponent>() != null)
            old.DestroyNow();
    }

    void Park(SceneObject vehicle)
    {
        vehicle.Name = VehicleObject;
        vehicle.LocalScale = new Vector3(game.IsOnWorldMap ? SizeOnWorldMap : 1);
        if (vehicle.Get<PathBlocker>().Exists(out var blocker))
            blocker.Lock();
    }
}
