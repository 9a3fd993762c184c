namespace Zelk;

/// <summary>Does the player hold such a thing?</summary>
public sealed class HandItemNode : StateNode
{
    Item? item;

    public override void Start() =>
        Done((item?.Prototype).Exists(out var proto) && TryGetPlayer(out var player) && player.Character.HasItemInHand(proto));

    protected override void Keys(NodeKeys keys) => keys.Thing("item", ref item);
}
