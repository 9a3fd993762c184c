namespace Zelk;

/// <summary>What all observable properties share; they differ in what counts as a change.</summary>
public abstract class ObservableValue<T>(T value) : IObservableIntegralValue<T>
{
    readonly Subsctiptions<T> subscriptions = new();

    public virtual T Value { get; private set; } = value;

    public virtual IDisposable Subscribe(Action<T> action) => subscriptions.Subscribe(action);

    /// <summary>Stores a different value and tells the subscribers before it returns.</summary>
    public void Set(T value)
    {
        if (IsSame(Value, value))
            return;
        Value = value;
        subscriptions.Invoke(this);
    }

    /// <summary>Ends a subscription of this property; one made since the last change is not found.</summary>
    public bool DisposeSameSubscription(IDisposable handle) => subscriptions.DisposeSame(handle);

    /// <summary>The list may hold handles of other properties too, which stay.</summary>
    public void DisposeSameSubscriptions(IEnumerable<IDisposable> handles)
    {
        foreach (var handle in handles)
            DisposeSameSubscription(handle);
    }

    protected abstract bool IsSame(T old, T value);
}

/// <summary>A value of any type. Setting null always tells, also when it is null already.</summary>
public class ObservableProperty<T>(T value) : ObservableValue<T>(value)
{
    protected override bool IsSame(T old, T value) =>
        Zelk.Engine.Absence.Alive(value) && Zelk.Engine.Absence.Alive(old) && old!.Equals(value);
}

/// <summary>A small value compared exactly, such as a float or a vector.</summary>
public class ObservableIntegralProperty<T>(T value) : ObservableValue<T>(value) where T : struct, IEquatable<T>
{
    protected override bool IsSame(T old, T value) => old.Equals(value);
}

public class ObservableIntProperty(int value) : ObservableValue<int>(value)
{
    protected override bool IsSame(int old, int value) => old == value;
}
