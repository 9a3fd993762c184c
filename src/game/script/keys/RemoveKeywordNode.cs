namespace Zelk;

/// <summary>Lets the owner forget a key.</summary>
public sealed class RemoveKeywordNode : StateNode
{
    string key = "";

    public override void Start() => Owner?.RemoveKey(key);

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
