namespace Zelk;

/// <summary>Asks whether there is room for so much fuel.</summary>
public sealed class VehicleFuelFitInsideNode : StateNode
{
    int fuel;

    public override void Start() => Done(Game.World.VehicleFuelFitInside(fuel));

    protected override void Keys(NodeKeys keys) => keys.Number("fuel", ref fuel);
}
