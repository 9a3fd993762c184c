/*
 * Finds class summaries in source text by pattern, without parsing the code, and gives them out by
 * bare class name.
 */
using System.Text.RegularExpressions;

namespace Zelk.Check;

/// <summary>What the source files say about each class.</summary>
static partial class Summaries
{
    public static Dictionary<string, string> Read(IEnumerable<string> sources)
    {
        var found = new Dictionary<string, string>();
        // Of two classes with the same name the later one wins. Line breaks become blanks, then
        // references shrink to the name they quote.
        foreach (var source in sources)
            foreach (Match match in Summary().Matches(source))
                found[match.Groups[2].Value] = Reference().Replace(Break().Replace(match.Groups[1].Value, " "), "$1").Trim();
        return found;
    }

    /// <summary>All files of a folder that were written by hand.</summary>
    public static IEnumerable<string> Sources(string folder, string pattern = "*.cs") =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Where(x => !x.Contains("/obj/", StringComparison.Ordinal)).Select(File.ReadAllText);

    /// <summary>
    /// The inner lookahead halts at the first closing tag, so a summary can't run on into the next.
    /// Further comment lines and attributes may stand before the class, which must be public.
    /// </summary>
    [GeneratedRegex(@"/// <summary>((?:(?!</summary>)[\s\S])*)</summary>(?:\s*///.*)*(?:\s*\[.*\])*\s*public [a-z ]*class (\w+)")]
    private static partial Regex Summary();

    [GeneratedRegex(@"\s*\n\s*///\s*|\s+")]
    private static partial Regex Break();

    [GeneratedRegex(@"<\w+ \w+=""([^""]*)"" ?/>")]
    private static partial Regex Reference();
}
