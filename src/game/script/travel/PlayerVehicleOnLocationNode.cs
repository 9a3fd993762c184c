namespace Zelk;

/// <summary>Asks whether the vehicle stands in this level.</summary>
public sealed class PlayerVehicleOnLocationNode : StateNode
{
    public override void Start() => Done(Game.World.VehicleOnLocation);
}
