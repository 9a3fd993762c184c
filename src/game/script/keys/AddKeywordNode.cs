namespace Zelk;

/// <summary>Lets the owner remember a key.</summary>
public sealed class AddKeywordNode : StateNode
{
    string key = "";

    public override void Start() => Owner?.AddKey(key);

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
