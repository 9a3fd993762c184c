/*
 * Holds a drag back until GestureDirection can tell where it goes, then sends the rest of it to
 * one handler. The choice is kept in _action, which Taker turns into the handler, and lasts until
 * the next drag begins. Clicks go to both.
 */
namespace Zelk;

/// <summary>Gives gestures that go sideways to one handler, and upright ones to another. For add-ons with pages in a list; the saves tell these apart themselves.</summary>
public sealed class DragProxy : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    FullDragHandler? _horisontalHandler;
    FullDragHandler? _verticalHandler;

    [NonSerialized]
    GestureAction _action;

    public enum GestureAction
    {
        Idle,
        Swiping,
        Scrolling,
    }

    FullDragHandler? Taker => _action switch
    {
        GestureAction.Swiping => _horisontalHandler,
        GestureAction.Scrolling => _verticalHandler,
        _ => null,
    };

    public void OnBeginDrag(PointerEvent e) => _action = GestureAction.Idle;

    public void OnDrag(PointerEvent e)
    {
        // Read before _action changes: the event that decides is passed on as the beginning, and
        // only those after it as drags.
        var begins = _action == GestureAction.Idle;
        if (begins && GestureDirection.IsSideways(e) is { } sideways)
            _action = sideways ? GestureAction.Swiping : GestureAction.Scrolling;
        var taker = Taker;
        // Null while the direction is open, or if the chosen handler is not set.
        if (taker == null)
            return;
        if (begins)
            taker.OnBeginDrag(e);
        else
            taker.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        // A drag that never found its direction ends unheard, as no handler was told of its
        // beginning.
        var taker = Taker;
        if (taker != null)
            taker.OnEndDrag(e);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (_verticalHandler != null)
            _verticalHandler.OnPointerClick(e);
        if (_horisontalHandler != null)
            _horisontalHandler.OnPointerClick(e);
    }
}
