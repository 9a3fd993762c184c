namespace Zelk;

/// <summary>Asks whether a map of the world is the present one.</summary>
public sealed class PlayerWhereWorldMapNode : StateNode
{
    string loc = "";

    public override void Start() => Done(Game.World.GetWorldMapShortId == loc);

    protected override void Keys(NodeKeys keys) => keys.Text("loc", ref loc);
}
