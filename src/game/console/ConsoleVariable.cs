namespace Zelk;

/// <summary>A value that the console shows and changes.</summary>
public sealed class ConsoleVariable<T>
    where T : struct, IParsable<T>
{
    T _value;

    public T value => _value;

    public string GetValue() => _value.ToString() ?? "";

    /// <summary>A text that says no such value changes nothing.</summary>
    public void SetValue(string val)
    {
        if (T.TryParse(val, System.Globalization.CultureInfo.InvariantCulture, out var parsed))
            _value = parsed;
    }
}
