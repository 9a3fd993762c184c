/*
 * Kinds of weapon; GetWeaponAnimType returns some of these numbers, so order matters.
 */
namespace Zelk;

public enum WeaponType
{
    Unarmed,
    Pistol,
    Rifle,
    MeleeWeapon,
    UnarmedKick,
    Throw,
    UnarmedWeapon,
    ThrowWeapon,
    AssaultRifle,
    MachineGun,
}
