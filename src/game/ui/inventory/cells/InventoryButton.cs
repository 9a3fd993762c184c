/*
 * A press starts two routines that share _itemsCount: Move hands that many pieces to the cell at
 * every interval, and CountUp raises the number while the button stays down. Release and disabling
 * both go through LetGo, which stops the routines and resets the count.
 */
namespace Zelk;

/// <summary>Moves pieces of a trade cell to the other side while it is held: the longer, the more at once.</summary>
public sealed class InventoryButton : Component, IPointerDown, IPointerUp
{
    const float StepUpSeconds = 5;
    const int StepUp = 5;

    InventorySlot? _inventorySlot;

    /// <summary>Seconds between two moves.</summary>
    float _delayTime = 0.5f;

    [NonSerialized]
    bool _buttonPressed;

    [NonSerialized]
    int _itemsCount = 1;

    [NonSerialized]
    float _pressTime = StepUpSeconds;

    public void OnPointerDown(PointerEvent e)
    {
        // A second press while the first is held would start another pair of routines and double
        // the pace.
        if (_buttonPressed)
            return;
        (_buttonPressed, _pressTime) = (true, StepUpSeconds);
        StartRoutine(Move());
        StartRoutine(CountUp());
    }

    public void OnPointerUp(PointerEvent e) => LetGo();

    protected override void OnDisable() => LetGo();

    void LetGo()
    {
        (_buttonPressed, _itemsCount, _pressTime) = (false, 1, StepUpSeconds);
        StopRoutines();
    }

    IEnumerator<Wait> Move()
    {
        while (_buttonPressed && _inventorySlot != null)
        {
            // The first move happens at once, before any waiting, and without a dialog.
            _inventorySlot.OnItemStatusChangeClick(_itemsCount, false);
            yield return Wait.Seconds(_delayTime);
        }
    }

    IEnumerator<Wait> CountUp()
    {
        while (_buttonPressed)
        {
            yield return Wait.NextFrame;
            _pressTime -= Time.Delta;
            if (_pressTime >= 0)
                continue;
            _pressTime = StepUpSeconds;
            // The count goes 1, 5, 10, 15, one step after each five seconds or so of holding.
            _itemsCount = _itemsCount == 1 ? StepUp : _itemsCount + StepUp;
        }
    }
}
