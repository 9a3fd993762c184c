namespace Zelk;

/// <summary>A step with a text: as it stands or, after a "#", the key of a translated one.</summary>
public class TextStateNode : StateNode
{
    public string Text = "";

    protected override void Keys(NodeKeys keys) => keys.Text("text", ref Text, always: true);
}
