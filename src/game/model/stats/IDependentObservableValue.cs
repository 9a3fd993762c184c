namespace Zelk;

public interface IInvalidateable
{
    void Invalidate();
}

/// <summary>A value that follows from others and can be worked out anew.</summary>
public interface IDependentObservableValue : IObservableIntegralValue<int>, IInvalidateable;
