namespace Zelk;

public sealed partial class CharacterComponent
{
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
        HastenAnim(speed);
        UpdateAnimatorSpeed();
    }

    /// <summary>The same from the next frame on.</summary>
    internal void HastenAnim(float speed) => _animatorSpeed = speed;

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
