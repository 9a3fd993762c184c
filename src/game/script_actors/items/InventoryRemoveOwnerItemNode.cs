/*
 * Takes an item from the single target found, by way of InventoryRemoveItemNode.TryRemove, which
 * also sends the messages. If the target hasn't got it, nothing happens and nothing is reported.
 */
namespace Zelk;

/// <summary>Takes something from one character or chest.</summary>
public sealed class InventoryRemoveOwnerItemNode : FindObjectNode
{
    Item? item;
    bool invalidateItemsInHands;

    public override void Start()
    {
        var target = GetObject();
        if (item is not null && target != null)
            InventoryRemoveItemNode.TryRemove(target, item, invalidateItemsInHands);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Flag("invalidateItemsInHands", ref invalidateItemsInHands, usual: false);
        base.Keys(keys);
    }
}
