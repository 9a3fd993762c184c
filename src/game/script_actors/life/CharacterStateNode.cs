namespace Zelk;

/// <summary>Goes on only while the owner is in a state, by default with the next pass.</summary>
public sealed class CharacterStateNode : StateNode
{
    /// <summary>Where entities keep their state.</summary>
    internal const string StateKey = "_ENTITY_STATE";

    string stateName = "";
    bool delay = true;

    public override void Start()
    {
        if ((Owner?.GetValue(StateKey) ?? "") == stateName)
            DoneAll(delay);
        else
            Cancel();
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("stateName", ref stateName, always: true);
        keys.Flag("delay", ref delay, usual: true);
    }
}
