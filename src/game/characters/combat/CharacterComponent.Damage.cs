/*
 * Takes a character through one hit, from the numbers of an attack to a flinch or a fall. The long
 * overload of Damage only packs its arguments into a Hit. The other replaces that Hit with altered
 * copies as perks, skin or a pumpkin change it, so each later step works on the corrected values.
 * Most side effects run while HP still holds its old value, and only then are the points taken
 * off. DirectDamage is a separate, shorter way through Heal, without attacker, panic or stun.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Where a hit was aimed.</summary>
    public enum Aim
    {
        None,
        Torso,
        Eyes,
        Head,
        Hands,
        Legs,
    }

    /// <summary>
    /// Any difference counts, so HP above the maximum also reads as hurt.
    /// </summary>
    public bool HasHurt => Character.HP != Character.Stats.HitPoints;

    /// <summary>What it does in battle: its own orders, or else those of its kind.</summary>
    public CharacterProto.AIBehavior AiBehavior
    {
        // A stored behaviour that is no whole number is passed over in favour of the prototype's,
        // and without a prototype the character is aggressive.
        get
        {
            if (Character.HasKey(BehaviorKey) && int.TryParse(Character.GetValue(BehaviorKey), out var own))
                return (CharacterProto.AIBehavior)own;
            var proto = Character.CharProto;
            return proto == null ? CharacterProto.AIBehavior.Aggressive : proto.aiBehavior;
        }
    }

    /// <summary>
    /// Flinch asks this before it stuns. A creature needs a "Stun" parameter in its animator, and a
    /// passive character only flinches.
    /// </summary>
    bool CanBeStunned => (IsHuman || Motions.HasAnimatorParameter("Stun")) && AiBehavior != CharacterProto.AIBehavior.Passive;

    public void Damage(int damage, Vector3 from, CharacterComponent? attacker, Aim aim, bool burst, bool ops, int swapAttackDir, bool crit, int stunTurn, WeaponProto.DamageTypeParam dmgType, bool ignoreArmor, int panicChance, int dropChance, int blindChance) =>
        Damage(new Hit(damage, from, attacker, aim)
        {
            IsBurst = burst,
            IsStray = ops,
            Direction = swapAttackDir,
            IsCritical = crit,
            StunTurns = stunTurn,
            Type = dmgType,
            IgnoresArmor = ignoreArmor,
            PanicChance = panicChance,
            DropChance = dropChance,
            BlindChance = blindChance,
        });

    /// <summary>The hit hurts, and may frighten, disarm, blind, stun or kill.</summary>
    public void Damage(Hit hit)
    {
        if (Application.IsDebugBuild && Console.godMode.value && IsPlayer)
            return;
        // Keeps the hit from taking the last 10 points, at the price of one more stun turn. With
        // HP 30, nothing in ReceivedDamage and a hit of 25, only 5 would be left, so the damage
        // becomes 20. At HP 8 it becomes 0.
        if (hit.Damage > 0 && HasPerk(CharacterStats.Perk.Prologue) && Character.HP - hit.Damage <= 10)
            hit = hit with { Damage = Math.Max(0, Character.HP - Character.ReceivedDamage.Value - 10), StunTurns = hit.StunTurns + 1 };
        var body = Character.creatureProto;
        // Only the damage goes. Panic, stun and the other effects of the hit still take their
        // course.
        if (hit.Type == WeaponProto.DamageTypeParam.Fire && body != null && body.HasAbility(CreatureProto.CreatureAbility.DragonSkin))
            hit = hit with { Damage = 0 };
        Motions.SetAttackDirection(hit.From, hit.Direction);
        if (body != null)
            PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
        if (hit.Damage > 0)
        {
            // Asking this bursts the pumpkin, so it must be asked once per hit, and only for one
            // that would hurt.
            if (IsSavedByPumpkin(hit.Aim))
                hit = hit with { Damage = 0 };
            Remains.Bleed(hit);
        }
        Words.Hurt(hit);
        // Has to come before HP is lowered, because it looks for a victim at full health.
        CheckOneHitKill(hit);
        Frighten(hit.Attacker, hit.PanicChance);
        // The roll comes first, since Disarm really drops the weapon. The result is true only if
        // something was dropped.
        var dropped = Rand.Range(0, 100) < hit.DropChance && Disarm();
        var blinded = Rand.Range(0, 100) < hit.BlindChance;
        if (blinded)
            Blind();
        Controller?.OnDamage(hit.Damage, hit.IsCritical);
        // Also a blast, or a shot that was meant for somebody else.
        if (hit.Attacker != null)
            Controller?.OnAttacked(hit.Attacker);
        // From here on HP includes the hit, and the choice between flinching and falling rests on
        // it.
        Character.HP -= hit.Damage;
        CountHit(hit);
        if (Character.HP > 0)
            Flinch(hit.StunTurns);
        else if (!Character.InDead)
            Remains.Fall(hit);
        Words.AnswerHit(hit, dropped, blinded);
    }

    /// <summary>Loses hit points to a place or a thing, not to somebody's blow.</summary>
    public void DirectDamage(int damage)
    {
        // A negative amount makes Heal subtract and report the loss.
        Heal(-damage, false);
        if (!HasPath && !HasStun && !Motions.IsBusy)
            Motions.Trigger("Hit");
        if (Character.creatureProto.Exists(out var body))
            PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
    }

    /// <summary>A pumpkin over the head takes a blow to the head for its wearer, once.</summary>
    bool IsSavedByPumpkin(Aim aim) => IsHeadshot(aim) && Skeleton.Exists(out var skeleton) && skeleton.HeadLink != null && CheckPumpkinHead();

    /// <summary>
    /// Keeps two accounts: the attacker's, if it belongs to the party, and the victim's, if that
    /// one does. A hit within the party enters both. The full damage is booked, so 30 points
    /// against a victim with 10 left count as 30.
    /// </summary>
    void CountHit(Hit hit)
    {
        if (hit.Attacker != null && hit.Attacker.IsPlayerOrTeammate)
        {
            Character.DamageFromPlayer += hit.Damage;
            var results = hit.Attacker.Character.results;
            results.AddData(CharacterResults.Data.DamageTaken, hit.Damage);
            results.AddDataMax(CharacterResults.Data.DamageMax, hit.Damage);
            results.AddData(CharacterResults.Data.Crits, hit.IsCritical ? 1 : 0);
        }
        if (!IsPlayerOrTeammate)
            return;
        Character.results.AddData(CharacterResults.Data.DamageReceived, hit.Damage);
        Character.results.AddData(CharacterResults.Data.Stun, hit.StunTurns > 0 ? 1 : 0);
    }

    /// <summary>One blow of the player's was enough for somebody who was quite well.</summary>
    void CheckOneHitKill(Hit hit)
    {
        // HP is still untouched here, so the damage must at least equal full health, and
        // AttacksFromPlayer must stand at exactly 1.
        if (WeaponProto.IsSplashDamage(hit.Type) || hit.Attacker == null || !hit.Attacker.IsPlayer || HasHurt || hit.Damage < Character.HP || Character.AttacksFromPlayer != 1)
            return;
        var weapon = hit.Attacker.Character.WeaponProto;
        if (weapon != null && (weapon.Shootable || weapon.IsCloseCombat))
            Game.World.Services.ApplyAchievement(weapon.Shootable ? "ONE_SHOT_ONE_KILL_1" : "ONE_HIT_WONDER_1", 1);
    }
}
