namespace Zelk;

/// <summary>Says which map of the world the party travels on.</summary>
public sealed class SetWorldMapIDNode : StateNode
{
    string worldmapID = "";

    public override void Start() => Game.World.SetWorldMapID(worldmapID);

    protected override void Keys(NodeKeys keys) => keys.Text("worldmapID", ref worldmapID, always: true);
}
