using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>Movements that nothing may cut short, and those of the hands, which reach for something.</summary>
sealed partial class Motions
{
    const float ShortUse = 3;
    const double LongestUse = 5;

    bool _waitAnimation;

    /// <summary>Counts the movements that had to be waited for.</summary>
    int _waits;

    UseCallabck? _useCallback;

    public bool IsBusy => _waitAnimation || owner.Striker.WaitsForThrown;

    /// <summary>A movement plays that nothing may cut short.</summary>
    public void Occupy()
    {
        _waitAnimation = true;
        _waits++;
        if (_hasWaitAnimation)
            Trigger("WaitAnimation");
    }

    /// <summary>The movement is over, and the character may do something else; but not before a shot that is still to come.</summary>
    public void Ready()
    {
        if (!owner.Striker.IsWaiting)
            _waitAnimation = false;
    }

    /// <summary>Plays a movement of the hands; the callback comes when they reach their aim, at once without such a movement.</summary>
    public void Use(UseCallabck callback, string trigger)
    {
        if (IsBusy)
            return;
        _useCallback = callback;
        if (_animation == null || !_animation.HasParameter(trigger))
        {
            OnUse();
            return;
        }
        Occupy();
        _animation.SceneObject.GetOrAdd<CharacterAnimEvent>();
        _animation.SetTrigger(trigger);
        owner.StartRoutine(EndUse(callback, _waits));
    }

    /// <summary>The hands have reached their aim.</summary>
    public void OnUse()
    {
        var callback = _useCallback;
        _useCallback = null;
        if (!owner.IsDead)
            callback?.Invoke();
    }

    /// <summary>Forgets what the hands were reaching for.</summary>
    public void StopUse()
    {
        if (_useCallback is null)
            return;
        _useCallback = null;
        ResetTrigger("Use");
    }

    /// <summary>A blow may cut a movement short, whose end nobody tells then.</summary>
    IEnumerator<Wait> EndUse(UseCallabck callback, int wait)
    {
        yield return Wait.Seconds(ShortUse);
        for (var end = Time.Now + LongestUse; _waitAnimation && wait == _waits && Time.Now < end;)
            yield return Wait.NextFrame;
        // By now the character may be waiting for something else.
        if (wait == _waits)
            Ready();
        if (callback == _useCallback)
            OnUse();
    }
}
