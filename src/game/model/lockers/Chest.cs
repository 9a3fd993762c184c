/*
 * Saves and loads a locker that owns an inventory, together with its open and touched flags. The
 * chest hands itself to the inventory as owner, so Invalidate can pass the chest's current
 * component on to the items.
 */
using JSon;

namespace Zelk;

public class Chest : Locker
{
    public bool open;

    /// <summary>Somebody has looked into it already.</summary>
    public bool touched;

    public Chest() => Inventory = new Inventory(this);

    public Inventory Inventory { get; }

    public bool HasItem(Item item) => Inventory.Has(item);

    public override void Invalidate() => Inventory.Invalidate();

    public override void Serialize(JNode node)
    {
        SerializeProto(node, nameof(Chest));
        Inventory.Serialize(node["inventory"].AsArray!);
        node["open"].AsBool = open;
        // The record's key is touch, not the field's name; saving and loading must agree on it.
        node["touch"].AsBool = touched;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        DeserializeProto<ChestProto>(node, ChestProto.ChestFolder);
        Inventory.Deserialize(node["inventory"]);
        node.Read("open", ref open);
        node.Read("touch", ref touched);
        base.Deserialize(node);
    }
}
