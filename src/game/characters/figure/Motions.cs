using System.Numerics;

namespace Zelk;

/// <summary>How one character's figure moves: the animator, what it is told, and whether a movement plays that has to be waited for.</summary>
sealed partial class Motions(CharacterComponent owner)
{
    Animator? _animation;

    public Animator? Animator => _animation;

    /// <summary>The state of the animator, where there is one.</summary>
    public string? State => _animation == null ? null : _animation.CurrentState().Name;

    /// <summary>Stands about, and nothing else begins.</summary>
    public bool Stands => _animation != null && !IsBusy && _animation.CurrentState().Name == "Idle"
        && !_animation.IsInTransition() && !_animation.IsInTransition(1);

    /// <summary>No movement plays that has to be waited for.</summary>
    public bool IsIdle => _animation != null && !IsBusy && !_animation.IsInTransition()
        && _animation.CurrentState() is var state && (state.Name == "Idle" || state.Tag == "Idle");

    /// <summary>Finds the animator below the character.</summary>
    public void Init()
    {
        _animation = owner.SceneObject.GetInChildren<Animator>();
        TakeOwnClips();
        SetupAnimatorTriggers();
    }

    public void Trigger(string name)
    {
        if (_animation != null)
            _animation.SetTrigger(name);
    }

    public void ResetTrigger(string name)
    {
        if (_animation != null)
            _animation.ResetTrigger(name);
    }

    public void Tell(string name, int value)
    {
        if (_animation != null)
            _animation.SetInt(name, value);
    }

    /// <summary>Goes to a state of the animator at once.</summary>
    public void Play(string state)
    {
        lastRandomIdleTimer = 0;
        if (!owner.IsActive)
            return;
        if (_animation == null)
            Log.Error($"PlayAnim: '{owner.Name}' trying to play '{state}' but Animator is null");
        else
            _animation.Play(state);
    }

    /// <summary>Goes to a state within so many seconds.</summary>
    public void CrossFade(string state, float fade)
    {
        lastRandomIdleTimer = 0;
        if (_animation != null)
            _animation.CrossFade(state, fade);
    }

    /// <summary>
    /// Tells the animator from where a blow comes: 0 before, 1 left, 2 right, 3 behind. People are thrown about by some
    /// blows as if they came from elsewhere: a quarter turned (1 and 3) or from the other side (2).
    /// </summary>
    public void SetAttackDirection(Vector3 from, int swapAttack)
    {
        var way = CharacterComponent.Direction(owner.Position, from);
        if (owner.IsHuman)
            way = swapAttack switch
            {
                1 => new Vector3(way.Z, 0, -way.X),
                2 => -way,
                3 => new Vector3(-way.Z, 0, way.X),
                _ => way,
            };
        var angle = CharacterComponent.SignedAngle(owner.SceneObject.Forward, way);
        Tell("AttackDirection", Math.Abs(angle) > 140 ? 3 : angle > 45 ? 2 : angle < -45 ? 1 : 0);
    }
}
