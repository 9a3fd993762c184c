namespace Zelk;

/// <summary>Changes what is on television, on every set.</summary>
public sealed class TVSwitchNode : StateNode
{
    int tvShow;

    public override void Start() => PlayerEntity?.AddKeyValue(TVShowNode.Key, Plain(tvShow));

    protected override void Keys(NodeKeys keys) => keys.Number("tvShow", ref tvShow);
}
