/*
 * Tells EventRoute.Send what happened, so one event object can serve several kinds.
 */
namespace Zelk.Engine;

public enum UiEventKind
{
    PointerEnter,
    PointerLeave,
    PointerDown,
    PointerUp,
    PointerClick,
    PotentialDrag,
    BeginDrag,
    Drag,
    EndDrag,
    Wheel,
    Select,
    Deselect,
    Submit,
}
