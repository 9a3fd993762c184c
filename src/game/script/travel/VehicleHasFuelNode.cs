namespace Zelk;

/// <summary>Asks whether the vehicle has fuel.</summary>
public sealed class VehicleHasFuelNode : StateNode
{
    public override void Start() => Done(Game.World.VehicleHasFuel);
}
