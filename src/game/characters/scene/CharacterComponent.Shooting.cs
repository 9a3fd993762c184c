namespace Zelk;

public sealed partial class CharacterComponent
{
    const float FacingAngle = 30;
    const int HipDistance = 2;

    /// <summary>A shot that waits until the character faces its target, and the target has done what it is doing.</summary>
    void UpdateWaitAttack()
    {
        if (!_waitAttack)
            return;
        if (!Alive(mTarget) || _animation == null || Character.Weapon is not { Prototype: var proto } weapon || proto == null)
        {
            // Somebody or something is gone, and nobody else would end the wait.
            _waitAttack = false;
            AnimReady();
            return;
        }
        var place = mTarget.TargetPosition;
        if (Maths.Angle(SceneObject.Forward, Distances.Flat(place - Position)) >= FacingAngle || mTarget.TargetHasWaitAnimation)
        {
            LookAt(place, true);
            return;
        }
        _waitAttack = false;
        var mode = proto.GetMode(Character.shotMode);
        _animation.SetInt("ShootCount", Math.Min(weapon.Ammo.Count, mode.Shots));
        _animation.SetInt("ShotType", Character.shotMode == ShotMode.Aimed ? 1 : 0);
        var fromHip = (IsHuman && mode.ModeType == WeaponProto.ModeType.Shot_2) || GetTargetDistance(place) < HipDistance || mode.ModeType == WeaponProto.ModeType.Burst_2;
        _animation.SetTrigger(fromHip ? "Shoot_2" : "Shoot");
    }
}
