/*
 * Sorts touches by time and by movement. The first press starts Resolve, which waits and then
 * reports a click or a long press, going by the releases counted and whether the finger is still
 * down. A second release before that makes OnPointerUp report a double click instead. A drag that
 * shows its direction calls Clear, which ends the wait, and _action then tells whether moves go to
 * the list.
 */
namespace Zelk.UI;

/// <summary>Tells the taps, double taps, long presses and swipes of a finger apart. Upright drags scroll the list around it, if there is one.</summary>
public sealed class EventGestureHandler : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    const float ResolveSeconds = 0.3f;

    ScrollView? _scrollRect;

    [NonSerialized]
    int _clickCount;

    [NonSerialized]
    bool _isStarted;

    [NonSerialized]
    bool _isPressed;

    [NonSerialized]
    GestureAction _action;

    public enum GestureAction
    {
        Idle,
        Swiping,
        Scrolling,
    }

    [field: NonSerialized]
    public Action? OnClickAction { get; set; }

    [field: NonSerialized]
    public Action? OnDoubleClickAction { get; set; }

    [field: NonSerialized]
    public Action? OnLongPressAction { get; set; }

    [field: NonSerialized]
    public Action<PointerEvent>? OnPointerUpAction { get; set; }

    public void SetScrollRect(ScrollView? scroll) => _scrollRect = scroll;

    public void Clear()
    {
        // A wait left running would still report a click or long press for a gesture already
        // settled. _isPressed stays as it is, since the finger may still be down.
        StopRoutines();
        (_clickCount, _isStarted, _action) = (0, false, GestureAction.Idle);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!TouchPlay.IsUsed)
            return;
        e.UseDragThreshold = false;
        _isPressed = true;
        if (_isStarted)
            return;
        _isStarted = true;
        StartRoutine(Resolve());
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (_isStarted && ++_clickCount > 1)
        {
            Clear();
            OnDoubleClickAction?.Invoke();
        }
        OnPointerUpAction?.Invoke(e);
        (_isPressed, _action) = (false, GestureAction.Idle);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // Fingers are never quite still. What they mean shows once they have moved some way.
        if (TouchPlay.IsUsed && _scrollRect != null)
            _scrollRect.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!TouchPlay.IsUsed)
            return;
        if (_action == GestureAction.Idle)
            Decide(e);
        if (_action == GestureAction.Scrolling && _scrollRect != null)
            _scrollRect.OnDrag(e);
    }

    /// <summary>
    /// The list hears of the end whatever the direction was, because OnBeginDrag told it of the
    /// begin before that was known.
    /// </summary>
    public void OnEndDrag(PointerEvent e)
    {
        if (_scrollRect != null)
            _scrollRect.OnEndDrag(e);
    }

    protected override void OnDisable() => Clear();

    void Decide(PointerEvent e)
    {
        if (GestureDirection.IsSideways(e) is not { } swipes)
            return;
        Clear();
        if (!swipes && _scrollRect != null)
        {
            _action = GestureAction.Scrolling;
            return;
        }
        // An upright drag without a list ends up here too, and so counts as a long press.
        _action = GestureAction.Swiping;
        OnLongPressAction?.Invoke();
    }

    IEnumerator<Wait> Resolve()
    {
        // Say a finger taps, presses again at 0.25 s and lets go at 0.4 s. At 0.3 s one release is
        // counted and the finger is down, so the wait runs on to 0.6 s and the double click gets
        // through.
        yield return Wait.RealSeconds(ResolveSeconds);
        // Not everybody taps twice that fast. A second tap that has begun may end.
        if (_clickCount == 1 && _isPressed)
            yield return Wait.RealSeconds(ResolveSeconds);
        var clicks = _clickCount;
        (_clickCount, _isStarted) = (0, false);
        if (_isPressed)
            OnLongPressAction?.Invoke();
        else if (clicks == 1)
            OnClickAction?.Invoke();
    }
}
