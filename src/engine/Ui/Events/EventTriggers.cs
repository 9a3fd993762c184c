namespace Zelk.Engine;

/// <summary>Takes events with handlers that code attaches; only the kinds that have one.</summary>
public sealed class EventTriggers : Component
{
    readonly Dictionary<UiEventKind, EventList<UiEvent>> handlers = [];

    public void Add(UiEventKind kind, Action<UiEvent> handler)
    {
        if (!handlers.TryGetValue(kind, out var list))
            handlers[kind] = list = new EventList<UiEvent>();
        list.Add(handler);
    }

    public void AddPointer(UiEventKind kind, Action<PointerEvent> handler) => Add(kind, e => handler((PointerEvent)e));

    internal bool Handles(UiEventKind kind) => handlers.ContainsKey(kind);

    internal void Raise(UiEventKind kind, UiEvent e) => handlers[kind].Raise(e);
}
