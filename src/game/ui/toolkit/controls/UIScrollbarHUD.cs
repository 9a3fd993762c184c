/*
 * Plays the HUD's change sound when the ScrollBar beside it moves. OnStep counts a timer down in
 * real time, and changes that come while it is above zero are dropped, not put off.
 */
namespace Zelk;

/// <summary>The sound of a scroll bar, not more often than the ear can bear.</summary>
public sealed class UIScrollbarHUD : Component
{
    ScrollbarType type;

    /// <summary>Seconds between two sounds.</summary>
    float soundTimeOut = 0.1f;

    [NonSerialized]
    ScrollBar? _scrollbar;

    [NonSerialized]
    float _soundTimerOut;

    public enum ScrollbarType
    {
        TypeSimple,
        TypeMechanical,
        TypeElectronic,
    }

    protected override void OnStart()
    {
        _scrollbar = Get<ScrollBar>();
        if (_scrollbar != null)
            _scrollbar.OnChanged.Add(OnValueChange);
    }

    /// <summary>
    /// Begins with a full wait, so changes right after it appears are silent.
    /// </summary>
    protected override void OnEnable() => _soundTimerOut = soundTimeOut;

    protected override void OnStep() => _soundTimerOut -= Time.RealDelta;

    void OnValueChange(float value)
    {
        if (_soundTimerOut > 0 || !WidgetSounds.TryGetHud(out var hud))
            return;
        hud.PlayUISound(hud.GetScrollbarSound((int)type).change);
        // Only a sound that was played starts the wait anew; dropped changes do not lengthen it.
        _soundTimerOut = soundTimeOut;
    }
}
