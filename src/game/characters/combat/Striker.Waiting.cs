using static Zelk.CharacterComponent;

namespace Zelk;

sealed partial class Striker
{
    const float FacingAngle = 30;
    const int HipDistance = 2;

    /// <summary>A shot that waits until the character faces its target, and the target has done what it is doing.</summary>
    public void Update()
    {
        if (!_waitAttack)
            return;
        if (!Alive(Target) || owner.Animation == null || owner.Character.Weapon is not { Prototype: var proto } weapon || proto == null)
        {
            // Somebody or something is gone, and nobody else would end the wait.
            _waitAttack = false;
            owner.Motions.Ready();
            return;
        }
        var place = Target.TargetPosition;
        if (Maths.Angle(owner.SceneObject.Forward, Distances.Flat(place - owner.Position)) >= FacingAngle || IsInMotion(Target))
        {
            owner.LookAt(place, true);
            return;
        }
        _waitAttack = false;
        var mode = proto.GetMode(owner.Character.shotMode);
        owner.Motions.Tell("ShootCount", Math.Min(weapon.Ammo.Count, mode.Shots));
        owner.Motions.Tell("ShotType", owner.Character.shotMode == ShotMode.Aimed ? 1 : 0);
        var fromHip = (owner.IsHuman && mode.ModeType == WeaponProto.ModeType.Shot_2) || owner.GetTargetDistance(place) < HipDistance || mode.ModeType == WeaponProto.ModeType.Burst_2;
        owner.Motions.Trigger(fromHip ? "Shoot_2" : "Shoot");
    }

    /// <summary>Whoever only waits to shoot isn't, or two who aim at each other would wait for ever.</summary>
    static bool IsInMotion(ITargetable target) => target.TargetHasWaitAnimation && target is not CharacterComponent { Striker.IsWaiting: true };
}
