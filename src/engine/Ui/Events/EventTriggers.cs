/*
 * Holds one list of handlers for each kind of event, in an array indexed by the kind's number. The
 * properties and Add go through the indexer, which makes a list when it is first asked for.
 * EventRoute asks Handles whether the object takes a kind, then calls Raise; both read the array
 * directly and so create nothing.
 */
namespace Zelk.Engine;

/// <summary>Takes events with calls that a template binds and handlers that code attaches; only the kinds that have any.</summary>
public sealed class EventTriggers : Component
{
    /// <summary>
    /// One slot for each value of UiEventKind, which therefore must be numbered from 0 without
    /// gaps. A slot is null until its list is first read or set.
    /// </summary>
    EventList<UiEvent>?[] handlers = new EventList<UiEvent>?[Enum.GetValues<UiEventKind>().Length];

    public EventList<UiEvent> OnPointerEnter { get => this[UiEventKind.PointerEnter]; set => this[UiEventKind.PointerEnter] = value; }

    public EventList<UiEvent> OnPointerLeave { get => this[UiEventKind.PointerLeave]; set => this[UiEventKind.PointerLeave] = value; }

    public EventList<UiEvent> OnPointerDown { get => this[UiEventKind.PointerDown]; set => this[UiEventKind.PointerDown] = value; }

    public EventList<UiEvent> OnPointerUp { get => this[UiEventKind.PointerUp]; set => this[UiEventKind.PointerUp] = value; }

    public EventList<UiEvent> OnPointerClick { get => this[UiEventKind.PointerClick]; set => this[UiEventKind.PointerClick] = value; }

    public EventList<UiEvent> OnPotentialDrag { get => this[UiEventKind.PotentialDrag]; set => this[UiEventKind.PotentialDrag] = value; }

    public EventList<UiEvent> OnBeginDrag { get => this[UiEventKind.BeginDrag]; set => this[UiEventKind.BeginDrag] = value; }

    public EventList<UiEvent> OnDrag { get => this[UiEventKind.Drag]; set => this[UiEventKind.Drag] = value; }

    public EventList<UiEvent> OnEndDrag { get => this[UiEventKind.EndDrag]; set => this[UiEventKind.EndDrag] = value; }

    public EventList<UiEvent> OnWheel { get => this[UiEventKind.Wheel]; set => this[UiEventKind.Wheel] = value; }

    public EventList<UiEvent> OnSelect { get => this[UiEventKind.Select]; set => this[UiEventKind.Select] = value; }

    public EventList<UiEvent> OnDeselect { get => this[UiEventKind.Deselect]; set => this[UiEventKind.Deselect] = value; }

    public EventList<UiEvent> OnSubmit { get => this[UiEventKind.Submit]; set => this[UiEventKind.Submit] = value; }

    EventList<UiEvent> this[UiEventKind kind]
    {
        // Merely reading a property leaves an empty list behind, which Handles still counts as no
        // handler.
        get => handlers[(int)kind] ??= new EventList<UiEvent>();
        set => handlers[(int)kind] = value;
    }

    public void Add(UiEventKind kind, Action<UiEvent> handler) => this[kind].Add(handler);

    /// <summary>
    /// Only for kinds that are sent with a PointerEvent; with another event the cast throws when
    /// the handler is called, not when it is added.
    /// </summary>
    public void AddPointer(UiEventKind kind, Action<PointerEvent> handler) => Add(kind, e => handler((PointerEvent)e));

    /// <summary>
    /// Without a handler the answer is no, so the search for a taker goes on to the objects above.
    /// </summary>
    internal bool Handles(UiEventKind kind) => handlers[(int)kind] is { IsEmpty: false };

    internal void Raise(UiEventKind kind, UiEvent e) => handlers[(int)kind]?.Raise(e);
}
