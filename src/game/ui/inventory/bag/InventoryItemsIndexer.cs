/*
 * Add can be called for several lists, and the best cell of each prototype is kept across them for
 * ItemByPrototype.
 */
namespace Zelk;

public sealed partial class InventoryHUD
{
    /// <summary>Finds, for each kind of item, the cell with the largest stack.</summary>
    public sealed class InventoryItemsIndexer
    {
        readonly Dictionary<ItemProto, InventorySlot> cells = [];

        public void Add(IEnumerable<InventorySlot> slots)
        {
            // On a tie the earlier cell stays: counts of 5, 5 and 8 choose the first, then the
            // third.
            foreach (var slot in slots)
                if (slot.Item is { Prototype: var proto } item && proto != null && !(cells.TryGetValue(proto, out var known) && known.Item!.Count >= item.Count))
                    cells[proto] = slot;
        }

        public InventorySlot? ItemByPrototype(ItemProto proto) => cells.GetValueOrDefault(proto);
    }
}
