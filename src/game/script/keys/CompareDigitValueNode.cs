namespace Zelk;

/// <summary>Compares one character of a remembered text, such as one lamp in a row of them.</summary>
public sealed class CompareDigitValueNode : StateNode
{
    string key = "";
    string value = "";
    int digit;

    public override void Start()
    {
        var left = Owner?.GetValueOrZero(key) ?? "0";
        var right = Expand(value) is { Length: > 0 } expanded ? expanded : "0";
        Done(digit >= 0 && digit < left.Length && digit < right.Length && left[digit] == right[digit]);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
        keys.Number("digit", ref digit);
    }
}
