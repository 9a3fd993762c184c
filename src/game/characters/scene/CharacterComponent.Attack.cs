namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Whom the blow or shot is meant for that is under way; none afterwards.</summary>
    [NonSerialized]
    public ITargetable? mTarget;

    [NonSerialized]
    public Aim mAim = Aim.Torso;

    /// <summary>A shot waits until the character faces its target.</summary>
    [NonSerialized]
    bool _waitAttack;

    public readonly LastAttackResult _lastAttackResult = new();

    /// <summary>Bit n: the shot number n of the last attack left the barrel.</summary>
    [NonSerialized]
    public int _animShotMask;

    /// <summary>Shots that the animation has shown of the last attack.</summary>
    [NonSerialized]
    public int _animShotCount;

    /// <summary>Where the shots of an attack went that hit nobody.</summary>
    [NonSerialized]
    public System.Numerics.Vector3? _animShotMissed;

    [NonSerialized]
    public ShotMode _attackShotMode;

    public bool HasAttackTarget => Alive(mTarget);

    /// <summary>
    /// Begins an attack and pays for it. Whether it hits is decided when the animation reaches its target; range, sight
    /// and action points are for the caller to check.
    /// </summary>
    public AttackResult Attack(ITargetable target, Aim aim)
    {
        mAim = aim;
        var character = Character;
        if (character.Weapon is not { Prototype: var proto } weapon || proto == null)
            return AttackResult.OutOfAmmo;
        if (weapon.shotMode == ShotMode.Jam)
            return AttackResult.JamWeapon;
        if (CheckWeapon() is not AttackResult.Done and var refusal)
            return refusal;
        character.AP -= proto.GetAPCost(character, character.shotMode);
        mTarget = target;
        LookAt(target.TargetPosition, true);
        Strike(target, proto, proto.GetMode(character.shotMode).ModeType);
        return AttackResult.Done;
    }

    /// <summary>Whoever falls before the shot never fires it. What flies already strikes.</summary>
    internal void GiveUpAttack()
    {
        if (_waitAttack)
            (_waitAttack, mTarget) = (false, null);
    }

    /// <summary>Whether what the character holds can be used as it is set.</summary>
    public AttackResult CheckWeapon()
    {
        if (Character.Weapon is not { } weapon)
            return AttackResult.OutOfAmmo;
        if (weapon.jam)
            return AttackResult.JamWeapon;
        return weapon.AmmoProto != null && (Character.shotMode == ShotMode.Reload || weapon.Ammo.Count <= 0) ? AttackResult.OutOfAmmo : AttackResult.Done;
    }
}
