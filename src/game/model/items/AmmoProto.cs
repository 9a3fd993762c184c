namespace Zelk;

public enum AmmoType
{
    AmmoNone,
    Ammo10mm,
    Ammo5_45mm,
    Ammo9mm,
    Ammo12g,
    Ammo7_62mm,
    Ammo307cal,
    Ammo14_5mm,
    Ammo7mm_54R,
    AmmoBB,
    AmmoBolt,
    Ammo356cal,
    AmmoPB,
    AmmoFuel,
    Ammo6_49mm,
    AmmoRubber,
}

public class AmmoProto : ItemProto
{
    public const string AmmoFolder = "Entities/Ammo/";

    public AmmoType Type;

    /// <summary>Add-ons may give it; no rule asks for it.</summary>
    public int ArmorMod;

    /// <summary>Added to the target's resistance, in percent.</summary>
    public int ResistanceMod;

    public float DamageMod = 1;

    /// <summary>Bullets, or pellets, in one cartridge.</summary>
    public int Bullet = 1;

    public int Dispersion;

    protected override string Folder => AmmoFolder;

    public override Entity? CreateEntity() => new Ammo { Prototype = this };
}

public sealed class AmmoProtoRef : RefResource<AmmoProto>;
