namespace Zelk;

public partial class WeaponProto : ItemProto
{
    public const string WeaponFolder = "Entities/Weapon/";

    /// <summary>Fists have none, and are not shown by the fallback either.</summary>
    public bool HasModel = true;

    public WeaponType weaponType = WeaponType.Pistol;

    /// <summary>What it takes; none for blades and fists.</summary>
    public AmmoProtoRef Ammo = new();

    public int AmmoCapacity;

    public bool BothHands;

    /// <summary>The number of pieces is the supply, as of throwing knives.</summary>
    public bool Stack;

    public int DamageMin;

    public int DamageMax;

    /// <summary>Cells around the target, for what bursts or burns.</summary>
    public int DamageRadius = 1;

    public int Fatality;

    public WeaponPerk Perks;

    public WeaponPerkEx PerksEx;

    public DamageTypeParam DamageType;

    public Mode Single = new();

    public Mode Aimed = new();

    public Mode Burst = new();

    public Mode Reload = new();

    public List<WeaponEffect> Effects = [];

    /// <summary>What it asks of its holder's statistics.</summary>
    public Requirement[] Requirements = [];

    public AudioClipRef[] NoAmmoSounds = [];

    public AudioClipRef[] PreAttackSounds = [];

    public AudioClipRef[] MissSounds = [];

    public override Template? Template => LoadTemplate(Folder, Name, HasModel ? Fallback : "");

    public bool IsCloseCombat => weaponType is WeaponType.Unarmed or WeaponType.UnarmedKick or WeaponType.UnarmedWeapon or WeaponType.MeleeWeapon;

    public bool IsRangedCombat => !IsCloseCombat;

    public bool IsMeleeWeapon => weaponType == WeaponType.MeleeWeapon;

    public bool IsThrowWeapon => weaponType == WeaponType.Throw;

    public bool IsUnarmedWeapon => weaponType == WeaponType.UnarmedWeapon;

    public bool IsUnarmed => weaponType is WeaponType.Unarmed or WeaponType.UnarmedKick;

    /// <summary>Its cartridges can be taken out again.</summary>
    public bool Unloadable => Ammo.IsValid() && !HasPerk(WeaponPerk.Fuel);

    public bool Shootable =>
        weaponType is WeaponType.Pistol or WeaponType.Rifle or WeaponType.AssaultRifle or WeaponType.MachineGun
        || (weaponType == WeaponType.Throw && BothHands);

    public bool HasSplashDamage => IsSplashDamage(DamageType);

    protected override string Folder => WeaponFolder;

    public static bool IsSplashDamage(DamageTypeParam d) => d is DamageTypeParam.Explosion or DamageTypeParam.Fire;

    /// <summary>A full one.</summary>
    public override Entity? CreateEntity()
    {
        var weapon = new Weapon { Prototype = this };
        weapon.Ammo.Prototype = Ammo.Get();
        weapon.Ammo.Count = AmmoCapacity;
        return weapon;
    }

    public bool HasPerk(WeaponPerk perk) => (Perks & perk) == perk;

    public bool HasPerkEx(WeaponPerkEx perk) => (PerksEx & perk) == perk;

    public EffectProto? GetEffect(WeaponEffectType type)
    {
        foreach (var effect in Effects)
            if (effect.type == type)
                return effect.effect;
        return null;
    }

    /// <summary>The set of animations for holding it.</summary>
    public int GetWeaponAnimType() => weaponType switch
    {
        WeaponType.Unarmed or WeaponType.UnarmedKick or WeaponType.UnarmedWeapon => 0,
        WeaponType.Throw => 3,
        WeaponType.MachineGun => 9,
        _ => BothHands ? 2 : (int)weaponType,
    };
}

public sealed class WeaponProtoRef : RefResource<WeaponProto>;
