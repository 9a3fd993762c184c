namespace Zelk.Engine;

/// <summary>Callbacks in a fixed order: those that a template stores, then those that code adds.</summary>
public abstract class EventListBase
{
    /// <summary>Calls that a template binds.</summary>
    public List<EventBinding> Stored { get; private set; } = [];

    /// <summary>Whether raising the event calls nobody.</summary>
    public abstract bool IsEmpty { get; }

    /// <summary>Whether the event passes a value.</summary>
    internal abstract bool HasValue { get; }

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

    private protected void RaiseStored(object? value)
    {
        // A handler may unsubscribe itself or others: walk what stood here when the event was raised.
        foreach (var binding in Stored.ToArray())
        {
            try
            {
                binding.Raise(value, HasValue);
            }
            catch (Exception e)
            {
                Log.Exception(e, binding.Target);
            }
        }
    }
}

/// <summary>The callbacks that code adds.</summary>
public abstract class EventListBase<T> : EventListBase where T : Delegate
{
    (T Call, EngineObject? Owner)[] handlers = [];

    public override bool IsEmpty => Stored.Count == 0 && handlers.Length == 0;

    public void Add(T handler) => Add(handler, handler.Target as EngineObject);

    /// <summary>For handlers that hide whose they are in a closure: with the owner gone they are no longer called.</summary>
    public void Add(T handler, EngineObject? owner) => handlers = [.. handlers, (handler, owner)];

    public void Remove(T handler)
    {
        var at = Array.FindIndex(handlers, x => x.Call == handler);
        if (at >= 0)
            handlers = [.. handlers.AsSpan(0, at), .. handlers.AsSpan(at + 1)];
    }

    public void Clear()
    {
        handlers = [];
        Stored.Clear();
    }

    private protected void RaiseAll<TValue>(TValue value, Action<T, TValue> call)
    {
        var snapshot = handlers;
        if (Stored.Count > 0)
            RaiseStored(value);
        foreach (var (handler, owner) in snapshot)
        {
            if (owner is { IsDestroyed: true })
                continue;
            try
            {
                call(handler, value);
            }
            catch (Exception e)
            {
                Log.Exception(e, owner);
            }
        }
    }
}

/// <summary>An event without a value.</summary>
public class EventList : EventListBase<Action>
{
    internal override bool HasValue => false;

    public void Raise() => RaiseAll<object?>(null, static (handler, _) => handler());
}

/// <summary>An event that passes a value.</summary>
public class EventList<T> : EventListBase<Action<T>>
{
    internal override bool HasValue => true;

    public void Raise(T value) => RaiseAll(value, static (handler, x) => handler(x));
}
