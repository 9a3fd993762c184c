namespace Zelk;

/// <summary>Remembers a text in the language that is spoken now.</summary>
public sealed class AddKeyTextNode : FindObjectNode
{
    string key = "";
    string text = "";

    public override void Start() => EntityOf(GetObject())?.AddKeyValue(key, Localization.Translate(text));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("key", ref key);
        keys.Text("text", ref text);
    }
}
