namespace Zelk;

/// <summary>Takes a note out of the notebook.</summary>
public sealed class NotebookRemoveNoteNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.notebook.RemoveNote(key);

    protected override void Keys(NodeKeys keys) => keys.Text("note_key", ref key);
}
