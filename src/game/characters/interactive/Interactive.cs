/*
 * Holds the state of one level object, its damage and its inventory, and moves it to and from
 * saves.
 */
using JSon;

namespace Zelk;

/// <summary>A thing of the level that does something when used, and may break.</summary>
public class Interactive : Behavior
{
    /// <summary>Suffered so far.</summary>
    public int damage;

    /// <summary>
    /// The inventory is made once and never replaced; loading fills this same object.
    /// </summary>
    public Interactive() => Inventory = new Inventory(this);

    public Inventory Inventory { get; }

    public new InteractiveProto? Prototype
    {
        // Null when the prototype is of another kind, so callers check it.
        get => mProto as InteractiveProto;
        set => mProto = value;
    }

    public bool HasItem(Item item) => Inventory.Has(item);

    public override void Invalidate() => Inventory.Invalidate();

    public override void Serialize(JNode node)
    {
        SerializeProto(node, nameof(Interactive));
        // An empty inventory is not written, so Deserialize has to accept a missing node.
        if (!Inventory.IsEmpty)
            Inventory.Serialize(node["inventory"].AsArray!);
        if (damage != 0)
            node["damage"].AsInt = damage;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        DeserializeProto<InteractiveProto>(node, InteractiveProto.InteractiveFolder);
        if (node["inventory"] != null)
            Inventory.Deserialize(node["inventory"]);
        node.Read("damage", ref damage);
        base.Deserialize(node);
    }
}
