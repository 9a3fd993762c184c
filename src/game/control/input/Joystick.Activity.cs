/*
 * Keeps whether the stick is in use and shows it. Tilt wakes the stick through SetActivated, which
 * tells the listeners, drops a running wait and fades the pictures. While OnStep finds no
 * direction it starts the wait, whose end calls SetActivated again with false.
 */
namespace Zelk;

// A stick in use looks it, and goes to rest after a while.
public partial class Joystick
{
    const float FadeSeconds = 0.5f;
    const float RestingAlpha = 0.7f;

    Picture? _bg;
    Sprite? _handleIdle;
    Sprite? _handleActive;

    /// <summary>Seconds without input after which the stick rests; 0 is never.</summary>
    float _deactivateTimeout;

    [NonSerialized]
    Routine? _deactivateWait;

    [NonSerialized]
    bool _activated;

    public EventList OnActivate { get; } = new();

    public EventList OnDeactivate { get; } = new();

    public new bool IsActive => _activated;

    public void SetActivated(bool flag)
    {
        if (_activated != flag)
        {
            _activated = flag;
            (flag ? OnActivate : OnDeactivate).Raise();
        }
        // Even if the flag stays the same, so a repeated call lets the wait begin anew.
        StopWaiting();
        if (!flag)
            Reset();
        ShowActivity();
    }

    public void DeactivateJoystick()
    {
        if (_activated)
            SetActivated(false);
    }

    void ShowActivity()
    {
        if (handle != null && handle.SceneObject.Get<Picture>().Exists(out var knob))
        {
            if ((_activated ? _handleActive : _handleIdle).Exists(out var look))
                knob.Sprite = look;
            knob.AlphaTo(_activated ? 1 : RestingAlpha, FadeSeconds);
        }
        if (_bg == null)
            return;
        _bg.AlphaTo(_activated ? 1 : 0, FadeSeconds);
        // The background stays enabled, since it has to fade out; the other graphics switch at
        // once.
        foreach (var effect in _bg.SceneObject.GetAll<Graphic>())
            if (effect != _bg)
                effect.Enabled = _activated;
    }

    void WaitForDeactivation()
    {
        // Asked in every idle frame, so the null check keeps it to one routine.
        if (_activated && _deactivateTimeout > 0 && _deactivateWait is null)
            _deactivateWait = StartRoutine(Deactivate());
    }

    void StopWaiting()
    {
        _deactivateWait?.Stop();
        _deactivateWait = null;
    }

    IEnumerator<Wait> Deactivate()
    {
        yield return Wait.Seconds(_deactivateTimeout);
        // Cleared first, or SetActivated would stop this routine from within.
        _deactivateWait = null;
        SetActivated(false);
    }
}
