namespace Zelk;

/// <summary>What the character does to pass the time.</summary>
sealed partial class Motions
{
    const float IdlePause = 10;
    const float MostIdlePause = 40;

    /// <summary>When the character will do something to pass the time; 0 until it has stood about once.</summary>
    double lastRandomIdleTimer;

    /// <summary>Some have better things to do than to fidget.</summary>
    public void EnableRandomIdle(bool value) => _hasAnimParamRandomIdle = value;

    /// <summary>Scratches its head now and then.</summary>
    public void UpdateRandomIdle()
    {
        if (!_hasAnimParamRandomIdle || CameraControl.InMainMenu || owner.Gaze.IsDrawn)
            return;
        if (!owner.InIdleState)
            WaitForIdle();
        else if (lastRandomIdleTimer < Time.Now)
        {
            if (lastRandomIdleTimer != 0)
                PlayRandomIdle();
            WaitForIdle();
        }
    }

    void WaitForIdle() => lastRandomIdleTimer = Time.Now + Rand.Range(IdlePause, MostIdlePause);

    void PlayRandomIdle()
    {
        _animation!.ResetTrigger("WaitAnimation");
        if (!owner.InBattle && owner.HasHallucinating)
        {
            _animation.Play("Idle_Narcomaniac");
            return;
        }
        _animation.SetInt("RandomInt", Rand.Range(0, 2));
        _animation.SetTrigger("RandomIdle");
    }
}
