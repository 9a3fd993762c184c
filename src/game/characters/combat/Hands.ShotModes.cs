/*
 * Picks the shot mode for the weapon in hand, either keeping the current one while it is usable or
 * moving on around ModeCycle. A jam overrides all of this until the weapon is cleared.
 */
namespace Zelk;

/// <summary>Which way of using the weapon is open.</summary>
sealed partial class Hands
{
    /// <summary>
    /// The order in which modes are tried. Jam is absent, so the cycle never leads into it.
    /// </summary>
    static readonly ShotMode[] ModeCycle = [ShotMode.Single, ShotMode.Aimed, ShotMode.Burst, ShotMode.Reload];

    public void ChooseMode(bool next)
    {
        var character = owner.Character;
        if (character.Weapon is not { } weapon)
            return;
        if (weapon.jam)
        {
            character.shotMode = ShotMode.Jam;
            return;
        }
        // -1 for a weapon that has just been cleared: any way will do then.
        var at = Array.IndexOf(ModeCycle, character.shotMode);
        if (at >= 0 && !next && IsOpen(weapon, ModeCycle[at]))
            return;
        // From Aimed it tries Burst, Reload and Single, but not Aimed again. From -1 it tries all
        // four, starting at Single. If none is open, the mode stays.
        var others = at < 0 ? ModeCycle.Length : ModeCycle.Length - 1;
        for (var i = 1; i <= others; i++)
            if (ModeCycle[(at + i) % ModeCycle.Length] is var mode && IsOpen(weapon, mode))
            {
                character.shotMode = mode;
                return;
            }
    }

    bool IsOpen(Weapon weapon, ShotMode mode)
    {
        var proto = weapon.Prototype;
        if (proto == null)
            return false;
        // A weapon without a kind of ammunition set is never treated as empty, but cannot be
        // reloaded either.
        var loads = weapon.Ammo.Prototype != null;
        if (mode == ShotMode.Reload)
            return loads && weapon.Ammo.Count != proto.AmmoCapacity;
        if ((loads && weapon.Ammo.Count == 0) || proto.GetAPCost(owner.Character, mode) <= 0)
            return false;
        return mode != ShotMode.Burst || !proto.IsUnarmed || proto.Burst.ModeType != WeaponProto.ModeType.Ninja || owner.HasPerk(CharacterStats.Perk.SP_Sneak);
    }
}
