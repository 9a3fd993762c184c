using JSon;

namespace Zelk;

/// <summary>Cartridges, in a pocket or in a weapon.</summary>
public class Ammo : Item
{
    public new AmmoProto? Prototype
    {
        get => mProto as AmmoProto;
        set => mProto = value;
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<AmmoProto>(node, AmmoProto.AmmoFolder);
}
