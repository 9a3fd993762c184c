namespace Zelk;

public sealed class VehicleHasFuelNode : StateNode
{
    public override void Start() => Done(Game.World.VehicleHasFuel);
}
