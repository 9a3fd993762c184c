namespace Zelk;

/// <summary>Counts what players do, for whoever listens here and for the log.</summary>
public sealed class Analytics
{
    public static string UserId => "";

    public event Action<string, IReadOnlyDictionary<string, object>>? Sent;

    public void CustomEvent(string eventName, string paramName, object paramValue) =>
        CustomEvent(eventName, new Dictionary<string, object> { [paramName] = paramValue });

    /// <summary>There is no shop.</summary>
    public static void Transaction(string productId, decimal amount, string currency)
    {
    }

    public void CustomEvent(string eventName, Dictionary<string, object> values)
    {
        Online.SendEvent(eventName, values);
        Sent?.Invoke(eventName, values);
    }
}
