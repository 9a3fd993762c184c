/*
 * Routes an event in two steps: Nearest climbs from an object to the first one that handles the
 * kind, and Send calls the handlers on that object alone. Both rest on the same test of a
 * component, which asks an EventTriggers for its lists and any other component for the matching
 * interface. Nearest may return null and Send accepts it, so the two can be chained without a
 * check.
 */
namespace Zelk.Engine;

/// <summary>Finds who takes an event, and calls them. A failing handler stops neither the others nor the frame.</summary>
static class EventRoute
{
    /// <summary>The object itself or the nearest above it that takes events of this kind.</summary>
    public static SceneObject? Nearest(SceneObject? from, UiEventKind kind)
    {
        // Starts with the object itself: a click on a label without a click handler goes to the
        // button above it, if that has one.
        for (var at = from; at is not null; at = at.Parent)
            if (Handles(at, kind))
                return at;
        return null;
    }

    public static bool Handles(SceneObject at, UiEventKind kind)
    {
        // Inactive components do not count, so an object whose only handler is switched off lets
        // the event pass to its parents.
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsActive && Handles(components[i], kind))
                return true;
        return false;
    }

    /// <summary>Calls every handler on the object, in the order of its components.</summary>
    public static void Send(SceneObject? to, UiEventKind kind, UiEvent e)
    {
        if (to == null)
            return;
        // Handlers may add and remove components, or destroy the object.
        for (var i = 0; i < to.Components.Count; i++)
        {
            // The list and its count are read anew on each turn, so a handler added behind this
            // one is still called for the same event.
            var component = to.Components[i];
            if (!component.IsActive || !Handles(component, kind))
                continue;
            try
            {
                Call(component, kind, e);
            }
            catch (Exception failure)
            {
                // The component stays enabled after a failure and is called again at the next
                // event.
                Log.Exception(failure, component);
            }
        }
    }

    /// <summary>
    /// The last arm stands for Submit. A new kind needs an arm here and a case in Call, or it would
    /// be taken for Submit here and call nothing there.
    /// </summary>
    static bool Handles(Component component, UiEventKind kind) => (component is EventTriggers triggers && triggers.Handles(kind)) || kind switch
    {
        UiEventKind.PointerEnter => component is IPointerEnter,
        UiEventKind.PointerLeave => component is IPointerLeave,
        UiEventKind.PointerDown => component is IPointerDown,
        UiEventKind.PointerUp => component is IPointerUp,
        UiEventKind.PointerClick => component is IPointerClick,
        UiEventKind.PotentialDrag => component is IPotentialDrag,
        UiEventKind.BeginDrag => component is IBeginDrag,
        UiEventKind.Drag => component is IDrag,
        UiEventKind.EndDrag => component is IEndDrag,
        UiEventKind.Wheel => component is IWheel,
        UiEventKind.Select => component is ISelect,
        UiEventKind.Deselect => component is IDeselect,
        _ => component is ISubmit,
    };

    /// <summary>
    /// Expects a component that passed Handles for this kind, as the casts throw otherwise. Pointer
    /// kinds, the wheel included, also need e to be a PointerEvent; Select, Deselect and Submit
    /// take any UiEvent.
    /// </summary>
    static void Call(Component component, UiEventKind kind, UiEvent e)
    {
        if (component is EventTriggers triggers)
        {
            triggers.Raise(kind, e);
            return;
        }
        switch (kind)
        {
            case UiEventKind.PointerEnter: ((IPointerEnter)component).OnPointerEnter((PointerEvent)e); break;
            case UiEventKind.PointerLeave: ((IPointerLeave)component).OnPointerLeave((PointerEvent)e); break;
            case UiEventKind.PointerDown: ((IPointerDown)component).OnPointerDown((PointerEvent)e); break;
            case UiEventKind.PointerUp: ((IPointerUp)component).OnPointerUp((PointerEvent)e); break;
            case UiEventKind.PointerClick: ((IPointerClick)component).OnPointerClick((PointerEvent)e); break;
            case UiEventKind.PotentialDrag: ((IPotentialDrag)component).OnPotentialDrag((PointerEvent)e); break;
            case UiEventKind.BeginDrag: ((IBeginDrag)component).OnBeginDrag((PointerEvent)e); break;
            case UiEventKind.Drag: ((IDrag)component).OnDrag((PointerEvent)e); break;
            case UiEventKind.EndDrag: ((IEndDrag)component).OnEndDrag((PointerEvent)e); break;
            case UiEventKind.Wheel: ((IWheel)component).OnWheel((PointerEvent)e); break;
            case UiEventKind.Select: ((ISelect)component).OnSelect(e); break;
            case UiEventKind.Deselect: ((IDeselect)component).OnDeselect(e); break;
            case UiEventKind.Submit: ((ISubmit)component).OnSubmit(e); break;
        }
    }
}
