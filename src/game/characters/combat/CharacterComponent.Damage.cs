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

    public bool HasHurt => Character.HP != Character.Stats.HitPoints;

    /// <summary>What it does in battle: its own orders, or else those of its kind.</summary>
    public CharacterProto.AIBehavior AiBehavior
    {
        get
        {
            if (Character.HasKey("__AI_BEHAVIOR") && int.TryParse(Character.GetValue("__AI_BEHAVIOR"), out var own))
                return (CharacterProto.AIBehavior)own;
            var proto = Character.CharProto;
            return proto == null ? CharacterProto.AIBehavior.Aggressive : proto.aiBehavior;
        }
    }

    bool CanBeStunned => (IsHuman || Motions.HasAnimatorParameter("Stun")) && AiBehavior != CharacterProto.AIBehavior.Passive;

    /// <summary>
    /// One hit, already rolled: it hurts, and may frighten, disarm, blind, stun or kill. The attack direction turns where
    /// the blow seems to come from: by a quarter (1, 3) or by half (2).
    /// </summary>
    public void Damage(int damage, Vector3 from, CharacterComponent? attacker, Aim aim, bool burst, bool ops, int swapAttackDir, bool crit, int stunTurn, WeaponProto.DamageTypeParam dmgType, bool ignoreArmor, int panicChance, int dropChance, int blindChance)
    {
        if (Application.IsDebugBuild && Console.godMode.value && IsPlayer)
            return;
        if (damage > 0 && HasPerk(CharacterStats.Perk.Prologue) && Character.HP - damage <= 10)
            (damage, stunTurn) = (Math.Max(0, Character.HP - Character.ReceivedDamage.Value - 10), stunTurn + 1);
        var body = Character.creatureProto;
        if (dmgType == WeaponProto.DamageTypeParam.Fire && body != null && body.HasAbility(CreatureProto.CreatureAbility.DragonSkin))
            damage = 0;
        Motions.SetAttackDirection(from, swapAttackDir);
        if (body != null)
            PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
        if (damage > 0)
            damage = Remains.Bleed(damage, from, aim, crit);
        Words.Hurt(damage, aim, ops, crit);
        CheckOneHitKill(attacker, damage, dmgType);
        Frighten(attacker, panicChance);
        var dropped = Rand.Range(0, 100) < dropChance && Disarm();
        var blinded = Rand.Range(0, 100) < blindChance;
        if (blinded)
            Blind();
        Controller?.OnDamage(damage, crit);
        Character.HP -= damage;
        CountHit(attacker, damage, crit, stunTurn > 0);
        if (Character.HP > 0)
            Flinch(stunTurn);
        else if (!Character.InDead)
            Remains.Fall(damage, from, attacker, aim, burst, crit, dmgType);
        Words.AnswerHit(attacker, aim, crit, ignoreArmor, dropped, blinded);
    }

    /// <summary>Loses hit points to a place or a thing, not to somebody's blow.</summary>
    public void DirectDamage(int damage)
    {
        Heal(-damage, false);
        if (!HasPath && !HasStun && !Motions.IsBusy)
            Motions.Trigger("Hit");
        if (Character.creatureProto is var body && body != null)
            PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
    }

    void CountHit(CharacterComponent? attacker, int damage, bool crit, bool stunned)
    {
        if (attacker != null && attacker.IsPlayerOrTeammate)
        {
            Character.DamageFromPlayer += damage;
            var results = attacker.Character.results;
            results.AddData(CharacterResults.Data.DamageTaken, damage);
            results.AddDataMax(CharacterResults.Data.DamageMax, damage);
            results.AddData(CharacterResults.Data.Crits, crit ? 1 : 0);
        }
        if (!IsPlayerOrTeammate)
            return;
        Character.results.AddData(CharacterResults.Data.DamageReceived, damage);
        Character.results.AddData(CharacterResults.Data.Stun, stunned ? 1 : 0);
    }

    /// <summary>One blow of the player's was enough for somebody who was quite well.</summary>
    void CheckOneHitKill(CharacterComponent? attacker, int damage, WeaponProto.DamageTypeParam dmgType)
    {
        if (WeaponProto.IsSplashDamage(dmgType) || attacker == null || !attacker.IsPlayer || HasHurt || damage < Character.HP || Character.AttacksFromPlayer != 1)
            return;
        var weapon = attacker.Character.WeaponProto;
        if (weapon != null && (weapon.Shootable || weapon.IsCloseCombat))
            Game.World.Services.ApplyAchievement(weapon.Shootable ? "ONE_SHOT_ONE_KILL_1" : "ONE_HIT_WONDER_1", 1);
    }
}
