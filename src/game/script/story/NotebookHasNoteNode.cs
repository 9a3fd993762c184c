namespace Zelk;

/// <summary>Asks whether a note is in the notebook.</summary>
public sealed class NotebookHasNoteNode : StateNode
{
    string key = "";

    public override void Start() => Done(Game.World.notebook.HasNote(key));

    protected override void Keys(NodeKeys keys) => keys.Text("note_key", ref key);
}
