/*
 * Shortens the owner's text under its own key when the step starts, and then all next steps
 * follow.
 */
namespace Zelk;

/// <summary>Takes the last character off a text that the owner remembers.</summary>
public sealed class OppKeyValueNode : StateNode
{
    string key = "";
    string value = "";
    Opp opp;

    public enum Opp
    {
        RemoveLastChar,
    }

    public override void Start()
    {
        var text = Owner?.GetValue(key) ?? "";
        // The length check keeps ..^1 from throwing on an empty text; "abc" becomes "ab".
        Owner?.AddKeyValue(key, opp == Opp.RemoveLastChar && text.Length > 0 ? text[..^1] : text);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
        keys.Choice("opp", ref opp);
    }
}
