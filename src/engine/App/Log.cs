namespace Zelk.Engine;

public enum LogKind
{
    /// <summary>What the program does step by step.</summary>
    Detail,
    Info,
    Warning,
    Error,
    Exception,
}

public readonly record struct LogEntry(LogKind Kind, string Message, string Stack);

/// <summary>The one logger. Listeners may log; they are not told of their own lines.</summary>
public static class Log
{
    [ThreadStatic]
    static bool telling;

    /// <summary>Off writes nothing and tells nobody.</summary>
    public static bool On { get; set; } = true;

    /// <summary>Prints details too. Listeners are always told of them.</summary>
    public static bool PrintsDetails { get; set; }

    public static event Action<LogEntry>? Written;

    public static void Detail(string message) => Write(LogKind.Detail, message);

    public static void Info(string message) => Write(LogKind.Info, message);

    public static void Warning(string message) => Write(LogKind.Warning, message);

    public static void Error(string message) => Write(LogKind.Error, message);

    public static void Exception(Exception exception, EngineObject? at = null)
    {
        var place = at is null ? "" : $" in {at.GetType().Name} of '{at.Name}'";
        Write(LogKind.Exception, $"{exception.GetType().Name}{place}: {exception.Message}", exception.StackTrace ?? "");
    }

    static void Write(LogKind kind, string message, string stack = "")
    {
        if (!On)
            return;
        if (kind > LogKind.Detail || PrintsDetails)
            Console.Error.WriteLine(kind <= LogKind.Info ? message : $"{kind}: {message}");
        if (stack.Length > 0)
            Console.Error.WriteLine(stack);
        if (telling)
            return;
        telling = true;
        try
        {
            Written?.Invoke(new LogEntry(kind, message, stack));
        }
        catch (Exception e)
        {
            // Whoever logs is mostly dealing with a fault already, and must not meet another.
            Console.Error.WriteLine($"A listener of the log failed: {e}");
        }
        finally
        {
            telling = false;
        }
    }
}
