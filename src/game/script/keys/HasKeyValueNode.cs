namespace Zelk;

/// <summary>Asks whether the owner remembers just this text by a key.</summary>
public sealed class HasKeyValueNode : StateNode
{
    string key = "";
    string value = "";

    public override void Start() => Done(Owner is { } owner && owner.HasKey(key) && owner.GetValue(key) == value);

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
    }
}
