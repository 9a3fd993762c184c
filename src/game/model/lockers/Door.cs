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
        SerializeProto(node);
        node["open"].AsBool = m_Open;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        if (node["proto"] != null)
            LoadProto<DoorProto>(DoorProto.DoorFolder, node["proto"].AsString, "Fallback");
        m_Open = node["open"] != null && node["open"].AsBool;
        base.Deserialize(node);
    }
}
