namespace Zelk;

/// <summary>Puts a note into the notebook, which all levels share.</summary>
public sealed class NotebookAddNoteNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.notebook.AddNote(key);

    protected override void Keys(NodeKeys keys) => keys.Text("note_key", ref key);
}
