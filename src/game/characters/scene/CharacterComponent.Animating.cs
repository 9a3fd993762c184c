using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float SlowestWalk = 0.1f;
    const float ToBattleSpeed = 4;
    const float FromBattleSpeed = 0.5f;

    /// <summary>How much of the pose is that of a fighter.</summary>
    [NonSerialized]
    float _toBattleTimer;

    /// <summary>Whether the animator has heard of the battle.</summary>
    [NonSerialized]
    bool _animInBattle;

    /// <summary>Nobody wants to wait for those who fight far away.</summary>
    [NonSerialized]
    float _speedMultiplier = 1;

    [NonSerialized]
    float _animatorSpeed = 1;

    public float GetSpeedMultiplier => InBattle ? _speedMultiplier * GameSettings.BattleSpeed : _speedMultiplier;

    /// <summary>Tells the animator how the character moves, turns and feels.</summary>
    void UpdateAnimState()
    {
        Walker.Ease();
        SetupAnimParam(ref _animParamSpeed, CameraControl.InWorldView ? MoveSpeed * 2 : MoveSpeed);
        if (_animParamDestinationDistance.IsValid())
            SetupAnimParam(ref _animParamDestinationDistance, WayLeft());
        UpdateRotation();
        BlendBattle();
        SetupAnimParam(ref _animParamInBattle, _toBattleTimer);
        SetupAnimParam(ref _animParamHasPath, HasPath);
        SetupAnimParam(ref _animParamJoyMovement, HasDirectionalMove);
        SetupAnimParam(ref _animParamBattleMode, InBattle);
        SetupAnimParam(ref _animParamPanic, HasPanic ? 1 : 0);
        _speedMultiplier = InBattle && !IsInView && Game.World.cameraControl != null ? FarHaste : 1;
        if (!InBattle)
            RestOutOfBattle();
        UpdateAnimatorSpeed();
    }

    void UpdateAnimatorSpeed()
    {
        if (_animation != null)
            _animation.Speed = GetSpeedMultiplier * _animatorSpeed;
    }

    float WayLeft()
    {
        var (length, from) = (0f, Position);
        foreach (var step in Path)
        {
            var to = step.GetPosition();
            length += Vector3.Distance(from, to);
            from = to;
        }
        return length;
    }

    void UpdateRotation()
    {
        if (Remains.AreLaid)
            Turning.Rest();
        else
            Turning.Update(stands: !_waitAnimation && _animParamRotationSpeed.IsValid() && MoveSpeed <= SlowestWalk && !InBattle);
        SetupAnimParam(ref _animParamRotationSpeed, Turning.Shown);
    }

    /// <summary>Takes up the stance of a fighter fast, and leaves it slowly when there is time.</summary>
    void BlendBattle()
    {
        var queued = Game.World.battle.InBattleQueue(this);
        var hurried = queued || !_hasBattleOut || HasPath;
        _toBattleTimer = Maths.Toward(_toBattleTimer, queued ? 1 : 0, (hurried ? ToBattleSpeed : FromBattleSpeed) * Time.Delta);
        if (!_hasBattleOut || HasPath || _animInBattle == InBattle)
            return;
        _animInBattle = InBattle;
        if (!_animInBattle && !HasStun)
            SetAnimTrigger("BattleOut");
    }
}
