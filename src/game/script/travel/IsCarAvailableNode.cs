namespace Zelk;

/// <summary>Asks whether the player has come by vehicle.</summary>
public sealed class IsCarAvailableNode : StateNode
{
    public override void Start() => Done(Game.World.IsDriveVehicle);
}
