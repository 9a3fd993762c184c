/*
 * Carries out what a hit does besides taking points: panic, a dropped weapon, blindness and stun.
 * Damage calls Frighten, Disarm and Blind before it lowers HP, and Flinch afterwards for
 * survivors. The effects last through counters and times kept on Character, which the turn code
 * counts down for panic and stun.
 */
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>What a hit may do besides hurting.</summary>
    void Frighten(CharacterComponent? attacker, int chance)
    {
        if (attacker != null)
        {
            var weapon = attacker.Character.WeaponProto;
            chance += attacker.HasPerk(Perk.SP_DOG_PanicAttack) ? 5 : 0;
            chance += weapon != null && weapon.HasPerk(WeaponPerk.Panic10) ? 10 : 0;
            chance += weapon != null && weapon.HasPerkEx(WeaponPerkEx.Panic25) ? 10 : 0;
        }
        // Doubles the whole sum, attacker's bonuses included: a chance of 10 with 5 from the dog's
        // perk becomes 30.
        if (HasPerk(Perk.NPC_Disease1_10) || HasPerk(Perk.NPC_Disease1_4))
            chance *= 2;
        if (Rand.Range(0, 100) >= chance || HasPerk(Perk.SP_DOG_NoPanic))
            return;
        // Endurance sets the upper bound of the draw: 3 for an Endurance of 4, and 0 from 9 on.
        // The result can be 0, and it replaces any panic still left.
        Character.PanicLeft = Rand.Range(0, Math.Max((10 - Character.Stats.Endurance) / 2, 0));
        if (attacker != null && attacker.HasPerk(Perk.SP_Sneak) && attacker.Character.WeaponProto.Exists(out var fists) && fists.IsUnarmed)
            Character.PanicLeft = Math.Max(Character.PanicLeft, 1);
    }

    /// <summary>Looks for its weapon in its next turn.</summary>
    public bool AICheckDropWeapon
    {
        get => Character.HasKey(DroppedWeaponKey);
        set
        {
            if (value)
                Character.AddKey(DroppedWeaponKey);
            else
                Character.RemoveKey(DroppedWeaponKey);
        }
    }

    bool Disarm()
    {
        // Nothing changes hands unless the item is a weapon and DropItem succeeds. Only then is
        // the slot emptied and the model redrawn.
        if (Character.MainItem[Character.MainItemIndex] is not Weapon weapon || !DropItem(weapon))
            return false;
        if (!IsPlayer)
            AICheckDropWeapon = true;
        Character.RemoveMainItem();
        InvalidateWeapon(false, null);
        Words.Disarmed();
        return true;
    }

    /// <summary>For a day.</summary>
    void Blind()
    {
        // Kept as a moment in world time, not as a number of turns.
        Character.BlindLeft.Set(Game.World.worldTime.Time + WorldTime.DayInMs);
        Words.Blinded();
    }

    /// <summary>Whoever lives on reels from the blow.</summary>
    void Flinch(int stunTurn)
    {
        // A second stun does not lengthen the first: whoever is already down only gets the "Hit"
        // trigger.
        if (stunTurn > 0 && !HasStun && CanBeStunned)
        {
            Stun(stunTurn);
            return;
        }
        if (!Motions.IsBusy && !HasStun)
            Motions.Occupy();
        Motions.Trigger("Hit");
    }

    void Stun(int turns)
    {
        Words.Stunned();
        if (Character.creatureProto.Exists(out var body))
            PlayRandomSound(body.Sounds.Stun, 1, AudioSourceType.Character);
        // One more than asked, because Rouse subtracts before it tests. Two turns are stored as 3,
        // which costs two whole turns, and the third brings the waking.
        Character.StunLeft = turns + 1;
        Character.AP = 0;
        Motions.Trigger("WaitAnimation");
        Motions.Trigger("Stun");
        // A flinch still waiting from an earlier hit would otherwise compete with the stun.
        Motions.ResetTrigger("Hit");
        Striker.GiveUp();
        Motions.Ready();
        Game.World.gameEvents.OnStun();
    }
}
