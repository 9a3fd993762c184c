using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const double LongestUse = 3;

    [NonSerialized]
    UseCallabck? _useCallback;

    [NonSerialized]
    int _uses;

    /// <summary>Turns to a place; forced, with the whole body and not with the head alone.</summary>
    public void LookAt(Vector3 point, bool forceRotate) => LookDir(Flat(point - Position), forceRotate);

    public void LookAt(CharacterComponent other) => LookAt(other.Position, true);

    public void LookDir(Vector3 dir, bool forceRotate)
    {
        if (IsDead || dir == Vector3.Zero)
            return;
        _destinationOrientation = Rotations.Look(dir);
        if (forceRotate)
            _turnHelper.SetForceRotation();
    }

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
        StartRoutine(EndUse(++_uses));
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
        if (_hasWaitAnimation)
            SetAnimTrigger("WaitAnimation");
    }

    /// <summary>The movement is over, and the character may do something else; but not before a shot that is still to come.</summary>
    public void AnimReady()
    {
        if (!_waitAttack)
            _waitAnimation = false;
    }

    /// <summary>A blow may cut a movement short, whose end nobody tells then.</summary>
    IEnumerator<Wait> EndUse(int use)
    {
        yield return Wait.Seconds(LongestUse);
        if (use != _uses)
            yield break;
        AnimReady();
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

    static Vector3 Flat(Vector3 offset) => offset with { Y = 0 };
}
