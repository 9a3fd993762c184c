using System.Reflection;

namespace Zelk;

/// <summary>The words that the console knows. They hold for the whole run, whatever scenes come and go.</summary>
public sealed partial class Console
{
    /// <summary>Gives the answer, or none.</summary>
    public delegate string? ConsoleCommandHandler(ConsoleCommand command);

    /// <summary>By the word in lower case, in the order in which "Help" lists them.</summary>
    public static OrderedDictionary<string, ConsoleCommandHandler> CommandDelegate { get; } = [];

    public static OrderedDictionary<string, ConsoleVariable> ConsoleVariables { get; } = [];

    /// <summary>Of several handlers of one word all run, the newest first; the oldest gives the answer.</summary>
    public static void RegisterHandler(string command, ConsoleCommandHandler handler)
    {
        var word = command.ToLowerInvariant();
        CommandDelegate[word] = CommandDelegate.TryGetValue(word, out var known) ? handler + known : handler;
    }

    public static void UnregisterHandler(string command, ConsoleCommandHandler handler)
    {
        var word = command.ToLowerInvariant();
        if (!CommandDelegate.TryGetValue(word, out var known))
            Log.Warning("Try to unregister command handler that not exist - " + word);
        else if (known - handler is { } rest)
            CommandDelegate[word] = rest;
        else
            CommandDelegate.Remove(word);
    }

    public void RegisterConsoleVariables()
    {
        foreach (var field in typeof(Console).GetFields(BindingFlags.Public | BindingFlags.Static))
            if (field.GetValue(null) is ConsoleVariable variable)
                ConsoleVariables[field.Name.ToLowerInvariant()] = variable;
    }
}
