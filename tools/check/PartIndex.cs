using System.Text.RegularExpressions;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>All components that a template can carry, and which of them wait for an author or an add-on.</summary>
public static partial class PartIndex
{
    const string Waits = " (in no template yet)";

    /// <param name="folder">The authored files, beside the code.</param>
    /// <param name="word">What the lines must hold; all have nothing.</param>
    public static IEnumerable<string> Lines(string folder, string word)
    {
        var sources = Summaries.Sources(Path.Combine(folder, "..", "src")).ToArray();
        var summaries = Summaries.Read(sources);
        var used = new HashSet<string>();
        foreach (var template in Summaries.Sources(folder, "*.template"))
            used.UnionWith(Word().Matches(template).Select(x => x.Value));
        // What code adds by itself, or looks for, doesn't wait for anybody.
        foreach (var source in sources)
            used.UnionWith(Generic().Matches(source).Select(x => x.Groups[1].Value));
        foreach (var type in new[] { typeof(Component).Assembly, typeof(Game).Assembly }.SelectMany(x => x.GetTypes())
            .Where(x => x.IsSubclassOf(typeof(Component)) && x is { IsAbstract: false, IsPublic: true }).OrderBy(x => x.Name, StringComparer.Ordinal))
        {
            var line = $"{type.Name}: {summaries.GetValueOrDefault(type.Name, "")}{(used.Contains(type.Name) ? "" : Waits)}";
            if (line.Contains(word, StringComparison.OrdinalIgnoreCase))
                yield return line;
        }
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"<(\w+)>")]
    private static partial Regex Generic();
}
