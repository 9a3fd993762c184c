/*
 * Turns the gathered state of a blow into a damage number. RollDamage must follow the armor,
 * shield and critical steps, since it reads threshold, resistance, ignoreArmor and power; it also
 * prepares the stun that RollStun settles. Adjust then applies perks to the rolled number, and
 * Land keeps the result from going below 0.
 */
using static Zelk.CharacterStats;

namespace Zelk;

sealed partial class Blow
{
    int RollDamage(out bool ignored)
    {
        var (min, max) = (proto.DamageMin, proto.DamageMax);
        if (proto.IsUnarmedWeapon && attacker.Character.GetUnarmedWeaponProto(attacker.Character.MainItemIndex).Exists(out var fists))
            (min, max) = (min + fists.DamageMin, max + fists.DamageMax);
        var multiplier = volley.Ammo == null ? 1 : volley.Ammo.DamageMod;
        // Replaces the ammunition's multiplier instead of adding to it.
        if (burst && !masterly && proto.HasPerkEx(WeaponPerkEx.MS))
            multiplier = 3;
        // Blows stun by strength, missiles whoever is weak.
        var force = (close ? own.Strength : 5) - (its.Endurance / 2) - (its.Agility / 2);
        // Strength 8 against Endurance 6 and Agility 4 gives force 8 - 3 - 2 = 3: 6 more stun
        // chance and 1 more turn. A negative force lowers the chance.
        stun += force * 2;
        stunTurns += force / 2;
        // Raises only the upper end of the roll.
        if (close)
            max += own.MeleeDamage;
        if (proto.DamageType == WeaponProto.DamageTypeParam.Fire)
            resistance = its.FireResistance;
        var rolled = Rand.Range(min, max + 1);
        ignored = Rand.Range(0, 100) < ignoreArmor;
        return HitDamage.Calc(power * multiplier * rolled, threshold, resistance, HitDamage.GetResistanceMod(proto, volley.Ammo), ignored);
    }

    /// <summary>What was learned against whom, each upon what the one before left.</summary>
    int Adjust(int damage)
    {
        // Order matters and fractions are dropped: 40 becomes 46 in a duel, then 55 with a crafted
        // weapon, and 110 against a monster with SP_Monster.
        if (volley.IsDuel(victim))
            damage += damage * 15 / 100;
        if (proto.HasPerk(WeaponPerk.Craftable) && attacker.HasPerk(Perk.SP_CraftWeaponDamage))
            damage += damage * 20 / 100;
        if (!victim.IsHuman && attacker.HasPerk(Perk.SP_Monster))
            damage *= 2;
        if (!victim.IsHuman && attacker.HasPerk(Perk.Jaeger))
            damage += damage * 35 / 100;
        if (critical && aimed && proto.IsRangedCombat && victim.IsHuman && attacker.HasPerk(Perk.SP_Damage2x))
            damage *= 2;
        // Looks at the health before this blow is taken off.
        if (attacker.HasPerk(Perk.SP_DOG_Fatality) && victim.Character.HP < its.HitPoints / 4)
            damage *= 2;
        if (proto.IsRangedCombat && victim.HasPerk(Perk.SP_DOG_FAC))
            damage -= damage * 10 / 100;
        // Regains by the damage reached so far; the doubling and the flat bonus below come too
        // late to count.
        if (damage > 0 && attacker.HasPerk(Perk.Vampire) && attacker.Character.HP < own.HitPoints)
            attacker.Regain(damage);
        if (close && victim.HasPerk(Perk.NPC_Disease1_8))
            damage *= 2;
        var body = victim.Character.creatureProto;
        if (body == null || !body.HasAbility(CreatureProto.CreatureAbility.FromAnotherDimension))
            return damage;
        // Flat points, which add up to 100 with both perks and are not multiplied by anything
        // above.
        return damage + (proto.HasPerkEx(WeaponPerkEx.Ghostbuster30) ? 30 : 0) + (proto.HasPerkEx(WeaponPerkEx.Ghostbuster70) ? 70 : 0);
    }
}
