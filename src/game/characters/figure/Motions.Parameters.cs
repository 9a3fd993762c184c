/*
 * Keeps what the animator can be told, so that the other parts of Motions need not search for it
 * each time. SetupAnimatorTriggers reads the parameter list once and fills the flags and the
 * AnimParam fields from it. The SetupAnimParam pair then sends a value only if the parameter
 * exists and the value differs from the last one sent.
 */
namespace Zelk;

/// <summary>What the animator can be told.</summary>
sealed partial class Motions
{
    IReadOnlyList<AnimatorParameter> _parameters = [];

    bool _hasBattleOut;
    bool _hasAnimParamDodge;
    bool _hasAnimParamRandomIdle;
    bool _hasAnimParamWeaponType;
    bool _hasAnimParamShield;
    bool _hasWaitAnimation;

    AnimParam<float> _animParamSpeed;
    AnimParam<float> _animParamDestinationDistance;
    AnimParam<float> _animParamRotationSpeed;
    AnimParam<float> _animParamPanic;
    AnimParam<float> _animParamInBattle;
    AnimParam<bool> _animParamHasPath;
    AnimParam<bool> _animParamJoyMovement;
    AnimParam<bool> _animParamBattleMode;

    /// <summary>Learns what the animator can be told; again after its clips were exchanged.</summary>
    public void SetupAnimatorTriggers()
    {
        // Must come first, as all lookups below read this list. Without an animator it is empty,
        // so every flag is false and every hash 0.
        _parameters = _animation == null ? [] : _animation.Parameters;
        _hasBattleOut = HasAnimatorParameter("BattleOut");
        _hasAnimParamDodge = HasAnimatorParameter("Dodge");
        // Also replaces whatever EnableRandomIdle has set before.
        _hasAnimParamRandomIdle = HasAnimatorParameter("RandomIdle");
        _hasAnimParamWeaponType = HasAnimatorParameter("WeaponType");
        _hasAnimParamShield = HasAnimatorParameter("HasShield");
        _hasWaitAnimation = HasAnimatorParameter("WaitAnimation");
        // The second argument counts as already sent: a speed of 1 is not passed on until some
        // other speed has been.
        _animParamSpeed = new("Speed", 1, _parameters);
        _animParamDestinationDistance = new("DestinationDistance", 0, _parameters);
        _animParamRotationSpeed = new("RotationSpeed", 0, _parameters);
        _animParamPanic = new("Panic", 0, _parameters);
        _animParamInBattle = new("InBattle", 0, _parameters);
        _animParamBattleMode = new("BattleMode", false, _parameters);
        _animParamHasPath = new("HasPath", false, _parameters);
        _animParamJoyMovement = new("JoyMovement", false, _parameters);
    }

    public bool CanDodge => _hasAnimParamDodge;

    public bool HasAnimatorParameter(string name)
    {
        foreach (var parameter in _parameters)
            if (parameter.Name == name)
                return true;
        return false;
    }

    void SetupAnimParam(ref AnimParam<float> param, float value)
    {
        // Compares with the last value sent, not the last one asked for, so small changes add up
        // until they are large enough to send. A hash of 0 returns here, before the animator is
        // touched.
        if (!param.IsValid() || Maths.Near(param.value, value))
            return;
        param.value = value;
        _animation!.SetFloat(param.hash, value);
    }

    void SetupAnimParam(ref AnimParam<bool> param, bool value)
    {
        if (!param.IsValid() || param.value == value)
            return;
        param.value = value;
        _animation!.SetBool(param.hash, value);
    }
}
