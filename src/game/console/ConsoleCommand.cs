using System.Globalization;

namespace Zelk;

/// <summary>A line that was typed: a word and what follows it.</summary>
public sealed class ConsoleCommand
{
    public readonly string command;
    public readonly string[] args;

    public ConsoleCommand(string s)
    {
        var words = s.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        (command, args) = words.Length == 0 ? ("", []) : (words[0], words[1..]);
    }

    public string GetFormated => string.Join(' ', [$"<b>{command}</b>", .. args]);

    /// <summary>0 for an argument that is missing. One that is no number is an error, which the console reports.</summary>
    public int GetIntValue(int idx) => idx < args.Length ? int.Parse(args[idx], CultureInfo.InvariantCulture) : 0;

    /// <inheritdoc cref="GetIntValue"/>
    public float GetFloatValue(int idx) => idx < args.Length ? float.Parse(args[idx], CultureInfo.InvariantCulture) : 0;

    public string GetStringValue(int idx) => idx < args.Length ? args[idx] : "";

    /// <summary>The line as one types it.</summary>
    public override string ToString() => $"{command} {string.Join(' ', args)}";
}
