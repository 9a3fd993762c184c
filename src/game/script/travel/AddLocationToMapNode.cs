namespace Zelk;

/// <summary>Puts a place on the map.</summary>
public sealed class AddLocationToMapNode : StateNode
{
    string location = "";

    public override void Start() => Game.World.map.AddLocation(location);

    protected override void Keys(NodeKeys keys) => keys.Text("location", ref location, always: true);
}
