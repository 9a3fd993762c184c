namespace Zelk;

/// <summary>A step with a text: as it stands or, after a "#", the key of a translated one.</summary>
public class TextStateNode : StateNode
{
    public string Text = "";

    public string Localize => Localization.Translate(Text);

    /// <summary>The text as it is read: translated, and with values in the place of $TOKENS$.</summary>
    public string Prepare(string text) => Expand(Localization.Translate(text));

    protected override void Keys(NodeKeys keys) => keys.Text("text", ref Text, always: true);
}
