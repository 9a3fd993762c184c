/*
 * Settles what a character fights with in either hand. A held Weapon comes first; otherwise the
 * body's list for that hand supplies an unarmed one, chosen by the character's final statistics.
 * GetUnarmedWeapon builds that entity when first asked and keeps it per hand.
 */
namespace Zelk;

public sealed partial class Character
{
    readonly Weapon?[] _unarmedWeaponCache = new Weapon?[2];

    public ShotMode unarmedShotMode { get; set; }

    public ShotMode shotMode
    {
        get => MainItem[MainItemIndex] is Weapon weapon ? weapon.shotMode : unarmedShotMode;
        set
        {
            if (MainItem[MainItemIndex] is Weapon weapon)
                weapon.shotMode = value;
            else
                unarmedShotMode = value;
        }
    }

    /// <summary>Holds more than its fists.</summary>
    public bool IsArmed => WeaponProto.Exists(out var proto) && !proto.IsUnarmed;

    /// <summary>Fists count: only a hand that holds something else is without a weapon.</summary>
    public bool HasWeapon => MainItem[MainItemIndex] is null || MainItem[MainItemIndex] is Weapon;

    public Weapon? Weapon => GetWeapon(MainItemIndex);

    public WeaponProto? WeaponProto => GetWeaponProto(MainItemIndex);

    /// <summary>
    /// A hand holding something other than a weapon still yields the unarmed one here, although
    /// HasWeapon is false then.
    /// </summary>
    public Weapon? GetWeapon(int index) => MainItem[index] as Weapon ?? GetUnarmedWeapon(index);

    /// <summary>
    /// Answers without creating an unarmed entity, which GetWeapon may do.
    /// </summary>
    public WeaponProto? GetWeaponProto(int index) => MainItem[index] is Weapon weapon ? weapon.Prototype : GetUnarmedWeaponProto(index);

    public WeaponProto? GetUnarmedWeaponProto(int index) =>
        creatureProto.Exists(out var body) ? GetProtoByRequirements(index == 0 ? body.Unarmed1 : body.Unarmed2) : null;

    public Weapon? GetUnarmedWeapon(int index)
    {
        var proto = GetUnarmedWeaponProto(index);
        // Changed statistics can select another prototype; the cached weapon is then replaced.
        if (_unarmedWeaponCache[index] is { } known && known.Prototype == proto)
            return known;
        return _unarmedWeaponCache[index] = proto == null ? null : proto.CreateEntity() as Weapon;
    }

    /// <summary>The last weapon of the list that the character masters, else the first one.</summary>
    public WeaponProto? GetProtoByRequirements(WeaponProtoRef[] list)
    {
        // Later entries win: if the third of three asks too much and the second does not, the
        // second is taken.
        for (var i = list.Length - 1; i >= 0; i--)
            if (list[i].Get().Exists(out var proto) && HasWeaponRequirements(proto))
                return proto;
        return list.Length > 0 ? list[0].Get() : null;
    }

    public bool HasWeaponRequirements(WeaponProto proto)
    {
        // Reaching the value is enough, and a weapon without requirements suits everybody.
        foreach (var requirement in proto.Requirements)
            if (Stats.GetFinalValue(requirement._type) < requirement._value)
                return false;
        return true;
    }
}
