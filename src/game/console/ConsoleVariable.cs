using System.Globalization;

namespace Zelk;

/// <summary>A value that the console shows and changes. Every public static one of <see cref="Console"/> can be typed.</summary>
public abstract class ConsoleVariable
{
    public abstract void SetValue(string val);

    public abstract string GetValue();
}

public sealed class ConsoleVariable<T> : ConsoleVariable
    where T : struct, IParsable<T>
{
    T _value;

    public T value => _value;

    public override string GetValue() => _value.ToString() ?? "";

    /// <summary>A text that says no such value changes nothing.</summary>
    public override void SetValue(string val)
    {
        if (T.TryParse(val, CultureInfo.InvariantCulture, out var parsed))
            _value = parsed;
    }
}
