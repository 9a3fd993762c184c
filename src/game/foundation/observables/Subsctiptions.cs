namespace Zelk;

/// <summary>
/// The callbacks of one value, in the order in which they came. New ones join with the next change; disposed ones
/// are dropped after the pass that meets them, so that a callback can end any subscription, its own too.
/// </summary>
sealed class Subsctiptions<T>
{
    readonly List<Subsctiption> _subsctiptions = [];
    readonly List<Subsctiption> _newSubscriptions = [];
    int passes;

    public Subsctiption Subscribe(Action<T> action)
    {
        // A value that never changes never meets its dead subscriptions.
        if (_newSubscriptions.Count == _newSubscriptions.Capacity)
            _newSubscriptions.RemoveAll(static x => x.Disposed);
        var subscription = new Subsctiption(action);
        _newSubscriptions.Add(subscription);
        return subscription;
    }

    /// <summary>Each callback gets the value of the moment of its call: one before it may have set another.</summary>
    public void Invoke<TSource>(TSource source) where TSource : IObservableValue<T>
    {
        if (_newSubscriptions.Count > 0)
        {
            _subsctiptions.AddRange(_newSubscriptions);
            _newSubscriptions.Clear();
        }
        var count = _subsctiptions.Count;
        var dead = false;
        passes++;
        try
        {
            for (var i = 0; i < count; i++)
                dead |= !_subsctiptions[i].Call(source.Value);
        }
        finally
        {
            passes--;
        }
        // An outer pass still walks the list by number.
        if (dead && passes == 0)
            _subsctiptions.RemoveAll(static x => x.Disposed);
    }

    /// <summary>Knows only subscriptions that have joined.</summary>
    public bool DisposeSame(IDisposable handle)
    {
        var found = false;
        foreach (var subscription in _subsctiptions)
        {
            if (!ReferenceEquals(subscription, handle))
                continue;
            subscription.Dispose();
            found = true;
        }
        return found;
    }

    public sealed class Subsctiption(Action<T> action) : IDisposable
    {
        public bool Disposed { get; private set; }

        public bool Call(T value)
        {
            if (Disposed)
                return false;
            action(value);
            return !Disposed;
        }

        public void Dispose() => Disposed = true;
    }
}
