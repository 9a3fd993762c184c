/*
 * Works out a weapon's chance to hit from its holder, the way it is used, the distance and the
 * target's armor class. GetChance settles range, skill and a shared penalty, lets CloseChance or
 * RangedChance turn them into percent, and then takes off the armor class. The helpers rely on
 * GetChance having found a prototype first, as they use it unchecked.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public partial class Weapon
{
    /// <summary>
    /// The chance to hit in percent, which may lie below 0 or above 100. All that a weapon asks and its holder lacks
    /// counts against it.
    /// </summary>
    public int GetChance(Character c, ShotMode shotMode, int dist, int targetAC)
    {
        var proto = Prototype;
        // This 0, like the one for a target out of range, is a fixed answer and no lower bound: a
        // target within range can come out below it.
        if (Game.World == null || proto == null)
            return 0;
        var mode = proto.GetMode(shotMode);
        if (mode.GetRange(c.HasPerk(Perk.SP_Throw)) < dist)
            return 0;
        // The mode decides and not the weapon type, so a close combat weapon that is thrown uses
        // Throwing and the ranged formula.
        var thrown = mode.ModeType == WeaponProto.ModeType.Throw;
        var skill = thrown ? c.Stats.GetFinalValue(ModifyType.Throwing) : GetSkill(c, proto.weaponType);
        // Counted in points of Agility or Perception, not in percent: each costs 14 in close
        // combat and 16 at range. An aimed shot by a holder who lacks 2 Strength gives 2 + 2 - 1 =
        // 3.
        var penalty = 2 + Lack(c, ModifyType.Agility)
            + (c.HasPerk(Perk.SP_NoST) ? 0 : Lack(c, ModifyType.Strength))
            - (shotMode == ShotMode.Aimed ? 1 : 0)
            + (c.HasShield && !c.HasPerk(Perk.SP_MeleeShieldBless) ? 1 : 0);
        var chance = proto.IsCloseCombat && !thrown
            ? CloseChance(c, skill, mode.IsSwingOrChopOrSlash ? penalty + 1 : penalty)
            : RangedChance(c, skill, penalty, dist, shotMode == ShotMode.Burst && !proto.IsCloseCombat);
        chance -= targetAC;
        if (c.HasPerk(Perk.Pathfinder))
            chance += shotMode == ShotMode.Aimed ? 10 : -10;
        return chance;
    }

    static int GetSkill(Character c, WeaponType type) => type switch
    {
        WeaponType.Unarmed or WeaponType.UnarmedKick or WeaponType.UnarmedWeapon => c.Stats.GetFinalValue(ModifyType.Unarmed),
        WeaponType.Pistol => c.Stats.GetFinalValue(ModifyType.SmallGuns),
        WeaponType.Rifle => c.Stats.GetFinalValue(ModifyType.BigGuns),
        WeaponType.MeleeWeapon => c.Stats.GetFinalValue(ModifyType.MeleeWeapons),
        WeaponType.Throw or WeaponType.ThrowWeapon => c.Stats.GetFinalValue(ModifyType.Throwing),
        WeaponType.AssaultRifle or WeaponType.MachineGun => c.Stats.GetFinalValue(ModifyType.AutomaticFirearms),
        _ => 0,
    };

    /// <summary>
    /// Agility 6, skill 60 and penalty 2 with nothing lacking give 14 * 4 + 60 - 40 = 76.
    /// </summary>
    int CloseChance(Character c, int skill, int penalty) =>
        (14 * (c.Stats.GetFinalValue(ModifyType.Agility) - penalty)) + skill - 40
        - Lack(c, ModifyType.Unarmed) - (2 * Lack(c, ModifyType.Endurance)) - Lack(c, ModifyType.Throwing) - Lack(c, ModifyType.MeleeWeapons);

    int RangedChance(Character c, int skill, int penalty, int dist, bool burst)
    {
        var unhandy = 30 + Lack(c, ModifyType.SmallGuns) + Lack(c, ModifyType.AutomaticFirearms)
            + Lack(c, ModifyType.BigGuns) + Lack(c, ModifyType.Throwing);
        if (dist <= 1)
        {
            // LongWeapon is asked first, so it wins if both are set. SP_IgnoreCloseRange flips the
            // sign: a long weapon then lowers the deduction from 30 to 10 instead of raising it to
            // 50.
            var size = Prototype!.HasPerk(WeaponPerk.LongWeapon) ? 20 : Prototype.HasPerk(WeaponPerk.MidWeapon) ? 10 : 0;
            unhandy += c.HasPerk(Perk.SP_IgnoreCloseRange) ? -size : size;
        }
        return skill + (16 * (c.Stats.GetFinalValue(ModifyType.Perception) - penalty)) - unhandy - Distance(c, dist, burst);
    }

    /// <summary>What the way to the target takes off, with spread, darkness and telescope.</summary>
    int Distance(Character c, int dist, bool burst)
    {
        var proto = Prototype!;
        // The order of steps matters, as each works on the result before it. An assault rifle
        // burst at 5 cells costs 6 * 6 = 36, darkness makes that 67, and a scope brings it down to
        // 60 / 4 + 4 = 19.
        var far = dist + (2 * Lack(c, ModifyType.Endurance));
        if (proto.weaponType is not (WeaponType.Rifle or WeaponType.AssaultRifle or WeaponType.MachineGun))
            far *= 2;
        if (burst)
            far = (far + 1) * (far + 1);
        var weather = Game.World.Weather;
        // Below 5 this formula would shorten the way, 4 becoming 3; starting at 6, which becomes
        // 7, it only lengthens it.
        if (far >= 6 && weather.IsOutdoor && !weather.IsDay && !proto.HasPerk(WeaponPerk.NightVision) && !SeesInTheDark(c))
            far = (2 * far) - 5;
        return far >= 7 && proto.HasPerk(WeaponPerk.Scope) ? ((far - 7) / 4) + 4 : far;
    }

    static bool SeesInTheDark(Character c) =>
        c.HasPerk(Perk.SP_NightVision)
        || (c.IsPnvOn && c.Cap is { Enabled: true } cap && cap.Prototype.Exists(out var proto) && proto.HasPerk(UniformPerk.NightVision));

    /// <summary>
    /// A difference below 0 counts as 0, so exceeding a requirement earns no bonus.
    /// </summary>
    int Lack(Character c, ModifyType type) => Math.Max(Prototype!.GetRequirementDiff(c.Stats.GetFinalValue(type), type), 0);
}
