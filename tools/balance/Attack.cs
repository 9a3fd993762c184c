using Zelk.Engine;

namespace Zelk.Balance;

/// <summary>What an attack does on average, without critical hits, which all weapons share.</summary>
static class Attack
{
    /// <summary>Without aiming every second hit lands anywhere: of five parts of the body, two belong to the head.</summary>
    const double HeadShare = 0.5 * 2 / 5;

    /// <summary>Loading costs action points too, shared out among the shots.</summary>
    public static double PerActionPoint(Character user, WeaponProto weapon, ShotMode shotMode, Character target)
    {
        var item = (Weapon)weapon.CreateEntity()!;
        var mode = weapon.GetMode(shotMode);
        var distance = Math.Min(mode.Range, Armoury.Distance);
        var chance = Math.Clamp(item.GetChance(user, shotMode, distance, target.Stats.ArmorClass), 0, 99);
        var ammo = item.Ammo.Prototype;
        var bullets = Math.Max(mode.Shots, 1) * (ammo == null ? 1 : ammo.Bullet);
        var onTarget = 1 + ((bullets - 1) * LaneShare(mode.Dispersion + (ammo == null ? 0 : ammo.Dispersion), mode.Range, distance));
        var head = shotMode == ShotMode.Aimed ? 0 : HeadShare;
        var stats = target.Stats;
        var damage = ((1 - head) * Average(user, weapon, ammo, stats.DamageThreshold, stats.DamageResistance))
            + (head * Average(user, weapon, ammo, stats.DamageThresholdHead, stats.DamageResistanceHead));
        return HitShare(chance, user) * onTarget * damage / Cost(user, weapon, shotMode, mode.Shots);
    }

    /// <summary>Luck narrows the dice that the chance has to beat.</summary>
    static double HitShare(int chance, Character user)
    {
        var dice = 101 - (2 * user.Stats.Luck);
        return Math.Min(chance, dice) / (double)dice;
    }

    /// <summary>The first bullet flies straight; the others spread over lanes, which part with the distance.</summary>
    static double LaneShare(int dispersion, int range, int distance)
    {
        var lanes = (2 * dispersion) + 1;
        var hitting = Enumerable.Range(-dispersion, lanes).Count(x => Math.Abs(x) * distance / (range * 1.5) < 0.5);
        return hitting / (double)lanes;
    }

    static double Average(Character user, WeaponProto weapon, AmmoProto? ammo, int threshold, int resistance)
    {
        var (min, max) = (weapon.DamageMin, weapon.DamageMax);
        if (weapon.weaponType == WeaponType.UnarmedWeapon && user.GetUnarmedWeaponProto(0).Exists(out var fists))
            (min, max) = (min + fists.DamageMin, max + fists.DamageMax);
        if (weapon.IsCloseCombat)
            max += user.Stats.MeleeDamage;
        var power = ammo == null ? 1 : ammo.DamageMod;
        var added = HitDamage.GetResistanceMod(weapon, ammo);
        return Enumerable.Range(min, max - min + 1).Average(x => Math.Max(HitDamage.Calc(x * power, threshold, resistance, added, false), 0));
    }

    static double Cost(Character user, WeaponProto weapon, ShotMode mode, int shots)
    {
        double cost = weapon.GetAPCost(user, mode);
        return weapon.AmmoCapacity == 0 ? cost : cost + (weapon.GetAPCost(user, ShotMode.Reload) * shots / (double)weapon.AmmoCapacity);
    }
}
