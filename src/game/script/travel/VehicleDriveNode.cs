namespace Zelk;

/// <summary>The player travels by vehicle from now on.</summary>
public sealed class VehicleDriveNode : StateNode
{
    public override void Start()
    {
        if (Game.World.Vehicle is { } vehicle)
            vehicle.drive = true;
    }
}
