namespace Zelk;

public sealed class NotebookRemoveNoteNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.notebook.RemoveNote(key);

    protected override void Keys(NodeKeys keys) => keys.Text("note_key", ref key);
}
