namespace Zelk;

public sealed partial class CharacterComponent
{
    const float ShortUse = 3;
    const double LongestUse = 5;

    [NonSerialized]
    UseCallabck? _useCallback;

    /// <summary>Counts the movements that had to be waited for.</summary>
    [NonSerialized]
    int _waits;

    /// <summary>Runs the script in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject go) => Game.World.PlayState(script, go);

    /// <summary>Plays a movement of the hands; the callback comes when they reach their aim, at once without such a movement.</summary>
    public void UseAnim(UseCallabck callback, string triggerName)
    {
        if (_waitAnimation)
            return;
        _useCallback = callback;
        if (_animation == null || !_animation.HasParameter(triggerName))
        {
            OnUse();
            return;
        }
        WaitAnimation();
        _animation.SceneObject.GetOrAdd<CharacterAnimEvent>();
        _animation.SetTrigger(triggerName);
        StartRoutine(EndUse(callback, _waits));
    }

    /// <summary>The hands have reached their aim.</summary>
    public void OnUse()
    {
        var callback = _useCallback;
        _useCallback = null;
        if (!IsDead)
            callback?.Invoke();
    }

    /// <summary>A movement plays that nothing may cut short.</summary>
    public void WaitAnimation()
    {
        _waitAnimation = true;
        _waits++;
        if (_hasWaitAnimation)
            SetAnimTrigger("WaitAnimation");
    }

    /// <summary>The movement is over, and the character may do something else; but not before a shot that is still to come.</summary>
    public void AnimReady()
    {
        if (!Striker.IsWaiting)
            _waitAnimation = false;
    }

    /// <summary>A blow may cut a movement short, whose end nobody tells then.</summary>
    IEnumerator<Wait> EndUse(UseCallabck callback, int wait)
    {
        yield return Wait.Seconds(ShortUse);
        for (var end = Time.Now + LongestUse; _waitAnimation && wait == _waits && Time.Now < end;)
            yield return Wait.NextFrame;
        // By now the character may be waiting for something else.
        if (wait == _waits)
            AnimReady();
        if (callback == _useCallback)
            OnUse();
    }

    public void OnBattleEnd()
    {
        Controller?.OnBattleEnd();
        if (!IsDead && HasStun)
        {
            ResetStun(true);
            SetAnimTrigger("Wakeup");
        }
        Character.SaveAP = 0;
        if (IsPlayer)
            Game.World.CircleSavesController.Save();
    }

    public void OnCollectBattleExp(int exp) => Controller?.OnCollectBattleExp(exp);

    public void OnCollectExp(int exp) => Controller?.OnCollectExp(exp);
}
