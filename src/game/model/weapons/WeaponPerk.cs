/*
 * Two sets of bit flags that together hold a weapon's traits, kept in WeaponProto.Perks and
 * WeaponProto.PerksEx. HasPerk and HasPerkEx test one set each, so a caller has to know which enum
 * a flag is in.
 */
namespace Zelk;

[Flags]
public enum WeaponPerk
{
    /// <summary>
    /// HasPerk(None) is true for any weapon, since (Perks &amp; 0) == 0.
    /// </summary>
    None = 0,
    Skinning = 1 << 0,
    Scope = 1 << 1,
    Pierce10 = 1 << 2,
    Pierce20 = 1 << 3,
    Stun5 = 1 << 4,
    Stun10 = 1 << 5,
    Stun20 = 1 << 6,
    Poisoning100_2 = 1 << 7,
    Poisoning100_5 = 1 << 8,
    Poisoning100_10 = 1 << 9,
    LongWeapon = 1 << 10,
    RustWeapon = 1 << 11,
    RustBlade = 1 << 12,
    Stun40 = 1 << 13,
    Stun60 = 1 << 14,
    MidWeapon = 1 << 15,
    EffectPoison = 1 << 16,
    Crit10 = 1 << 17,
    Crit15 = 1 << 18,
    Crit20 = 1 << 19,
    Crit50 = 1 << 20,
    Craftable = 1 << 21,
    Fuel = 1 << 22,
    Panic10 = 1 << 23,
    NightVision = 1 << 24,
    WoodWeapon = 1 << 25,
    Stun8 = 1 << 26,
    Crit2 = 1 << 27,
    Crit4 = 1 << 28,
    Stun2 = 1 << 29,
    /// <summary>
    /// The last bit below the sign bit of an int, which is why further flags go into WeaponPerkEx.
    /// </summary>
    Crit6 = 1 << 30,
}

/// <summary>Those for which <see cref="WeaponPerk"/> had no more room.</summary>
[Flags]
public enum WeaponPerkEx
{
    None = 0,
    Ghostbuster30 = 1 << 0,
    Ghostbuster70 = 1 << 1,
    RustBlade5 = 1 << 2,
    Stun15 = 1 << 3,
    Stun25 = 1 << 4,
    Pierce15 = 1 << 5,
    Crit5 = 1 << 6,
    Panic25 = 1 << 7,
    Poisoning100_50 = 1 << 8,
    KMS = 1 << 9,
    MS = 1 << 10,
    Pierce50 = 1 << 11,
    Projectile = 1 << 12,
    Blind100 = 1 << 13,
    RemoveProjectile = 1 << 14,
    BreakingItem = 1 << 15,
    Crit100 = 1 << 16,
}
