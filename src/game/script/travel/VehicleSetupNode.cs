namespace Zelk;

/// <summary>Gives the player a vehicle, in the place of the present one if there is any. Its tank is empty.</summary>
public sealed class VehicleSetupNode : StateNode
{
    string proto = "";

    public override void Start() => Game.World.AddVehicle(proto);

    protected override void Keys(NodeKeys keys) => keys.Text("proto", ref proto, always: true);
}
