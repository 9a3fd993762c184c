namespace Zelk;

/// <summary>Asks for the state that <see cref="CharacterStateNode"/> goes by.</summary>
public sealed class CharacterIsInStateNode : FindObjectNode
{
    string stateName = "";

    public override void Start() => Done(EntityOf(GetObject())?.GetValue(CharacterStateNode.StateKey) == stateName);

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("stateName", ref stateName, always: true);
    }
}
