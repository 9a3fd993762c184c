namespace Zelk;

/// <summary>
/// Events of the whole application, each a type of its own. The bus outlives every scene, so listeners come and
/// go with their objects.
/// </summary>
public static class GlobalEvents
{
    static readonly Dictionary<Type, BaseEvent> _events = [];

    /// <summary>The application whose parts listen. Those of one that has ended hear nothing more.</summary>
    static App? host;

    public static void AddListener<T>(Action<T> listener)
    {
        if (Find<T>() is not { } entry)
            _events.Add(typeof(T), entry = new GenericEvent<T>());
        entry.AddListener(listener);
    }

    public static void RemoveListener<T>(Action<T> listener) => Find<T>()?.RemoveListener(listener);

    public static void PerformEvent<T>(T value) => Find<T>()?.Invoke(value);

    static GenericEvent<T>? Find<T>()
    {
        if (App.IsRunning && host != App.Current)
        {
            host = App.Current;
            _events.Clear();
        }
        return _events.TryGetValue(typeof(T), out var entry) ? (GenericEvent<T>)entry : null;
    }

    public abstract class BaseEvent;

    public sealed class GenericEvent<T> : BaseEvent
    {
        Action<T> _action = delegate { };

        public void AddListener(Action<T> listener) => _action += listener;

        public void RemoveListener(Action<T> listener) => _action = (_action - listener)!;

        public void Invoke(T value) => _action(value);
    }
}
