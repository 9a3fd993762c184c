namespace Zelk;

/// <summary>The player remembers a seed, from which the same throws can be had again.</summary>
public sealed class CreateRandomSeedNode : StateNode
{
    string key = "";

    public override void Start() => PlayerEntity?.AddKeyValue(key, Plain(Rand.Range(int.MinValue, int.MaxValue)));

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
