/*
 * Decides what a blow brings besides damage: a critical hit, a disabling strike, a stun.
 * RollEffect must run before RollDamage, because a critical hit changes power and ignoreArmor.
 * RollStun must run after it, because RollDamage adds the part of strength to the stun. Land
 * passes the resulting chances on in the Hit.
 */
using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

sealed partial class Blow
{
    /// <summary>More than certain, whatever is taken off.</summary>
    const int Certain = 200;

    void RollEffect()
    {
        var dice = Rand.Range(0, 101);
        // A masterly unarmed strike skips the critical roll and disables instead.
        if (proto.IsUnarmed && masterly)
            Disable();
        else if (dice <= CriticalChance())
            BeCritical();
    }

    /// <summary>A strike that frightens, disarms, blinds or stuns.</summary>
    void Disable()
    {
        // Clears what the weapon's Blind100 gave, so that just one of the four effects is made
        // certain.
        blind = 0;
        switch (Rand.Range(0, 4))
        {
            case 0: panic = Certain; break;
            case 1: drop = Certain; break;
            case 2: blind = Certain; break;
            default: stun = Certain; break;
        }
    }

    int CriticalChance()
    {
        var chance = own.CriticalChance;
        // Half again of the character's own chance only, before anything else is added: 20 becomes
        // 30.
        if (aimed && attacker.HasPerk(Perk.SP_Sniper) && proto.HasPerk(WeaponPerk.Scope))
            chance += chance / 2;
        if (attacker.HasPerk(Perk.SP_DOG_Frisbie))
            chance += 20;
        chance += proto.GetCritChance();
        if (aimed)
            chance += (margin / 10) + AimBonus();
        if (!close)
            return chance;
        // A first blow in close combat is as good as surely critical, so the smaller perk below is
        // not asked.
        if (attacker.HasPerk(Perk.SP_MeleeAssasin) && !victim.HasHurt)
            return chance + 100;
        return attacker.HasPerk(Perk.SP_MeleeCrit) ? chance + 5 : chance;
    }

    int AimBonus() => AimedPart.Of(aim).Deadlier - (DurabilityOf(WornOver(victim)) / 100);

    /// <summary>What somebody wears where the blow goes.</summary>
    Uniform? WornOver(CharacterComponent who) => aim == Aim.Torso ? who.Character.Armor : IsHead ? who.Character.Cap : null;

    void BeCritical()
    {
        critical = true;
        volley.TellCritical();
        // Roll 70, margin 40, aimed and luck 5 give 70 + 4 + 10 + 5 = 89. The level that comes
        // back is an index, and must stay within the six effects each part lists.
        var level = GetCriticalEffect(Rand.Range(0, 101) + (margin / 10) + (aimed ? 10 : 0) + volley.Luck);
        var effect = AimedPart.Of(aim).Criticals[level];
        ignoreArmor += effect.IgnoreArmor;
        // Heavy clothes of one's own get in the way of a fine blow.
        ignoreArmor -= ignoreArmor * DurabilityOf(WornOver(attacker)) / 100;
        // Blindness adds to what the weapon brought, while the other effects are set outright.
        // Nothing is lost by that, because the stun from strength comes later, in RollDamage.
        blind += effect.Blind;
        (stun, stunTurns, panic, drop) = (effect.Stun, effect.StunTurns, effect.Panic, effect.Drop);
        // The tables hold power in halves: 3 means 1.5 times the damage, or 3 times with Goreyka.
        power = effect.Power / 2f * (attacker.HasPerk(Perk.Goreyka) ? 2 : 1);
    }

    void RollStun(int damage)
    {
        stun += proto.GetStunChance();
        if (close && attacker.HasPerk(Perk.SP_MeleeStun))
            stun += 10;
        if (attacker.HasPerk(Perk.SP_DOG_StunAttack))
            stun += 10;
        if (victim.HasPerk(Perk.SP_StunBlock))
            stun -= 20;
        if (victim.HasPerk(Perk.SP_DOG_StunBlock))
            stun -= 20;
        // Overrides every bonus and block above, so it has to come after them.
        if (attacker.HasPerk(Perk.SP_DOG_FAC) && victim.HasPanic)
            stun = 100;
        if (attacker.HasPerk(Perk.Vovan))
            HitLikeVovan(damage);
        // One roll decides over all the turns gathered: with stun 40, a roll of 25 keeps them and
        // adds more, a roll of 60 sets them to 0.
        stunTurns = Rand.Range(0, 100) < stun ? stunTurns + Rand.Range(1, 3) : 0;
    }

    /// <summary>Whoever is struck by him drops everything, and the last blow goes to the head.</summary>
    void HitLikeVovan(int damage)
    {
        drop = 100;
        // Without PrologueStun the chance is three times the damage received: 20 gives 60.
        stun = victim.HasPerk(Perk.PrologueStun) ? 100 : 3 * victim.Character.ReceivedDamage.Value;
        stunTurns = 2;
        // Compares with the damage before Adjust. If it leaves the victim no health, the changed
        // aim and direction still reach the Hit, since Land builds it later.
        if (victim.Character.HP > damage)
            return;
        (aim, stun, direction) = (Aim.Head, 100, 0);
    }
}
