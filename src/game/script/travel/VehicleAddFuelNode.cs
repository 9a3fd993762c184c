namespace Zelk;

/// <summary>Fills the tank by so many litres, as far as they fit, or drains it.</summary>
public sealed class VehicleAddFuelNode : StateNode
{
    float value = 10;

    public override void Start() => Game.World.VehicleAddFuel(value);

    protected override void Keys(NodeKeys keys) => keys.Number("value", ref value);
}
