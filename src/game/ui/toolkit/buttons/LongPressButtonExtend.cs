/*
 * Holding button 0 starts the Repeat routine, which waits, raises the Button's OnClick and halves
 * the wait. Letting go, leaving or disabling stops it through DisableHandler. _pressHandler also
 * tells that a routine is running, so it must be cleared on each way out.
 */
namespace Zelk;

/// <summary>Clicks again and again while the button is held, faster and faster.</summary>
public sealed class LongPressButtonExtend : Component, IPointerDown, IPointerUp, IPointerLeave
{
    /// <summary>Seconds to the first repeat.</summary>
    float _startTime = 0.4f;

    /// <summary>Seconds between the fastest ones.</summary>
    float _minTick = 0.05f;

    /// <summary>How often in all; 0 without end.</summary>
    int _count;

    /// <summary>
    /// Not set back between presses, so _count limits them all together.
    /// </summary>
    [NonSerialized]
    int _done;

    [NonSerialized]
    float _delay;

    [NonSerialized]
    Routine? _pressHandler;

    [NonSerialized]
    Button? _button;

    bool IsUsedUp => _count > 0 && _done >= _count;

    public void OnPointerDown(PointerEvent e)
    {
        if (_pressHandler is not null || e.Button != 0 || IsUsedUp)
            return;
        _delay = _startTime;
        _pressHandler = StartRoutine(Repeat());
    }

    public void OnPointerUp(PointerEvent e) => DisableHandler();

    public void OnPointerLeave(PointerEvent e) => DisableHandler();

    public void DisableHandler()
    {
        _pressHandler?.Stop();
        _pressHandler = null;
    }

    protected override void OnEnable()
    {
        if (_button == null)
            _button = Get<Button>();
    }

    protected override void OnDisable() => DisableHandler();

    IEnumerator<Wait> Repeat()
    {
        do
        {
            // The wait comes before the click, so a press shorter than _startTime raises nothing
            // here.
            yield return Wait.RealSeconds(_delay);
            // With the defaults the waits are 0.4, 0.2, 0.1 and then 0.05 seconds for good.
            _delay = MathF.Max(_delay / 2, _minTick);
            if (_button != null && _button.Interactable)
                _button.OnClick.Raise();
            _done++;
        }
        while (!IsUsedUp);
        _pressHandler = null;
    }
}
