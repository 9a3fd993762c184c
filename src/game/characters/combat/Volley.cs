using System.Numerics;
using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>All shots or blows of one attack. A kill may give others their turn in the middle of it.</summary>
sealed partial class Volley(Striker striker, Weapon weapon, WeaponProto proto, ITargetable chosen)
{
    readonly CharacterComponent attacker = striker.Owner;
    readonly ShotMode shotMode = striker.ShotMode;
    readonly WeaponProto.Mode mode = proto.GetMode(striker.ShotMode);
    readonly AmmoProto? ammo = weapon.AmmoProto;

    /// <summary>Staged: it cannot miss.</summary>
    readonly bool sure = striker.Owner.HasPerk(Perk.CutSceneAttack);

    /// <summary>Whom the next pellet is meant for; somebody else once the first one is dead.</summary>
    ITargetable target = chosen;
    bool hit;
    bool toldCritical;

    bool IsThrown => proto.weaponType == WeaponType.Throw || mode.ModeType == WeaponProto.ModeType.Throw;

    public CharacterComponent Attacker => attacker;

    /// <summary>It alone keeps what others may ask about the attack.</summary>
    public Striker Striker => striker;

    public WeaponProto Proto => proto;

    public AmmoProto? Ammo => ammo;

    public ShotMode ShotMode => shotMode;

    public WeaponProto.Mode Mode => mode;

    /// <summary>Whom the shot is meant for that is under way.</summary>
    public ITargetable Target => target;

    public int Luck => attacker.Character.Stats.Luck;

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
            lost |= PutDown();
        striker.Finish(hit);
        ShowOnWeapon();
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
        if (model != null && model.Root.Get<ExplosiveLink>().Exists(out var link))
            link.Explosion(place, target.TargetRotation);
        if (--weapon.Count <= 0)
            attacker.Character.RemoveMainItem();
        attacker.InvalidateWeapon(false, null);
        striker.Finish(false);
        attacker.Controller?.OnAttackFinished(hurt);
    }

    /// <summary>Once for all shots.</summary>
    public void TellCritical()
    {
        if (!toldCritical)
            Words.CriticalHit();
        toldCritical = true;
    }

    void PlayShot() => attacker.PlayRandomSound(mode.Sounds, 1, attacker.GetWeaponAudioSourceType);
}
