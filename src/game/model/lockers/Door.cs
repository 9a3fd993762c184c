/*
 * Saves and loads a door's open state on top of what Locker keeps, with prototypes from the door
 * folder.
 */
using JSon;

namespace Zelk;

public class Door : Locker
{
    public bool m_Open;

    public new DoorProto? Prototype
    {
        get => mProto as DoorProto;
        set => mProto = value;
    }

    public override void Serialize(JNode node)
    {
        SerializeProto(node, nameof(Door));
        node["open"].AsBool = m_Open;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        DeserializeProto<DoorProto>(node, DoorProto.DoorFolder);
        // A record without the key means a closed door.
        m_Open = node["open"] != null && node["open"].AsBool;
        base.Deserialize(node);
    }
}
