using System.Numerics;
using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Attacks: whom, where to, with which movement, and what of it has been seen.</summary>
sealed partial class Striker(CharacterComponent owner)
{
    /// <summary>Seconds for which the fighter's pose outlasts an attack.</summary>
    const float PoseAfterAttack = 2;

    /// <summary>A shot waits until the character faces its target.</summary>
    bool _waitAttack;

    /// <summary>A script has staged the attack, and the perk that makes it hit was given for that.</summary>
    bool isStaged;

    ITargetable? target;

    /// <summary>Whom the blow or shot is meant for that is under way; none afterwards.</summary>
    public ITargetable? Target
    {
        get => target;
        set
        {
            target = value;
            if (value is null)
                EndStaging();
        }
    }

    public Aim Aim { get; set; } = Aim.Torso;

    public ShotMode ShotMode { get; set; }

    /// <summary>How the last attack ended.</summary>
    public LastAttackResult Last { get; } = new();

    /// <summary>Bit n: the shot number n of the last attack left the barrel.</summary>
    public int ShotMask { get; set; }

    /// <summary>Shots that the animation has shown of the last attack.</summary>
    public int ShotCount { get; set; }

    /// <summary>Where the shots of an attack went that hit nobody.</summary>
    public Vector3? MissedTo { get; set; }

    /// <summary>The thrown thing that is on its way.</summary>
    public SceneObject? Thrown { get; private set; }

    /// <summary>Something thrown has still to strike, with the weapon it came from.</summary>
    public bool WaitsForThrown => Thrown != null && Thrown.Get<Projectile>().Exists(out var projectile) && projectile.Flies;

    public bool IsWaiting => _waitAttack;

    /// <summary>
    /// Begins an attack and pays for it. Whether it hits is decided when the animation reaches its target; range, sight
    /// and action points are for the caller to check.
    /// </summary>
    public AttackResult Attack(ITargetable target, Aim aim)
    {
        Aim = aim;
        var character = owner.Character;
        if (character.Weapon is not { Prototype: var proto } weapon || proto == null)
            return AttackResult.OutOfAmmo;
        if (weapon.shotMode == ShotMode.Jam)
            return AttackResult.JamWeapon;
        if (CheckWeapon() is not AttackResult.Done and var refusal)
            return refusal;
        character.AP -= proto.GetAPCost(character, character.shotMode);
        Target = target;
        owner.LookAt(target.TargetPosition, true);
        Strike(target, proto, proto.GetMode(character.shotMode).ModeType);
        return AttackResult.Done;
    }

    /// <summary>For this one attack, whatever becomes of the script.</summary>
    public void AttackSurely(ITargetable victim)
    {
        isStaged |= owner.Character.GetProtoStats()?.PerksObservable.Add(Perk.CutSceneAttack) == true;
        if (Attack(victim, Aim.None) != AttackResult.Done)
            EndStaging();
    }

    /// <summary>The blow or shot that was begun reaches its target now: all is decided within this call.</summary>
    public void Attack()
    {
        var target = Target;
        GlobalEvents.PerformEvent(new CharacterOnAttack(owner, target));
        (Last.target, Last.hit) = (target, false);
        if (!Alive(target))
        {
            Target = null;
            return;
        }
        owner.Motions.PoseForBattle(PoseAfterAttack);
        (MissedTo, ShotMask, ShotCount) = (null, 0, 0);
        ShotMode = owner.Character.shotMode;
        if (owner.Character.Weapon is { Prototype: var proto } weapon && proto != null)
            new Volley(this, weapon, proto, target).Resolve();
    }

    /// <summary>Whoever falls before the shot never fires it. What flies already strikes.</summary>
    public void GiveUp()
    {
        if (_waitAttack)
            (_waitAttack, Target) = (false, null);
    }

    void EndStaging()
    {
        if (isStaged)
            owner.Character.GetProtoStats()?.PerksObservable.Remove(Perk.CutSceneAttack);
        isStaged = false;
    }

    /// <summary>Whether what the character holds can be used as it is set.</summary>
    public AttackResult CheckWeapon()
    {
        if (owner.Character.Weapon is not { } weapon)
            return AttackResult.OutOfAmmo;
        if (weapon.jam)
            return AttackResult.JamWeapon;
        return weapon.AmmoProto != null && (owner.Character.shotMode == ShotMode.Reload || weapon.Ammo.Count <= 0) ? AttackResult.OutOfAmmo : AttackResult.Done;
    }
}
