namespace Zelk;

/// <summary>Puts somebody or something into a state that others can ask for.</summary>
public sealed class CharacterSetStateNode : FindObjectNode
{
    string stateName = "";

    public override void Start() => EntityOf(GetObject())?.AddKeyValue(CharacterStateNode.StateKey, stateName);

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("stateName", ref stateName, always: true);
    }
}
