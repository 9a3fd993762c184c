namespace Zelk;

/// <summary>Asks whether the owner remembers a key.</summary>
public sealed class HasKeywordNode : StateNode
{
    string key = "";

    public override void Start() => Done(Owner is { } owner && owner.HasKey(key));

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
