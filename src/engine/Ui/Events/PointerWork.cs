using System.Numerics;

namespace Zelk.Engine;

/// <summary>Turns one pointer's movements and presses into events.</summary>
sealed class PointerWork(UiSystem system, PointerEvent e)
{
    /// <summary>Pixels, squared, beyond which a press becomes a drag.</summary>
    const float DragThreshold = 25;

    public PointerEvent Event { get; } = e;

    /// <summary>The pointer's movement, with what lies under it now.</summary>
    public void Move(Vector2 position, SceneObject? hit, Vector2 wheel)
    {
        Event.Step = position - Event.Position;
        Event.Position = position;
        Event.Wheel = wheel;
        Event.Used = false;
        if (Event.Down && Event.Step != Vector2.Zero)
            Drag();
        if (wheel != Vector2.Zero)
            EventRoute.Send(EventRoute.Nearest(hit, UiEventKind.Wheel), UiEventKind.Wheel, Event);
    }

    /// <summary>Leaves what the pointer left, from the inside out, and enters what is new, up to what both share.</summary>
    public void Enter(SceneObject? hit)
    {
        var old = Event.Entered == null ? null : Event.Entered;
        if (ReferenceEquals(old, hit))
            return;
        Event.Entered = hit;
        for (var at = old; at is not null && (hit is null || !hit.IsBelow(at)); at = at.Parent)
            EventRoute.Send(at, UiEventKind.PointerLeave, Event);
        for (var at = hit; at is not null && (old is null || !old.IsBelow(at)); at = at.Parent)
            EventRoute.Send(at, UiEventKind.PointerEnter, Event);
    }

    /// <summary>Whether the button or finger is down.</summary>
    public void Hold(bool down, SceneObject? hit)
    {
        if (down && !Event.Down)
            Press(hit);
        else if (!down && Event.Down)
            Release(hit);
    }

    void Press(SceneObject? hit)
    {
        Event.Down = true;
        Event.Dragging = false;
        Event.UseDragThreshold = true;
        Event.PressPosition = Event.Position;
        system.PointerPressed(hit);
        var taker = EventRoute.Nearest(hit, UiEventKind.PointerDown);
        var clicked = EventRoute.Nearest(hit, UiEventKind.PointerClick);
        Event.TakePress(taker ?? clicked, clicked);
        Event.Dragged = EventRoute.Nearest(hit, UiEventKind.Drag);
        EventRoute.Send(taker, UiEventKind.PointerDown, Event);
        EventRoute.Send(Event.Dragged, UiEventKind.PotentialDrag, Event);
    }

    void Drag()
    {
        if (Event.Dragged == null)
            return;
        if (!Event.Dragging)
        {
            if (Event.UseDragThreshold && (Event.Position - Event.PressPosition).LengthSquared() <= DragThreshold)
                return;
            Event.Dragging = true;
            EventRoute.Send(Event.Dragged, UiEventKind.BeginDrag, Event);
        }
        EventRoute.Send(Event.Dragged, UiEventKind.Drag, Event);
    }

    void Release(SceneObject? hit)
    {
        Event.Down = false;
        EventRoute.Send(Event.Pressed, UiEventKind.PointerUp, Event);
        var clicked = EventRoute.Nearest(hit, UiEventKind.PointerClick);
        // A drag that moved something else, such as the list around a button, is no click.
        if (clicked != null && ReferenceEquals(clicked, Event.ClickTaker) && (!Event.Dragging || ReferenceEquals(clicked, Event.Dragged)))
            EventRoute.Send(clicked, UiEventKind.PointerClick, Event);
        if (Event.Dragging)
            EventRoute.Send(Event.Dragged, UiEventKind.EndDrag, Event);
        Event.Dragging = false;
        Event.Dragged = null;
        Event.Pressed = null;
    }
}
