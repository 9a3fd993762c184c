/*
 * Takes an exact number of pieces from the first matching stack in a character's bag and hands
 * them to the named receiver. Without a receiver they are gone.
 */
namespace Zelk;

/// <summary>Takes so many pieces of a thing out of somebody's bag, for a receiver if there is one.</summary>
public sealed class InventoryLootByProtoNode : FindObjectNode
{
    Item? item;
    string inventoryObject = "";

    public override void Start()
    {
        if (item is null || !TryGetCharacter(out var who))
            return;
        if (who.IsPlayer)
            Game.World.HUD.NotifyInventoryUpdate();
        var bag = who.Character.Inventory;
        // All or nothing: 3 pieces where 5 are asked for stay in the bag.
        if (bag.FindSame(item) is not { } stack || stack.Count < item.Count)
            return;
        var moved = stack;
        if (stack.Count == item.Count)
            bag.Remove(stack);
        else
        {
            // A clone carries the pieces taken, while the rest stays in the old stack.
            moved = stack.Clone()!;
            moved.Count = item.Count;
            stack.Count -= item.Count;
            bag.InvalidateWeight();
        }
        if (inventoryObject.Length > 0)
            Inventories.Of(FindActive(inventoryObject))?.Add(moved, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Text("inventoryObject", ref inventoryObject, always: true);
        base.Keys(keys);
    }
}
