using JSon;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>All steps that a script can be made of: the name, what it does, and its keys with their usual values.</summary>
public static class StepIndex
{
    /// <param name="folder">The authored files, beside the game's code.</param>
    /// <param name="word">What the lines must hold; all have nothing.</param>
    public static IEnumerable<string> Lines(string folder, string word)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), folder);
        var summaries = Summaries.Read(Summaries.Sources(Path.Combine(folder, "..", "src", "game"), "*Node*.cs"));
        foreach (var type in typeof(StateNode).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(StateNode)) && !x.IsAbstract).OrderBy(x => x.Name, StringComparer.Ordinal))
        {
            var line = $"{type.Name}: {summaries.GetValueOrDefault(type.Name, "")}\n    {string.Join(", ", Keys(type))}".TrimEnd();
            if (line.Contains(word, StringComparison.OrdinalIgnoreCase))
                yield return line;
        }
    }

    /// <summary>A step that is written and read again asks for each of its keys.</summary>
    static IEnumerable<string> Keys(Type type)
    {
        var node = (StateNode)ClassCreator.Create(type.Name)!;
        var record = new JObject();
        node.Serialize(record);
        var watched = new WatchedRecord(record);
        node.Deserialize(watched);
        return watched.Asked.Select(x => $"{x} = {record[x]}".Replace("\"", "").TrimEnd(' ', '='));
    }
}
