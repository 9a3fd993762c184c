namespace Zelk;

/// <summary>Something that can be read and watched.</summary>
public interface IObservableValue<T>
{
    /// <summary>The callback hears of the next change, not of the present value. Dispose the handle to end it.</summary>
    IDisposable Subscribe(Action<T> action);

    T Value { get; }
}

/// <summary>The same for numbers and vectors.</summary>
public interface IObservableIntegralValue<T> : IObservableValue<T>;
