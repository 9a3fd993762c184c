namespace Zelk;

/// <summary>Lets the party meet somebody with its next step on the map of the world.</summary>
public sealed class EncounterStartNode : StateNode
{
    public override void Start() => WorldMapView.StartEncounter();
}
