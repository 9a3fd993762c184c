namespace Zelk;

/// <summary>Asks whether a place has been put on the map.</summary>
public sealed class HasLocationNode : StateNode
{
    string loc = "";

    public override void Start() => Done(Game.World.map.HasLocation(loc));

    protected override void Keys(NodeKeys keys) => keys.Text("loc", ref loc);
}
