namespace Zelk;

/// <summary>Lets a thing or a person remember a value by its key.</summary>
public sealed class AddKeyValueNode : FindObjectNode
{
    string key = "";
    string value = "";

    /// <summary>The value's tokens are those of the target, not of the owner.</summary>
    public override void Start()
    {
        var target = GetObject();
        EntityOf(target)?.AddKeyValue(key, GameUtils.ParseValue(ComponentOf(target), value));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("key", ref key);
        keys.Text("value", ref value);
    }
}
