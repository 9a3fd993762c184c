using System.Numerics;

namespace Zelk;

/// <summary>What the animator hears of the character in every frame.</summary>
sealed partial class Motions
{
    const float SlowestWalk = 0.1f;
    const float ToBattleSpeed = 4;
    const float FromBattleSpeed = 0.5f;
    const int FarHaste = 5;

    /// <summary>How much of the pose is that of a fighter.</summary>
    float _toBattleTimer;

    /// <summary>Whether the animator has heard of the battle.</summary>
    bool _animInBattle;

    /// <summary>Nobody wants to wait for those who fight far away.</summary>
    float _speedMultiplier = 1;

    /// <summary>How fast all movements are, from the next frame on.</summary>
    public float Speed { get; set; } = 1;

    public float Haste => owner.InBattle ? _speedMultiplier * GameSettings.BattleSpeed : _speedMultiplier;

    /// <summary>Tells the animator how the character moves, turns and feels.</summary>
    public void Update()
    {
        SetupAnimParam(ref _animParamSpeed, CameraControl.InWorldView ? owner.MoveSpeed * 2 : owner.MoveSpeed);
        if (_animParamDestinationDistance.IsValid())
            SetupAnimParam(ref _animParamDestinationDistance, WayLeft());
        UpdateRotation();
        BlendBattle();
        SetupAnimParam(ref _animParamInBattle, _toBattleTimer);
        SetupAnimParam(ref _animParamHasPath, owner.HasPath);
        SetupAnimParam(ref _animParamJoyMovement, owner.HasDirectionalMove);
        SetupAnimParam(ref _animParamBattleMode, owner.InBattle || owner.IsDucking);
        SetupAnimParam(ref _animParamPanic, owner.HasPanic || owner.IsDucking ? 1 : 0);
        _speedMultiplier = owner.InBattle && !owner.IsInView && Game.World.cameraControl != null ? FarHaste : 1;
        UpdateAnimatorSpeed();
    }

    public void UpdateAnimatorSpeed()
    {
        if (_animation != null)
            _animation.Speed = Haste * Speed;
    }

    /// <summary>Holds the stance of a fighter for so many seconds.</summary>
    public void PoseForBattle(float seconds) => _toBattleTimer = seconds;

    /// <summary>Stands in the middle of a fight from the start.</summary>
    public void BeginInBattle() => (_toBattleTimer, _animInBattle) = (1, true);

    /// <summary>Needn't leave the stance of a fighter any more.</summary>
    public void ForgetBattle() => _animInBattle = false;

    float WayLeft()
    {
        var (length, from) = (0f, owner.Position);
        for (var i = 0; i < owner.Path.Count; i++)
        {
            var to = owner.Path[i].GetPosition();
            length += Vector3.Distance(from, to);
            from = to;
        }
        return length;
    }

    void UpdateRotation()
    {
        if (owner.Remains.AreLaid)
            owner.Turning.Rest();
        else
            owner.Turning.Update(stands: !IsBusy && _animParamRotationSpeed.IsValid() && owner.MoveSpeed <= SlowestWalk && !owner.InBattle);
        SetupAnimParam(ref _animParamRotationSpeed, owner.Turning.Shown);
    }

    /// <summary>Takes up the stance of a fighter fast, and leaves it slowly when there is time.</summary>
    void BlendBattle()
    {
        var queued = Game.World.battle.InBattleQueue(owner);
        var hurried = queued || !_hasBattleOut || owner.HasPath;
        _toBattleTimer = Maths.Toward(_toBattleTimer, queued ? 1 : 0, (hurried ? ToBattleSpeed : FromBattleSpeed) * Time.Delta);
        if (!_hasBattleOut || owner.HasPath || _animInBattle == owner.InBattle)
            return;
        _animInBattle = owner.InBattle;
        if (!_animInBattle && !owner.HasStun)
            Trigger("BattleOut");
    }
}
