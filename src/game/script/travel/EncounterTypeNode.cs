namespace Zelk;

/// <summary>Goes on in the level of one kind of encounter, and ends the script in all others.</summary>
public sealed class EncounterTypeNode : StateNode
{
    string encounterType = "";

    public override void Start()
    {
        if (Game.World.LastEncounterType != encounterType)
            Cancel();
    }

    protected override void Keys(NodeKeys keys) => keys.Text("encType", ref encounterType);
}
