using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Seconds for which the fighter's pose outlasts an attack.</summary>
    const float PoseAfterAttack = 2;

    /// <summary>The blow or shot that was begun reaches its target now: all is decided within this call.</summary>
    public void Attack()
    {
        var target = mTarget;
        GlobalEvents.PerformEvent(new CharacterOnAttack(this, target));
        (_lastAttackResult.target, _lastAttackResult.hit) = (target, false);
        if (!Alive(target))
            return;
        _toBattleTimer = PoseAfterAttack;
        (_animShotMissed, _animShotMask, _animShotCount) = (null, 0, 0);
        _attackShotMode = Character.shotMode;
        if (Character.Weapon is { Prototype: var proto } weapon && proto != null)
            new Volley(this, weapon, proto, target).Resolve();
    }

    /// <summary>All shots or blows of one attack. A kill may give others their turn in the middle of it.</summary>
    sealed partial class Volley(CharacterComponent attacker, Weapon weapon, WeaponProto proto, ITargetable chosen)
    {
        readonly CharacterComponent attacker = attacker;
        readonly WeaponProto proto = proto;
        readonly ShotMode shotMode = attacker._attackShotMode;
        readonly WeaponProto.Mode mode = proto.GetMode(attacker._attackShotMode);
        readonly AmmoProto? ammo = weapon.AmmoProto;

        /// <summary>Staged: it cannot miss.</summary>
        readonly bool sure = attacker.HasPerk(Perk.CutSceneAttack);

        /// <summary>Whom the next pellet is meant for; somebody else once the first one is dead.</summary>
        ITargetable target = chosen;
        bool hit;

        bool IsThrown => proto.weaponType == WeaponType.Throw || mode.ModeType == WeaponProto.ModeType.Throw;

        int Luck => attacker.Character.Stats.Luck;

        public void Resolve()
        {
            target.OnAttackTarget(attacker);
            if (attacker.IsPlayerOrTeammate)
                attacker.Character.results.Attack(proto.Name, 1);
            if (IsThrown && proto.HasSplashDamage)
            {
                ThrowCharge();
                return;
            }
            Fire();
            var lost = WearOut();
            if (IsThrown && Alive(target))
                lost |= LetFly();
            attacker.mTarget = null;
            ShowOnWeapon();
            attacker._lastAttackResult.hit = hit;
            PutAway(lost);
            attacker.Controller?.OnAttackFinished(hit);
        }

        /// <summary>What bursts or burns falls short when it is thrown badly.</summary>
        void ThrowCharge()
        {
            var chance = attacker.ChanceToHit(target, 0, false);
            if (chance >= 1 && attacker.HasPerk(Perk.NPC_Disease1_11))
                chance = Math.Max(1, chance - 30);
            var reach = chance < 1 ? 0 : Math.Min(chance + Rand.Range(0, 101), 100) / 100f;
            var place = Vector3.Lerp(attacker.Position, target.TargetPosition, reach);
            PlayShot();
            var grid = Pathfinder.Instance;
            var hurt = Game.World.ExplosionDamage(grid == null ? null : grid.FindNode(place), attacker, proto.DamageRadius, proto.DamageMin, proto.DamageMax, false, proto.GetStunChance(), proto.DamageType);
            var model = proto.Template;
            if (model != null && model.Root.Get<ExplosiveLink>() is var link && link != null)
                link.Explosion(place, target.TargetRotation);
            if (--weapon.Count <= 0)
                attacker.Character.RemoveMainItem();
            attacker.InvalidateWeapon(false, null);
            attacker.mTarget = null;
            attacker.Controller?.OnAttackFinished(hurt);
        }

        void PlayShot() => attacker.PlayRandomSound(mode.Sounds, 1, attacker.GetWeaponAudioSourceType);
    }
}
