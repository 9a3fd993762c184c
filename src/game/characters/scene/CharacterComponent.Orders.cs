using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const double LongestUse = 3;

    [NonSerialized]
    UseCallabck? _useCallback;

    [NonSerialized]
    int _uses;

    public void LookAt(Vector3 point, bool forceRotate)
    {
        if (Flat(point - Position) is var direction && direction != Vector3.Zero)
            SceneObject.Forward = direction;
    }

    public void LookDir(Vector3 dir, bool forceRotate) => LookAt(Position + dir, forceRotate);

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
        _waitAnimation = true;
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

    /// <summary>The movement is over, and the character may do something else.</summary>
    public void AnimReady() => _waitAnimation = false;

    /// <summary>A blow may cut a movement short, whose end nobody tells then.</summary>
    IEnumerator<Wait> EndUse(int use)
    {
        yield return Wait.Seconds(LongestUse);
        if (use != _uses || !_waitAnimation)
            yield break;
        AnimReady();
        OnUse();
    }

    public void SetAnimTrigger(string name)
    {
        if (_animation != null)
            _animation.SetTrigger(name);
    }

    public void PlayAnim(string name)
    {
        if (_animation != null)
            _animation.Play(name);
    }

    /// <summary>A shot left the weapon in the character's hands.</summary>
    public void OnAnimShot()
    {
    }

    public void OnBattleEnd()
    {
        Controller?.OnBattleEnd();
        if (!IsDead && HasStun)
        {
            Character.StunLeft = 0;
            Character._inBattle = false;
        }
        Character.SaveAP = 0;
        if (IsPlayer)
            Game.World.CircleSavesController.Save();
    }

    public void OnCollectBattleExp(int exp) => Controller?.OnCollectBattleExp(exp);

    static Vector3 Flat(Vector3 offset) => offset with { Y = 0 };
}
