namespace Zelk;

/// <summary>Says what kind of encounter this is.</summary>
public sealed class SetEncounterTypeNode : StateNode
{
    string encounterType = "";

    public override void Start() => Game.World.LastEncounterType = encounterType;

    protected override void Keys(NodeKeys keys) => keys.Text("encType", ref encounterType);
}
