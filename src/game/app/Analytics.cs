namespace Zelk;

/// <summary>Counts what players do. There is no service to tell on a desktop, so it goes to whoever listens here.</summary>
public sealed class Analytics
{
    public static string UserId => "";

    public event Action<string, IReadOnlyDictionary<string, object>>? Sent;

    public void CustomEvent(string eventName, string paramName, object paramValue) =>
        CustomEvent(eventName, new Dictionary<string, object> { [paramName] = paramValue });

    public void CustomEvent(string eventName, Dictionary<string, object> values) => Sent?.Invoke(eventName, values);
}
