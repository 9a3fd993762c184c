/*
 * Writes a child node for each item in list order and rebuilds the list from such an array.
 * Loading clears what was held without raising OnItemAdded or OnItemRemoved, so listeners hear
 * nothing of it.
 */
using JSon;

namespace Zelk;

public sealed partial class Inventory
{
    public void Serialize(JNode node)
    {
        foreach (var item in _items)
            node.Add(Entity.Save(item)!);
    }

    /// <summary>What cannot be read is logged and left out.</summary>
    public void Deserialize(JNode? node)
    {
        _invalidateWeight = true;
        _items.Clear();
        // Null or anything but an array leaves the inventory empty, since the old items are
        // already gone.
        if (node is not JArray records)
            return;
        foreach (var record in records)
        {
            if (Entity.Load(record, _owner?.EntityComponent) is not Item item)
                Log.Error("Inventory: error parsing item data");
            else if (item.Prototype == null)
                Log.Error(Explain(record));
            else
                _items.Add(item);
        }
    }

    string Explain(JNode record)
    {
        var kind = record["class"] != null ? $" [class: {record["class"].AsString}]" : "";
        var name = _owner is Character { CharProto: var proto } && proto != null ? $" [owner: {proto.Name}]" : "";
        return $"Inventory: {kind}{name} item with null prototype";
    }
}
