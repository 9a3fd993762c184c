namespace Zelk;

public sealed class RemoveKeywordNode : StateNode
{
    string key = "";

    public override void Start() => Owner?.RemoveKey(key);

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
