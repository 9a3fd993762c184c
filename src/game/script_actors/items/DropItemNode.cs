namespace Zelk;

/// <summary>Lets something fall at somebody's feet.</summary>
public sealed class DropItemNode : FindObjectNode
{
    Item? item;

    public override void Start()
    {
        // Each time another one, for the script may come by again.
        if (TryGetCharacter(out var who) && item?.Clone() is { } dropped)
            who.DropItem(dropped);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        base.Keys(keys);
    }
}
