using System.Numerics;
namespace Zelk;

/// <summary>The doors to attacks.</summary>
public sealed partial class CharacterComponent
{
    internal Striker Striker { get; }

    /// <summary>Whom the blow or shot is meant for that is under way; none afterwards.</summary>
    public ITargetable? mTarget
    {
        get => Striker.Target;
        set => Striker.Target = value;
    }

    public Aim mAim
    {
        get => Striker.Aim;
        set => Striker.Aim = value;
    }

    public LastAttackResult _lastAttackResult => Striker.Last;

    /// <summary>Bit n: the shot number n of the last attack left the barrel.</summary>
    public int _animShotMask
    {
        get => Striker.ShotMask;
        set => Striker.ShotMask = value;
    }

    /// <summary>Shots that the animation has shown of the last attack.</summary>
    public int _animShotCount
    {
        get => Striker.ShotCount;
        set => Striker.ShotCount = value;
    }

    /// <summary>Where the shots of an attack went that hit nobody.</summary>
    public Vector3? _animShotMissed
    {
        get => Striker.MissedTo;
        set => Striker.MissedTo = value;
    }

    public ShotMode _attackShotMode
    {
        get => Striker.ShotMode;
        set => Striker.ShotMode = value;
    }

    public bool HasAttackTarget => Alive(mTarget);

    /// <summary>
    /// Begins an attack and pays for it. Whether it hits is decided when the animation reaches its target; range, sight
    /// and action points are for the caller to check.
    /// </summary>
    public AttackResult Attack(ITargetable target, Aim aim) => Striker.Attack(target, aim);

    /// <summary>The blow or shot that was begun reaches its target now: all is decided within this call.</summary>
    public void Attack() => Striker.Attack();

    /// <summary>Whether what the character holds can be used as it is set.</summary>
    public AttackResult CheckWeapon() => Striker.CheckWeapon();

    /// <summary>Waits until the character faces its target.</summary>
    public void Shoot() => Striker.Shoot();

    public void Nindzutsu(bool hand) => Striker.Nindzutsu(hand);

    public void Kick(KickMode mode) => Striker.Kick(mode);

    public void Stomp(bool punch) => Striker.Stomp(punch);

    public void Punch(PunchMode mode) => Striker.Punch(mode);

    public void Melee() => Striker.Melee();

    public void Throw() => Striker.Throw();

    public void OnAnimPreAttack() => Striker.OnAnimPreAttack();

    public void OnAnimAttack() => Striker.OnAnimAttack();

    /// <summary>The animation shows another shot.</summary>
    public void OnAnimShot() => Striker.OnAnimShot();

    /// <summary>One blow of several: the next one comes from another side.</summary>
    public void OnAnimChangeAttackDir(int direction) => Striker.OnAnimChangeAttackDir(direction);

    public void StartProjectile(SceneObject thrown) => Striker.StartProjectile(thrown);
}
