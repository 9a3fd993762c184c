namespace Zelk.Engine;

/// <summary>Callbacks in a fixed order: those that a template stores, then those that code adds.</summary>
public abstract class EventListBase
{
    /// <summary>Calls that a template binds.</summary>
    public List<EventBinding> Stored { get; private set; } = [];

    /// <summary>Whether raising the event calls nobody.</summary>
    public bool IsEmpty => Stored.Count == 0 && HandlerCount == 0;

    private protected abstract int HandlerCount { get; }

    internal EventListBase CopyWith(Func<object?, object?> remap)
    {
        var copy = (EventListBase)Activator.CreateInstance(GetType())!;
        copy.Stored = Stored.ConvertAll(x => new EventBinding
        {
            Call = x.Call,
            HasArgument = x.HasArgument,
            Target = (SceneObject?)remap(x.Target),
            Argument = remap(x.Argument),
        });
        return copy;
    }

    private protected void RaiseStored(object? argument)
    {
        // A handler may unsubscribe itself or others: walk what stood here when the event was raised.
        if (Stored.Count == 0)
            return;
        foreach (var binding in Stored.ToArray())
        {
            try
            {
                binding.Raise(argument);
            }
            catch (Exception e)
            {
                Log.Exception(e, binding.Target);
            }
        }
    }

    private protected static void Guard(Delegate handler, Exception e) => Log.Exception(e, handler.Target as EngineObject);
}

/// <summary>An event without a value.</summary>
public class EventList : EventListBase
{
    Action[] handlers = [];

    private protected override int HandlerCount => handlers.Length;

    public void Add(Action handler) => handlers = [.. handlers, handler];

    public void Remove(Action handler) => handlers = Handlers.Without(handlers, handler);

    public void Clear()
    {
        handlers = [];
        Stored.Clear();
    }

    public void Raise()
    {
        var snapshot = handlers;
        RaiseStored(null);
        foreach (var handler in snapshot)
        {
            try
            {
                handler();
            }
            catch (Exception e)
            {
                Guard(handler, e);
            }
        }
    }
}

/// <summary>An event that passes a value.</summary>
public class EventList<T> : EventListBase
{
    Action<T>[] handlers = [];

    private protected override int HandlerCount => handlers.Length;

    public void Add(Action<T> handler) => handlers = [.. handlers, handler];

    public void Remove(Action<T> handler) => handlers = Handlers.Without(handlers, handler);

    public void Clear()
    {
        handlers = [];
        Stored.Clear();
    }

    public void Raise(T value)
    {
        var snapshot = handlers;
        if (Stored.Count > 0)
            RaiseStored(value);
        foreach (var handler in snapshot)
        {
            try
            {
                handler(value);
            }
            catch (Exception e)
            {
                Guard(handler, e);
            }
        }
    }
}

static class Handlers
{
    public static T[] Without<T>(T[] handlers, T handler) where T : Delegate
    {
        var at = Array.IndexOf(handlers, handler);
        return at < 0 ? handlers : [.. handlers.AsSpan(0, at), .. handlers.AsSpan(at + 1)];
    }
}
