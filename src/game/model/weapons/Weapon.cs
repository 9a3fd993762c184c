using JSon;

namespace Zelk;

public partial class Weapon : Item
{
    /// <summary>The weapon is stuck and has to be cleared.</summary>
    public bool jam;

    /// <summary>How its holder last chose to use it.</summary>
    public ShotMode shotMode;

    /// <summary>What is loaded: the kind, and the cartridges as the count.</summary>
    public Ammo Ammo { get; set; } = new();

    public new WeaponProto? Prototype
    {
        get => mProto as WeaponProto;
        set => mProto = value;
    }

    /// <summary>What it shoots: the kind that is loaded, or else the one it was made for. None for blades and fists.</summary>
    public AmmoProto? AmmoProto => Prototype == null || !Prototype.Ammo.IsValid() ? null : Ammo.Prototype == null ? Prototype.Ammo.Get() : Ammo.Prototype;

    /// <summary>It holds something that can be taken out again.</summary>
    public bool CanUnload => Ammo.Count > 0 && Ammo.Prototype != null && Prototype.Exists(out var proto) && proto.Unloadable;

    /// <summary>Only empty firearms stack, for a stack would forget what is loaded.</summary>
    public override bool Collectable =>
        Prototype.Exists(out var proto) && proto.Ammo.IsValid() && Ammo.Prototype != null && !jam
            ? Ammo.Count == 0
            : base.Collectable;

    public override int TotalWeight => Prototype == null ? 0 : base.TotalWeight + Ammo.TotalWeight;

    /// <summary>The price of one with all that is loaded.</summary>
    public int RawCostPerOne => (Prototype.Exists(out var proto) ? proto.Cost : 0) + (Ammo.Prototype == null ? 0 : Ammo.GetCost());

    public override void Serialize(JNode node)
    {
        base.Serialize(node);
        if (Ammo.Prototype != null)
            Ammo.Serialize(node["ammo"].AsObject!);
        if (jam)
            node["jam"].AsBool = true;
        if (shotMode != ShotMode.Single)
            node["shotMode"].AsInt = (int)shotMode;
    }

    public override void Deserialize(JNode node)
    {
        base.Deserialize(node);
        if (node["ammo"] != null)
            Ammo.Deserialize(node["ammo"]);
        CheckAmmo();
        if (node["shotMode"] != null)
            shotMode = (ShotMode)node["shotMode"].AsInt;
        node.Read("jam", ref jam);
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<WeaponProto>(node, WeaponProto.WeaponFolder);

    void CheckAmmo()
    {
        var (proto, loaded) = (Prototype, Ammo.Prototype);
        if (proto == null || loaded == null)
            return;
        if (Ammo.Count > proto.AmmoCapacity)
        {
            Ammo.Count = proto.AmmoCapacity;
            Log.Warning($"Wrong Ammo Count, Clamped : {proto.Name}");
        }
        if (Application.IsDebugBuild && proto.Ammo.Get().Exists(out var wanted) && wanted.Type != loaded.Type)
            Log.Warning($"Wrong Ammo Proto : {proto.Name}");
    }
}
