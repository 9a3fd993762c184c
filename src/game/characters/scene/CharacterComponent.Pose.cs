namespace Zelk;

public sealed partial class CharacterComponent
{
    const float FallTime = 0.25f;

    /// <summary>The pose of the dead has been taken.</summary>
    [NonSerialized]
    bool _dead;

    /// <summary>At once: nobody saw it fall.</summary>
    [NonSerialized]
    bool _deadForce;

    /// <summary>It came into the level dead.</summary>
    [NonSerialized]
    internal bool _fromDie;

    /// <summary>Falls, or lies there already.</summary>
    public void OnDead(bool force)
    {
        (_dead, _deadForce) = (true, force);
        if (force)
        {
            ShowBloodBlob();
            SpawnGoreLimbs(false);
            _ragdoll?.Restore();
        }
        if (_animation != null)
        {
            _animation.Culling = AnimatorCulling.Always;
            if (!force)
                _animation.CrossFade(Character.DeadAnim, FallTime);
            else if (_animation.Enabled)
                _animation.Play(Character.DeadAnim, normalizedTime: 1);
        }
        Controller?.OnDeath();
    }

    /// <summary>Goes to a state of the animator at once.</summary>
    public void PlayAnim(string state)
    {
        lastRandomIdleTimer = 0;
        if (!IsActive)
            return;
        if (_animation == null)
            Log.Error($"PlayAnim: '{Name}' trying to play '{state}' but Animator is null");
        else
            _animation.Play(state);
    }

    /// <summary>Goes to a state within so many seconds.</summary>
    public void PlayCrossAnim(string anim, float fade)
    {
        lastRandomIdleTimer = 0;
        if (_animation != null)
            _animation.CrossFade(anim, fade);
    }

    /// <summary>How fast all of its movements are.</summary>
    public void SetAnimSpeed(float speed)
    {
        _animatorSpeed = speed;
        UpdateAnimatorSpeed();
    }

    public void ResetAnimTrigger(string name)
    {
        if (_animation != null)
            _animation.ResetTrigger(name);
    }

    public void SetAnimTrigger(string name)
    {
        if (_animation != null)
            _animation.SetTrigger(name);
    }
}
